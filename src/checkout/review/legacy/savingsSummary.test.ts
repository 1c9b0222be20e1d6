import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { MemberOffer } from '@/domain/entities';
import { type SavedBill, savingsSummary } from './savingsSummary';

const [valid, tooLarge] = [{ id: 1, name: 'Welcome' }, { id: 2 }] as [MemberOffer, MemberOffer];
const nothing: SavedBill = {
  offers: [],
  validOffers: [],
  offerAmountUsed: money(0),
  discounts: [],
  balanceAmountUsed: money(0),
  balanceAmountAvailable: money(0),
  expensingSupported: false,
  ignoreSavings: false,
};
const oneValid = { offers: [valid], validOffers: [valid] };
const oneOfTwo = { offers: [valid, tooLarge], validOffers: [valid] };
const applied = { appliedOffer: valid, offerAmountUsed: money(10) };
const discount = { discounts: [{ name: 'Student', amount: money(4) }] };
const balance = { balanceAmountAvailable: money(20), balanceAmountUsed: money(20) };

const summary = (own: Partial<SavedBill>) => savingsSummary({ ...nothing, ...own }, 'Savora');

test('the savings are listed as they pay: offer, discount, balance', () => {
  const { lines } = summary({ ...balance, ...discount, ...oneValid, ...applied });
  expect(lines.map(({ label, amount }) => `${label} ${amount}`)).toEqual([
    'Welcome 10.00',
    'Student 4.00',
    'Savora Wallet 20.00',
  ]);
});

test.each<[string, Partial<SavedBill>, string]>([
  ['nothing to save with', {}, ''],
  ['one offer', { ...oneValid, ...applied }, '1/1 Savings applied, Change Savings'],
  [
    'one offer, which the payment options switch',
    { ...oneValid, ...applied, expensingSupported: true },
    '',
  ],
  [
    'one offer, whose hours have ended since it was applied',
    { ...oneValid, ...applied, expensingSupported: true, validOffers: [] },
    '1/1 Savings applied, 1 ineligible reward, Change Savings',
  ],
  ['a discount alone', discount, '1/1 Savings applied'],
  [
    'the balance beside two offers',
    { ...oneOfTwo, ...balance },
    '1/3 Savings applied, 1 ineligible reward, Change Savings',
  ],
  ['two offers, none applied', oneOfTwo, '0/2 Savings applied, 1 ineligible reward, See why'],
  ['no eligible offer', { offers: [tooLarge, tooLarge] }, '2 ineligible rewards, See why'],
  ['savings that are switched off', { ...oneOfTwo, ignoreSavings: true }, ''],
])('the bar for %s', (_, own, text) => {
  expect(
    Object.values(summary(own).bar ?? {})
      .filter(Boolean)
      .join(', '),
  ).toBe(text);
});
