import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { billLines, creditLines, orderLines } from './sheetLines';

const SAVE = '* Save card for next time: 0.00';
const option = {
  id: 1,
  payAmount: 50,
  creditAmount: 60,
  bonusAmount: 10,
  bonus: 20,
  previousCreditAmount: null,
};
const gratuities = [
  { label: 'Tip', amount: money(0.1), displayCharge: true },
  { label: 'Gratuity', amount: money(9) },
];
const order = { totalCardCharges: 12.5, isOverspending: false, overspendAmount: 0, tipAmount: 2 };
const ticket = { serviceCharges: [{ label: 'Delivery', amount: money(3) }] };

test.each([
  [
    'credit with a bonus',
    creditLines(option, 'House Account'),
    ['$60 HOUSE ACCOUNT: 60', '  $10 Bonus: -10', SAVE, 'Savora: 50'],
  ],
  [
    'credit without',
    creditLines({ ...option, creditAmount: 50.5, bonusAmount: 0 }, 'Voucher'),
    ['$50.50 VOUCHER: 50.5', SAVE, 'Savora: 50'],
  ],
  [
    'a bill lists every gratuity and counts the shown ones',
    billLines({ gratuities, overspendAmount: 0.2, group: { name: 'Lucia Group' } }),
    ['Tip: 0.1', 'Gratuity: 9', SAVE, 'Lucia Group: 0.3'],
  ],
  [
    'a bill with nothing for a card',
    billLines({ gratuities: gratuities.slice(1), overspendAmount: 0 }),
    [],
  ],
  ['an order with a tip', orderLines(order), ['Tip: 2', SAVE, 'Savora: 12.5']],
  [
    'an order with everything',
    orderLines({
      ...order,
      ticket,
      autoGratuity: {},
      isOverspending: true,
      overspendAmount: 7.5,
      brand: { name: 'Ember' },
    }),
    ['Remaining bill balance: 7.5', 'Additional Tip: 2', 'Delivery: 3', SAVE, 'Ember: 12.5'],
  ],
  ['an order with nothing for a card', orderLines({ ...order, totalCardCharges: money(0) }), []],
])('%s', (_, lines, expected) => {
  expect(lines.map(({ label, amount }) => `${label}: ${amount}`)).toEqual(expected);
});
