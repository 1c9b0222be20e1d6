import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { MemberOffer } from '@/domain/entities';
import { rewardOnBill } from './rewardOnBill';

const always = {
  id: 1,
  amount: 25,
  validForDineIn: true,
  validForTakeout: true,
  validForDelivery: true,
};
const dineIn = { validForTakeout: false, validForDelivery: false };
const noDelivery = { validForDelivery: false };
const weekdays = {
  redeemableDaysAndHoursLabel: 'Monday - Friday, 5-7pm',
  redeemableDaysShorter: 'M-F',
};

function judge(own: Partial<MemberOffer>, isValid = true, isVerified = true) {
  const offer = { ...always, ...own } as MemberOffer;
  const bill = { validOffers: isValid ? [offer] : [], accountAmountNeeded: money(18) };
  return rewardOnBill(offer, bill, isVerified);
}

test.each<[Partial<MemberOffer>, string]>([
  [{}, ''],
  [{ minimumSpend: 15 }, '$15+ minimum spend'],
  [dineIn, 'Dine-in only'],
  [{ ...noDelivery, minimumSpend: 0 }, 'Dine-in / Takeout only'],
  [{ ...dineIn, minimumSpend: 15 }, '$15+ on Dine-in'],
  [weekdays, 'Monday - Friday, 5-7pm'],
  [{ ...weekdays, ...dineIn }, 'M-F on Dine-in'],
  [{ ...weekdays, minimumSpend: 15 }, 'M-F on $15+'],
  [{ ...weekdays, ...noDelivery, minimumSpend: 12.5 }, 'M-F • $12.50+ on Dine-in / Takeout'],
])('the terms of %j read "%s"', (own, restriction) => {
  expect(judge(own).restriction).toBe(restriction);
});

test.each<[string, Partial<MemberOffer>, object]>([
  ['its minimum', { minimumSpend: 20 }, { restriction: '$20+ minimum spend not met' }],
  ['its dish', { type: 'item_offer' }, { lacksItem: true }],
  ['an e-mail address', { requiresEmailVerification: true }, { lacksVerification: true }],
])('a reward that lacks %s says so', (_, own, told) => {
  expect(judge(own, false, false)).toMatchObject({ isValid: false, ...told });
});

test('a reward takes off no more than the bill', () => {
  expect([judge({}).amount.value, judge({ amount: 5 }).amount.value]).toEqual([18, 5]);
});
