import { type Money, money, sum } from '@/core/money';
import { formatArrayToTextList } from '@/core/text';
import { isDeliveryCharge } from '@/domain/labels';
import type { ServiceCharge, Ticket } from '@/store/records/ticket';

/** What a header reads of a bill's checkout, or of an order's. */
export type HeaderTransaction = {
  ticket?: Pick<
    Ticket,
    'serviceCharges' | 'currentTransaction' | 'billRemaining' | 'prepaidAmount'
  >;
  partialContribution?: number;
  tipAmount?: number;
  autoGratuity?: ServiceCharge;
  serviceChargeLabel?: string;
};

/** What this payment pays, or all that is still open. */
export type BillDisplayType = 'contribution' | 'remaining';

const shownCharges = ({ ticket }: HeaderTransaction) =>
  ticket?.serviceCharges.filter(({ displayCharge }) => displayCharge) ?? [];

const totalOf = (charges: ServiceCharge[]) => sum(charges.map(({ amount }) => amount));

const hasOwnRow = (charge: ServiceCharge) => charge.billCard || isDeliveryCharge(charge);

/** With its charges as they stand for all that is still open, and not for the member's part of it. */
export function asWhole<Transaction extends HeaderTransaction>(transaction: Transaction) {
  const { ticket } = transaction;
  if (!ticket) return transaction;
  const serviceCharges = ticket.serviceCharges.map((one) => ({ ...one, amount: one.remaining }));
  return { ...transaction, ticket: { ...ticket, serviceCharges } };
}

/** The bill without its delivery fee and its card-billed charges, which have rows of their own. */
export function headline(transaction: HeaderTransaction, type: BillDisplayType) {
  const { ticket, partialContribution } = transaction;
  const apart = totalOf(shownCharges(transaction).filter(hasOwnRow));
  if (type === 'contribution')
    return {
      label: partialContribution ? 'Split Amount' : 'Bill',
      amount: money(ticket?.currentTransaction.totalAmount).subtract(apart),
    };
  return {
    label: money(ticket?.prepaidAmount).value > 0 ? 'Remaining Bill' : 'Bill',
    amount: money(ticket?.billRemaining).subtract(apart),
  };
}

export const deliveryFee = (transaction: HeaderTransaction): Money =>
  totalOf(shownCharges(transaction).filter(isDeliveryCharge));

type AmountLabelOptions = {
  excludeTip?: boolean;
  /** The label is "Tip" when there is nothing to name. */
  showTipAsFallback?: boolean;
};

const LONGEST_FEE_LABEL = 20;

/** What goes on the card on top of the bill, and its name: "Tip, Gratuity & Fees". */
export function useTransactionAmountLabel(
  transaction: HeaderTransaction | undefined,
  { excludeTip, showTipAsFallback }: AmountLabelOptions = {},
): { label?: string; tipAndFeeAmount?: Money } {
  if (!transaction) return {};
  const { autoGratuity, serviceChargeLabel, tipAmount } = transaction;
  const tip = money(excludeTip ? 0 : tipAmount);
  const hasGratuity = Boolean(autoGratuity?.displayCharge && autoGratuity.amount.value !== 0);
  const onCard = shownCharges(transaction).filter(
    (charge) => charge.billCard && !isDeliveryCharge(charge),
  );
  const [fee, secondFee] = onCard.filter(
    ({ type, amount }) => type !== 'gratuity' && amount.value > 0,
  );

  const parts: string[] = [];
  if (tip.value > 0 || (showTipAsFallback && !excludeTip && !hasGratuity && !fee))
    parts.push('Tip');
  if (hasGratuity) parts.push(serviceChargeLabel || 'Gratuity');
  if (fee) {
    const isCrowded = secondFee || parts.length === 2 || fee.label.length > LONGEST_FEE_LABEL;
    parts.push(isCrowded ? 'Fees' : fee.label);
  }
  return { label: formatArrayToTextList(parts), tipAndFeeAmount: tip.add(totalOf(onCard)) };
}
