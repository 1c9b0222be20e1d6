import { SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { money, toCents } from '@/core/money';
import { readWallet } from '@/domain/heartbeat';
import { selectCashBalance, selectGroup } from '@/domain/selectors';
import { selectGroupBalances } from '@/domain/wallet/walletSelectors';
import type { Ticket } from '@/store/records/ticket';
import { store } from '@/store/store';
import { amountsOf, type BillSplit } from './splitBill';

/** What a page shows of the member's funds at one bill. */
export type ShownFunds = Pick<
  BillSplit,
  | 'appliedOffer'
  | 'offerAmountUsed'
  | 'accountAmountNeeded'
  | 'balanceAmountNeeded'
  | 'balanceAmountUsed'
> & { groupId?: number; ignoreBalance?: boolean };

/** The member waits for it, at a table. */
const READ_LIMIT = 5000;

const changed = (what: string) =>
  new SavoraError(
    'Nothing was charged. Please check the new amount, then pay again.',
    `Your ${what} has changed`,
  );

/**
 * To be awaited before a payment. The server takes what the balance holds by then, and the card pays the rest:
 * more than the button says, when another phone has spent the balance. Without an answer the page's amounts
 * are the best that is known.
 */
export async function ensureFundsAsShown(shown: ShownFunds): Promise<void> {
  if (shown.ignoreBalance && !shown.appliedOffer) return;
  await SavoraAPI()
    .withTimeout(readWallet(), READ_LIMIT)
    .catch(() => {});
  if (isOfferAsShown(shown) && isBalanceAsShown(shown)) return;
  throw changed('balance');
}

/**
 * The same for what the server works out itself: an order's price, which a happy hour ends, or the charges on a
 * part of a bill, which go by what others have paid. `read` gives the ticket as it is now. Without
 * an answer in time the page's amounts stand.
 */
export async function ensureTicketAsShown(
  shown: Ticket | undefined,
  read: (limit: number) => Promise<Ticket | undefined>,
  paymentOf: (ticket: Ticket) => BillSplit,
): Promise<void> {
  const current = await read(READ_LIMIT).catch(() => undefined);
  if (current && shown && amountsOf(paymentOf(current)) !== amountsOf(paymentOf(shown)))
    throw changed('total');
}

/** One that is gone, or that the bill sets the amount of, is for the server to judge. */
function isOfferAsShown({ appliedOffer, offerAmountUsed, accountAmountNeeded }: ShownFunds) {
  const { offers } = store.getState().wallet;
  const offer = offers.find(({ id }) => id === appliedOffer?.id);
  if (!offer || offer.type === 'item_offer') return true;
  return least(offer.amount, accountAmountNeeded) === toCents(offerAmountUsed);
}

function isBalanceAsShown(shown: ShownFunds) {
  const { groupId, ignoreBalance, balanceAmountNeeded, balanceAmountUsed } = shown;
  if (ignoreBalance || groupId === undefined) return true;
  const state = store.getState();
  const cash = selectGroup(state, groupId)?.passSupported ? selectCashBalance(state) : 0;
  const balance = money(selectGroupBalances(state)[groupId]).add(cash);
  return least(balance, balanceAmountNeeded) === toCents(balanceAmountUsed);
}

const least = (...amounts: Parameters<typeof toCents>[0][]) => Math.min(...amounts.map(toCents));
