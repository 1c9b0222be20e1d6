import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { transformTransaction } from '@/payment/history/historyRecords';
import type { ServiceCharge } from '@/store/records/ticket';
import type { PaidTicket } from '@/store/records/transaction';
import { readPayment } from './paySuccessData';

const record = {
  ...transformTransaction({ id: 1, amount: 40 }),
  tip: { amount: 8.1 },
  cardCharges: [
    { type: 'server_tip', label: 'Tip', amount: 8.1 },
    { type: 'gratuity', label: 'On the card', amount: 7.2 },
    { type: 'delivery_fee', label: 'Waived', amount: 0 },
  ],
};

const charge = (label: string, dollars: number, displayCharge: boolean): ServiceCharge => {
  const amount = money(dollars);
  const billed = { billCard: true, nativePayOnly: false };
  return {
    type: 'gratuity',
    label,
    amount,
    total: amount,
    remaining: amount,
    displayCharge,
    ...billed,
  };
};

const share = { totalAmount: money(23.6), accountAmount: money(20), cardAmount: money(3.6) };

const bill = (serviceCharges: ServiceCharge[], currentTransaction?: typeof share): PaidTicket => ({
  taxes: [],
  combinedTaxAmount: money(0),
  serviceCharges,
  currentTransaction,
});

test.each([
  ['without a bill the record tells', undefined, 48.1, 40, ['On the card']],
  [
    'a bill tells the member’s share',
    bill([charge('Shown', 3.6, true)], share),
    31.7,
    20,
    ['Shown'],
  ],
  [
    'a bill without charges to show has none, whatever the card paid',
    bill([charge('Hidden', 3.6, false), charge('Nothing', 0, true)]),
    48.1,
    40,
    [],
  ],
])('%s', (_, ticket, settled, total, charges) => {
  const shown = readPayment({ ...record, ticket });
  expect(shown).toMatchObject({
    totalSettled: money(settled),
    billTotal: money(total),
    tipAmount: 8.1,
  });
  expect(shown.displayServiceCharges.map(({ label }) => label)).toEqual(charges);
});
