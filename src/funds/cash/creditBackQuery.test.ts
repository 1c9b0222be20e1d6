import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { type CreditBackEntry, calculateCreditBackEarned, creditBackAt } from './creditBackQuery';

test.each([
  ['without a date', undefined, '2026-06-01T00:00', 12.35, 0],
  ['late on its last day', '2026-05-31', '2026-05-31T23:59', 12.35, 0],
  ['after its hour, on the same day', '2026-05-31T08:00', '2026-05-31T20:00', 12.35, 0],
  ['on the day after', '2026-05-31', '2026-06-01T00:00', 0, 0],
  ['a day short of three months', '2026-05-15', '2026-02-16T00:00', 12.35, 2],
  ['long after', '2026-05-15', '2026-07-20T00:00', 0, -2],
])('the balance %s', (_, balanceExpirationDate, time, balance, months) => {
  const summary = { name: '', balance: money(12.35), balanceExpirationDays: 9, history: [] };
  expect(creditBackAt({ ...summary, balanceExpirationDate }, DateTime.fromISO(time))).toMatchObject(
    {
      balance: money(balance),
      balanceExpirationInMonths: months,
      balanceExpirationDays: 9,
    },
  );
});

const entry = (actionLabel: string, amount: number, payment: string): CreditBackEntry => ({
  ...{ type: '', title: '', parsedAt: '', completedAt: '' },
  actionLabel,
  amount: money(amount),
  creditTransactionId: payment,
});

const history = [
  entry('Earned', 1.5, '42'),
  entry('Redeemed', 9, '42'),
  entry('Completed', 2.25, '42'),
  entry('Earned', 7, '43'),
];

test.each([
  [history, 42, 3.75],
  [history, '42', 3.75],
  [history, 44, 0],
  [undefined, 42, 0],
])('a payment has earned what stands under its id (%#)', (entries, id, earned) => {
  expect(calculateCreditBackEarned(entries, id)).toEqual(money(earned));
});
