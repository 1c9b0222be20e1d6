import { expect, test } from 'vitest';
import { invitation, toReferralDetails } from './referralDetails';

const flag = { referral_bonus_amount: '30', offer_amount: 15, minimum_spend_amount: 40 };

test.each([
  [
    'nothing is known',
    undefined,
    undefined,
    { kickbackAmount: '$25', hasSpecialReferralOffer: false },
  ],
  [
    'only the flag tells',
    undefined,
    flag,
    { tagLine: 'Refer a Friend, Get $30', referredDiscount: '$15', referredMinSpend: '$40' },
  ],
  [
    'the member’s record lacks a figure',
    { give: 20 },
    flag,
    { kickbackAmount: '$30', referredDiscount: '$20' },
  ],
  ['the member gets nothing', { get: 0 }, flag, { tagLine: 'Refer a Friend', getsKickback: false }],
  [
    'a cent is added',
    { get: 25.01 },
    flag,
    { kickbackAmount: '$25.01', hasSpecialReferralOffer: true },
  ],
])('the figures when %s', (_, own, data, details) => {
  expect(toReferralDetails(own, data)).toMatchObject(details);
});

test.each([
  [0, 0],
  [25.01, 1],
  [33, 1.3],
  [57.5, 2.3],
  [60, 2.4],
])('a kickback of %d is %d times the usual one', (get, times) => {
  expect(toReferralDetails({ get }, {}).referralKickbackMultiplier).toBe(times);
});

test.each([
  [20, "Hey! Join Savora and we'll both get $20 to spend at amazing restaurants! link"],
  [25, "Hey! Join Savora and you'll get $20 to spend at amazing restaurants! link"],
])('the invitation of a member who gets %d', (get, text) => {
  expect(invitation(toReferralDetails({ get, give: 20 }, {}), 'Savora', 'link')).toBe(text);
});
