/*
 * Turns a priced order and its ticket into the labelled rows of the summary, without a row for the
 * grand total.
 */
import { type Money, money } from '@/core/money';
import type { CurrentOrder } from '@/ordering/order/useOnlineOrdering';
import type { Ticket } from '@/store/records/ticket';

export type SummaryCharge = { label: string; amount: Money; isSaving?: boolean };

type OrderAmounts = Pick<
  CurrentOrder,
  'subTotal' | 'totalServiceCharges' | 'balanceAmountAvailable' | 'accountAmountNeeded'
> & { validOffers: { amount: Money | number }[] };

/** The rows below the basket. The savings are what the member could use: they choose later. */
export function orderTotals(
  order: OrderAmounts,
  ticket: Pick<Ticket, 'combinedTaxAmount' | 'serviceCharges'>,
): SummaryCharge[] {
  // Only the first offer counts, and an empty list adds 0.
  const atHand = order.balanceAmountAvailable.add(order.validOffers[0]?.amount ?? 0);
  // The cap keeps savings within what the order needs: 60 at hand against 21.78 gives 21.78.
  const savings = money(Math.min(atHand.value, order.accountAmountNeeded.value));
  // Service charges leave the subtotal because those on display get rows of their own.
  return [
    { label: 'Items Subtotal', amount: order.subTotal.subtract(order.totalServiceCharges) },
    { label: 'Taxes', amount: ticket.combinedTaxAmount },
    ...(savings.value > 0 ? [{ label: 'Savings', amount: savings, isSaving: true }] : []),
    ...ticket.serviceCharges.filter(({ displayCharge }) => displayCharge),
  ];
}
