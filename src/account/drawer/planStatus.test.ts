import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { type PlanState, planStatus } from './planStatus';

const today = DateTime.fromISO('2027-01-15T23:30', { zone: 'America/New_York' });

const paid = {
  isPaid: true,
  isExpired: false,
  isCancelled: false,
  trialActive: false,
  billingSchedule: {},
};
const cancelled = (nextDate?: string) => ({
  ...paid,
  isCancelled: true,
  billingSchedule: { nextDate },
});

test.each<[string, PlanState | undefined, string]>([
  ['no plan', undefined, 'Upgrade for better Rewards'],
  ['a free plan', { ...paid, isPaid: false }, 'Upgrade for better Rewards'],
  ['a paid plan', { ...paid, billingSchedule: { nextDate: '2027-02-01' } }, 'Subscribed'],
  ['expired and cancelled', { ...cancelled('2027-01-01'), isExpired: true }, 'Expired'],
  [
    'a trial',
    { ...cancelled('2027-01-22'), isCancelled: false, trialActive: true },
    'Expires in 7 days',
  ],
  ['an hour ahead, tomorrow', cancelled('2027-01-16T05:30:00Z'), 'Expires in 1 days'],
  ['tomorrow in London only', cancelled('2027-01-16T04:45:00Z'), 'Expires in 0 days'],
  ['59 days, over a change of the clocks', cancelled('2027-03-15'), 'Expires in 59 days'],
  ['60 days', cancelled('2027-03-16'), 'Expires in 2 months'],
  ['early in a month', cancelled('2027-04-01'), 'Expires in 3 months'],
  ['a date that has passed', cancelled('2027-01-02'), 'Expires in 0 days'],
  ['no date', cancelled(), 'Subscribed'],
])('%s', (_, plan, status) => {
  expect(planStatus(plan, today)).toBe(status);
});
