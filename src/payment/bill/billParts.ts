// Taxes, service charges and lines come with an open bill, a receipt, a tab and a scanned payment.
import { type Money, money, sum } from '@/core/money';
import { flagOf, listOf, moneyOf, numberOf, recordOf, required, textOf } from '@/core/wire';
import type { LineItem, ServiceCharge, TaxLine } from '@/store/records/ticket';

export type Amount = number | string | null;

export type TaxRecord = { tax_name: string; display_amount: Amount };

export type ServiceChargeRecord = {
  type: string;
  label: string;
  disclaimer?: string | null;
  amount: Amount;
  due?: Amount;
  prepaid?: Amount;
  bill_card?: boolean | null;
};

export type LineItemRecord = {
  name: string | null;
  price?: Amount;
  quantity?: Amount;
  /** The register's id of the line, on a bill and a receipt. */
  remote_id?: string | number | null;
  /** The same on a tab and a scanned payment. */
  pos_id?: string | number | null;
  modifiers?: LineItemRecord[] | null;
};

/** An amount that is missing counts as nothing. */
export const amountOf = (value: unknown): Money => moneyOf(value) ?? money(0);

export const toTaxes = (records: TaxRecord[] | null | undefined): TaxLine[] =>
  listOf(records, (record) => ({
    label: textOf(record.tax_name) ?? '',
    amount: amountOf(record.display_amount),
  }));

export const taxTotal = (taxes: TaxLine[]): Money => sum(taxes.map(({ amount }) => amount));

type Charged = { total: Money; unpaid: Money; due: Money | undefined };
type Shown = Pick<ServiceCharge, 'amount' | 'remaining' | 'displayCharge'>;

const chargeOn = {
  bill: ({ due, unpaid }) => ({ amount: money(due), remaining: unpaid, displayCharge: true }),
  receipt: ({ total, unpaid }) => ({ amount: total, remaining: unpaid, displayCharge: true }),
  scan: ({ total, due, unpaid }) => ({
    amount: due ?? total,
    remaining: unpaid,
    displayCharge: true,
  }),
  tab: ({ total, due }) => ({
    amount: total,
    remaining: money(due),
    displayCharge: money(due).value > 0,
  }),
} satisfies Record<string, (charge: Charged) => Shown>;

export const toServiceCharges = (
  records: ServiceChargeRecord[] | null | undefined,
  source: keyof typeof chargeOn,
): ServiceCharge[] =>
  listOf(records, (record) => {
    const total = amountOf(required(recordOf(record)).amount);
    const unpaid = total.subtract(amountOf(record.prepaid));
    return {
      type: textOf(record.type) ?? '',
      label: textOf(record.label) ?? '',
      disclaimer: textOf(record.disclaimer),
      total,
      ...chargeOn[source]({ total, unpaid, due: moneyOf(record.due) }),
      billCard: flagOf(record.bill_card),
      nativePayOnly: false,
    };
  });

/** In the server's order, with so many levels of modifiers. */
export const toLineItems = (
  records: LineItemRecord[] | null | undefined,
  levels = Number.POSITIVE_INFINITY,
): LineItem[] =>
  listOf(records, (record) => ({
    name: textOf(required(recordOf(record)).name) ?? '',
    price: amountOf(record.price),
    posId: textOf(record.remote_id ?? record.pos_id),
    quantity: numberOf(record.quantity) ?? 1,
    modifiers: levels > 0 ? toLineItems(record.modifiers, levels - 1) : [],
  }));

/** What the charges put on the card. */
export const cardBilledTotal = (charges: ServiceCharge[]): Money =>
  sum(charges.filter(isCardBilled).map(({ amount }) => amount));

export const isCardBilled = ({ billCard, displayCharge }: ServiceCharge) =>
  billCard && displayCharge;
