import { money } from '@/core/money';
import { selectGroupBySlug } from '@/domain/selectors';
import { refreshWallet } from '@/funds/purchase/purchaseByCard';
import { store } from '@/store/store';
import { type RedeemedGift, transformApiGift } from './redeemedGift';

type Balances = Map<string, number>;

/** What the member holds, by account. Nothing while that is unknown. */
export function heldBalances(): Balances | undefined {
  const { cash, wallet } = store.getState();
  if (wallet.lastUpdatedAt === 0) return undefined;
  const accounts = Object.values(wallet.accounts).map(
    ({ type, balance }) => [type, balance] as const,
  );
  return new Map([['cash', cash.balance], ...accounts]);
}

/**
 * The gift of a claim whose reply was lost on its way, by the balance that it has raised. On their
 * next try the member would read that somebody has claimed it already.
 */
export async function findClaimedGift(
  code: string,
  before: Balances | undefined,
): Promise<RedeemedGift | undefined> {
  if (!before) return undefined;
  await refreshWallet();
  for (const [account, balance] of heldBalances() ?? []) {
    const amount = money(balance).subtract(before.get(account) ?? 0).value;
    if (amount > 0) return transformApiGift(toRecord(account, amount), code);
  }
  return undefined;
}

function toRecord(account: string, amount: number) {
  const group = selectGroupBySlug(store.getState(), account);
  const project = { name: group?.name ?? '', record_id: group?.id ?? -1, locations: [] };
  return {
    account_type: account,
    credit_gift: { amount },
    credit: { project_slug: account, project },
  };
}
