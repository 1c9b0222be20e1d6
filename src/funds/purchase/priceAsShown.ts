import { SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { getCashCreditOptions, refreshCash } from '@/domain/wallet/cashCache';
import type { CreditOption } from '@/store/records/cash';
import { store } from '@/store/store';
import { getPurchasePage } from '../cash/purchasePage';
import { updateCreditOptions } from '../cash/updateCreditOptions';

/** The member waits for it. */
const PRICE_LIMIT = 5000;

const inTime = <Result>(read: Promise<Result>) =>
  SavoraAPI()
    .withTimeout(read, PRICE_LIMIT)
    .catch(() => undefined);

const priceChanged = () =>
  new SavoraError(
    'Nothing was charged. Please check what is on sale now, then try again.',
    'The price has changed',
  );

/** What the server sells under these ids now, and how the pages learn of it. */
function sellerOf(account: string) {
  if (account === 'cash')
    return { ask: (ids: number[]) => getCashCreditOptions({ ids }), refresh: refreshCash };
  const group = Object.values(store.getState().brands.groups).find(
    ({ groupSlug }) => groupSlug === account,
  );
  return (
    group && {
      ask: async (ids: number[]) => (await getPurchasePage(group.slug, { ids })).creditOptions,
      refresh: () => store.dispatch(updateCreditOptions(group.id)),
    }
  );
}

/**
 * To be awaited before credit is bought: the server charges today's price, and the page may show one that was
 * read hours ago. Without an answer, that is the best that is known.
 */
export async function ensurePriceAsShown(shown: CreditOption, account: string): Promise<void> {
  const seller = sellerOf(account);
  if (!seller) return;
  const [now] = (await inTime(seller.ask([shown.id]))) ?? [];
  if (!now || (now.payAmount === shown.payAmount && now.creditAmount === shown.creditAmount))
    return;
  await inTime<unknown>(seller.refresh());
  throw priceChanged();
}

/** The same for a level of the plan. The pages show what the store has. */
export async function ensurePlanPriceAsShown(levelId: number): Promise<void> {
  const priceInStore = () =>
    store.getState().cash.subscriptionLevels.find(({ id }) => id === levelId)?.amountToCharge;
  const shown = priceInStore();
  if (shown === undefined) return;
  await inTime(refreshCash());
  if ((priceInStore() ?? shown) !== shown) throw priceChanged();
}
