/*
 * Checks where each day's rate comes from and which days count as open, writing a week as one
 * string with a dash for each closed day.
 */
import { expect, test } from 'vitest';
import { weekRates } from './weekRates';

const creditBackSchedule = [0, 0.25, 0.25, 0.1, 0.1, 0.1, 0.05];

// The last row's plan rate of 0.3 never shows, because the schedule has an entry for each day.
test.each([
  ['no schedule and no plan', {}, undefined, '0.2 0.2 0.2 0.2 0.2 0.2 0.2'],
  ['the plan’s rate, on open days', { openDays: '0111110' }, 0.1, '- 0.1 0.1 0.1 0.1 0.1 -'],
  [
    'never open means not told',
    { openDays: '0000000', creditBackSchedule },
    0.3,
    creditBackSchedule.join(' '),
  ],
])('%s', (_, location, planRate, week) => {
  const days = weekRates(location, planRate).map(({ isOpen, rate }) => (isOpen ? rate : '-'));
  expect(days.join(' ')).toBe(week);
});
