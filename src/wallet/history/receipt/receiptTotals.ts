import { type Money, money, sum } from '@/core/money';
import type { Transaction } from '@/store/records/transaction';

type Fee = { label: string; amount: Money };

export type ReceiptTotals = {
  /** What was paid on top of the bill. */
  fees: Fee[];
  feesTotal: Money;
  grandTotal: Money;
};

/**
 * The fees are the record's card charges, which hold the tip. In detail they are the bill's own
 * service charges and the tip, unless the bill shows none.
 */
export function receiptTotals(record: Transaction, isDetailed = false): ReceiptTotals {
  const detailed = isDetailed ? shownServiceCharges(record) : [];
  const tip = record.tip?.amount ? [{ label: 'Tip', amount: record.tip.amount }] : [];
  const charges = detailed.length > 0 ? [...detailed, ...tip] : record.cardCharges;
  const fees = charges.map(({ label, amount }) => ({ label, amount: money(amount) }));
  const feesTotal = sum(fees.map(({ amount }) => amount));
  return { fees, feesTotal, grandTotal: feesTotal.add(record.amount) };
}

const shownServiceCharges = ({ ticket }: Transaction) =>
  ticket?.serviceCharges.filter(({ displayCharge, amount }) => displayCharge && amount.value > 0) ??
  [];

/** What the grand total is. */
export function kindLabel({ creditType, type, label }: Transaction): string {
  if (creditType === 'refund') return 'Total Refund';
  if (type === 'gift') return label;
  return type === 'top-up' ? 'Credit Purchased' : 'Bill Total';
}
