import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { expiringCredit } from './expiringCredit';

const evening = (day: number, hour = 21) => new Date(2026, 2, day, hour);

beforeEach(() => setClock(evening(1).getTime()));
afterEach(() => setClock());

test.each([
  ['later today', 4, evening(1, 23), 'expiring today'],
  ['in a few hours, after midnight', 4, evening(2, 1), 'expiring tomorrow'],
  ['on the window’s last day', 4, evening(21, 23), 'expiring in 20 days'],
  ['a day later', 4, evening(22, 0), false],
  ['yesterday', 4, evening(0), false],
  ['never', 4, undefined, false],
  ['when nothing is left', 0, evening(2), false],
])('credit back that expires %s', (_, amount, expiresAt, reminder) => {
  const { showExpiration, expirationText } = expiringCredit({ amount, expiresAt }, 20);
  expect(showExpiration && expirationText).toBe(reminder);
});
