import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { transformTransaction } from '@/payment/history/historyRecords';
import type { ServiceCharge } from '@/store/records/ticket';
import type { PaidTicket } from '@/store/records/transaction';
import { readPayment } from './paySuccessData';

/** The record of a payment of 40, with a tip and this part of a gratuity on the card. */
const record = {
  ...transformTransaction({ id: 1, amount: 40 }),
  tip: { amount: 8.1 },
  cardCharges: [
    { type: 'server_tip', label: 'Tip', amount: 8.1 },
    { type: 'gratuity', label: 'Gratuity', amount: 7.2 },
  ],
};

const charge = (label: string, dollars: number, billCard: boolean): ServiceCharge => {
  const amount = money(dollars);
  const shown = { displayCharge: true, nativePayOnly: false };
  return { type: 'gratuity', label, amount, total: amount, remaining: amount, billCard, ...shown };
};

const part = { totalAmount: money(47.2), accountAmount: money(40), cardAmount: money(7.2) };

/** Others have paid the rest of its charges. */
const bill: PaidTicket = {
  taxes: [],
  combinedTaxAmount: money(0),
  serviceCharges: [charge('Gratuity', 43.2, true), charge('Corkage', 25, false)],
  currentTransaction: part,
};

test.each([
  ['a typed bill', undefined],
  ['a part of a register’s bill', bill],
])('the rows of %s add up to what was paid', (_, ticket) => {
  expect(readPayment({ ...record, ticket })).toMatchObject({
    totalSettled: money(55.3),
    billTotal: money(40),
    tipAmount: 8.1,
    displayServiceCharges: [{ label: 'Gratuity', amount: money(7.2) }],
  });
});
