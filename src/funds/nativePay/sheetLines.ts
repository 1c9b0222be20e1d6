import { formatCurrency, type Money, money, sum } from '@/core/money';
import type { SheetLine } from '@/platform/services/payments.types';
import type { CreditOption } from '@/store/records/cash';

// The lines need not add up: the last one alone tells what the card is charged.

type Amount = Money | number;
type Charge = { label: string; amount: Amount };
type Restaurant = { brand?: { name: string } | null; group?: { name: string } | null };

/** What the sheet shows of a bill's checkout. */
export type BillToPay = Restaurant & {
  gratuities: (Charge & { displayCharge?: boolean })[];
  overspendAmount: Amount;
  location?: { id: number } | null;
  ticket?: { id: number | string } | null;
};

/** What it shows of an online order. */
export type OrderToPay = Restaurant & {
  totalCardCharges: Amount;
  ticket?: { serviceCharges: Charge[] } | null;
  tipAmount?: Amount | null;
  /** Only whether there is one counts. */
  autoGratuity?: unknown;
  isOverspending: boolean;
  overspendAmount: Amount;
};

const line = (label: string, amount: Amount): SheetLine => ({
  label,
  amount: String(money(amount).value),
});

const closingLines = (total: Amount, { brand, group }: Restaurant = {}) => [
  { label: '* Save card for next time', amount: '0.00' },
  line(brand?.name ?? group?.name ?? 'Savora', total),
];

/** No lines: nothing goes to a card. */
export function billLines(bill: BillToPay): SheetLine[] {
  const charged = bill.gratuities.filter(({ displayCharge }) => displayCharge);
  const total = sum([...charged.map(({ amount }) => amount), bill.overspendAmount]);
  if (total.value === 0) return [];
  const gratuities = bill.gratuities.map(({ label, amount }) => line(label, amount));
  return [...gratuities, ...closingLines(total, bill)];
}

/** No lines: nothing goes to a card. */
export function orderLines(order: OrderToPay): SheetLine[] {
  if (money(order.totalCardCharges).value === 0) return [];
  const tip = money(order.tipAmount);
  return [
    ...(order.isOverspending ? [line('Remaining bill balance', order.overspendAmount)] : []),
    ...(tip.value > 0 ? [line(order.autoGratuity ? 'Additional Tip' : 'Tip', tip)] : []),
    ...(order.ticket?.serviceCharges ?? []).map(({ label, amount }) => line(label, amount)),
    ...closingLines(order.totalCardCharges, order),
  ];
}

export function creditLines(option: CreditOption, accountLabel: string): SheetLine[] {
  const { creditAmount, bonusAmount, payAmount } = option;
  const bonus = line(`  ${formatCurrency(bonusAmount, false)} Bonus`, -bonusAmount);
  return [
    line(`${formatCurrency(creditAmount, false)} ${accountLabel.toUpperCase()}`, creditAmount),
    ...(bonusAmount > 0 ? [bonus] : []),
    ...closingLines(payAmount),
  ];
}
