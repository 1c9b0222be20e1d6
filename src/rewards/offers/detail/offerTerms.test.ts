import { expect, test } from 'vitest';
import { transformOffer } from '@/domain/wallet/transformOffer';
import type { Offer } from '@/store/records/wallet';
import { howItWorks, offerTerms } from './offerTerms';

const plain = transformOffer({
  id: 1,
  name: 'Dinner',
  code: 'D',
  type: 'group_offer',
  amount: 10,
  details: '',
  claimable: true,
});
const setting = { appName: 'Savora', isVerified: false, hasChallenges: false };
const termsOf = (own: Partial<Offer>) => offerTerms({ ...plain, ...own }, setting).filter(Boolean);

test('an offer without limits has three terms', () => {
  expect(termsOf({})).toEqual([
    'This Reward will be available to select during checkout when paying your bill with Savora.',
    'Rewards cannot be combined on a single bill.',
    expect.stringContaining('does not reduce taxes due'),
  ]);
});

const hours = { shoulderHours: true, redeemableHoursLabel: '5 PM - 7 PM' };
const between = 'Offer valid for redemption between 5 PM - 7 PM at the location';
const open = 'Offer valid for redemption any time the location is open';

test.each([
  [{ ...hours, redeemableDaysLabel: 'Monday' }, `${between} on Mondays.`],
  [{ ...hours, redeemableDaysLabel: 'Monday-Friday' }, `${between} Monday through Friday.`],
  [hours, `${between}.`],
  [{ redeemableDaysLabel: 'Sun', redeemableDaysAndHoursLabel: 'Sunday' }, `${open} on Sundays.`],
  [{ redeemableDaysLabel: 'Monday', redeemableDaysAndHoursLabel: 'Mon' }, `${open} on Mondays.`],
  [{ redeemableDaysLabel: 'Monday-Friday' }, `${open} Monday-Friday.`],
  [{ shoulderHours: true, redeemableDaysLabel: 'Monday' }, 'Redeemable at times.'],
])('the days and hours of %o', (labels, term) => {
  expect(termsOf({ redeemableDetails: 'Redeemable at times', ...labels })[0]).toBe(term);
});

test('what is left of an offer is promised only when a bill can be below it', () => {
  const expiresAt = '2026-04-01T02:00:00Z';
  expect(termsOf({ minimumSpend: 7.5, expiresAt }).slice(1, 3)).toEqual([
    'This Reward expires at closing time on 04/01/26.',
    'If your bill is less than $10, the unused portion of this Reward will remain available to use  before it expires. ',
  ]);
  expect(termsOf({ minimumSpend: 10 }).join()).not.toContain('unused');
});

test('the start and the verification are told in both texts', () => {
  const own = { validFrom: '2999-01-01', requiresEmailVerification: true, minimumSpend: 25 };
  const checkout =
    ' during checkout when paying your bill with Savora and your food & beverage subtotal has met the $25 minimum spend requirement.';
  expect(termsOf(own)[0]).toBe(
    `This Reward will be available to select after you verify your email starting tomorrow ${checkout}`,
  );
  expect(howItWorks({ ...plain, ...own }, setting)).toBe(
    `This Reward will be available to select starting tomorrow  after you verify your email${checkout} View more details below.`,
  );
});
