import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { getOfferDuration } from './offerDuration';

afterEach(() => setClock());

test.each([
  ['later today', '2025-03-07T23:30:00', 'tonight'],
  ['earlier today', '2025-03-07T08:00:00', 'tonight'],
  ['passed days ago', '2025-03-01T08:00:00', 'tonight'],
  ['just after midnight', '2025-03-08T00:05:00', 'tomorrow'],
  ['late tomorrow', '2025-03-08T23:55:00', 'tomorrow'],
  ['less than 48 hours ahead', '2025-03-09T01:00:00', 'in 2 days'],
  ['beyond a change of the clocks', '2025-04-06T12:00:00', 'in 30 days'],
  ['a date value', new Date(2025, 2, 10, 9), 'in 3 days'],
  ['no date at all', 'next week', 'soon'],
])('%s', (_, date, words) => {
  setClock('2025-03-07T20:00:00');
  expect(getOfferDuration(date)).toBe(words);
});
