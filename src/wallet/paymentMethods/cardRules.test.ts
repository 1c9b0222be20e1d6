import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { isExpired, paysPlan } from './cardRules';

test.each([
  ['in its last month', '01/27', false],
  ['a month and a new year later', '12/26', true],
  ['an earlier month of a later year', '01/28', false],
  ['the phone’s wallet', '', false],
])('expired: %s', (_, expiry, expired) => {
  expect(isExpired({ expiry }, DateTime.fromISO('2027-01-31T23:00'))).toBe(expired);
});

const plan = { isPaid: true, isCancelled: false, stripeSourceId: 7 };

test.each([
  ['the card of a running plan', plan, true],
  ['another card pays', { ...plan, stripeSourceId: 8 }, false],
  ['cancelled', { ...plan, isCancelled: true }, false],
  ['free', { ...plan, isPaid: false }, false],
  ['no plan', undefined, false],
])('in use: %s', (_, current, isInUse) => {
  expect(paysPlan(7, current)).toBe(isInUse);
});
