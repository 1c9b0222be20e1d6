import type { Money } from '@/core/money';
import { countLabel } from '@/domain/labels';
import type { Payable } from '@/payment/transaction/payable';

export type SavingsLine = { label: string; amount: Money };

export type SavedBill = Pick<
  Payable,
  | 'offers'
  | 'validOffers'
  | 'appliedOffer'
  | 'offerAmountUsed'
  | 'discounts'
  | 'balanceAmountUsed'
  | 'balanceAmountAvailable'
  | 'expensingSupported'
  | 'isExpensing'
  | 'ignoreSavings'
>;

/** A row that leads to the savings page. Without an action it leads nowhere. */
export type SavingsBar = { applied?: string; ineligible?: string; action?: string };

/** What the member saves on a bill, and what else they could. */
export function savingsSummary(bill: SavedBill, appName: string) {
  const { offers, validOffers, appliedOffer, discounts, balanceAmountUsed } = bill;
  const lines: SavingsLine[] = [
    ...(appliedOffer ? [{ label: appliedOffer.name, amount: bill.offerAmountUsed }] : []),
    ...discounts.map(({ name, amount }) => ({ label: name, amount })),
    ...(balanceAmountUsed.value === 0
      ? []
      : [{ label: `${appName} Wallet`, amount: balanceAmountUsed }]),
  ];
  // Its hours have ended, say. The server refuses it, so there has to be a way to take it off.
  const isRefused = appliedOffer && !validOffers.some(({ id }) => id === appliedOffer.id);
  const hasBalance = bill.balanceAmountAvailable.value > 0;
  const isAvailable = hasBalance || validOffers.length > 0;
  const count = offers.length + discounts.length + (hasBalance ? 1 : 0);
  const ineligibleCount = offers.length - validOffers.length;
  const applied = `${lines.length}/${count} Savings applied`;
  const ineligible =
    ineligibleCount > 0 ? countLabel(ineligibleCount, 'ineligible reward') : undefined;

  function bar(): SavingsBar | undefined {
    if (lines.length > 0) {
      if (count === 1 && bill.expensingSupported && !isRefused) return undefined;
      const isChangeable = count > discounts.length;
      return { applied, ineligible, action: isChangeable ? 'Change Savings' : undefined };
    }
    if (bill.ignoreSavings || !(isAvailable || ineligible)) return undefined;
    const isCounted = !bill.isExpensing && ineligibleCount !== count;
    return { applied: isCounted ? applied : undefined, ineligible, action: 'See why' };
  }

  return { lines, isAvailable, bar: bar() };
}
