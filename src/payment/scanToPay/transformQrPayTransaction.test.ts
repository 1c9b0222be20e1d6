import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { ScanToPayRecord } from './scanToPayCalls';
import { toQrPaySuccess } from './transformQrPayTransaction';

const settled = (record: Partial<ScanToPayRecord>) =>
  toQrPaySuccess({ id: 7, status: 'settled', ...record }, { brandName: 'Noodles' }, 0.07);

const offer = { type: 'offer', label: 'Welcome', amount: '10.00' };
const byCard = { type: 'overspend', label: 'Visa', amount: 14.5 };
const told = { total_savings: '4.00', applied_offer: { name: 'Lunch' } };

test.each([
  ['an offer and the card', { payments: [byCard, offer], ...told }, 10, 'Welcome', 1.02],
  ['savings without a part of their own', told, 4, 'Lunch', 0],
  ['nothing', {}, 0, 'Savora Cash Back', 0],
])('what is saved and earned with %s', (_, record, saved, savingsLabel, earned) => {
  expect(settled(record)).toMatchObject({
    savingsAmount: money(saved),
    savingsLabel,
    creditBackEarned: money(earned),
  });
});

test('without lines there is no bill, and a tip of nothing is a tip', () => {
  const { ticket, tip } = settled({ line_items: [], tip_amount: '0.00' }).transactionResponse;
  expect({ ticket, tip }).toEqual({ tip: { amount: 0 } });
});

test('the bill has one level of modifiers', () => {
  const side = { name: 'Salad', modifiers: [{ name: 'Cheese' }] };
  const { ticket } = settled({
    line_items: [{ name: 'Burger', modifiers: [side] }],
  }).transactionResponse;
  expect(ticket?.lineItems?.[0]?.modifiers).toMatchObject([{ name: 'Salad', modifiers: [] }]);
});
