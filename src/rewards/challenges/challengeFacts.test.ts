/*
 * Pins the steps, footnote and location count of a challenge with tables of inputs and results.
 * Luxon's default zone is global, so it is put back after each test.
 */
import { Settings } from 'luxon';
import { afterEach, expect, test } from 'vitest';
import { challengeFootnote, challengeLocationCount, goalSteps } from './challengeFacts';

afterEach(() => {
  Settings.defaultZone = 'system';
});

// An x is a reached step. For 6 at 0.25, 25 percent of 6 is 1.5, which rounds to 2.
test.each([
  [5, 0.6, 'xxx--'],
  [6, 0.25, 'xx----'],
  [3, 0.6667, 'xx-'],
  [2, 1.5, 'xx'],
  [2.9, 0, '--'],
  [-3, 1, ''],
  [Number.NaN, 1, ''],
])('a goal of %d at %d', (goalAmount, progressAmount, row) => {
  const steps = goalSteps({ goalAmount, progressAmount });
  expect(steps.map((isReached) => (isReached ? 'x' : '-')).join('')).toBe(row);
});

// 22:00 at four hours behind UTC is 02:00 on the next day in UTC, hence 04/01/26.
test.each([
  ['2026-03-31', 1200, 'Ends 03/31/26 • 1,200 Locations • Terms Apply'],
  ['2026-03-31T22:00:00-04:00', undefined, 'Ends 04/01/26 • Terms Apply'],
  [undefined, 1, '1 Location • Terms Apply'],
  ['next week', 0, '0 Locations • Terms Apply'],
])('in New Zealand a challenge that ends %s', (endDate, count, footnote) => {
  Settings.defaultZone = 'Pacific/Auckland';
  expect(challengeFootnote({ endDate }, count)).toBe(footnote);
});

const group = { locationsLength: 9 };

// An empty list of eligible locations falls through to the group, but a brand's empty list counts
// as 0.
test.each([
  ['one location', { locationId: 4, eligibleLocations: [4, 5] }, { group }, 1],
  ['a list', { eligibleLocations: [4, 5] }, { group }, 2],
  ['an empty list', { eligibleLocations: [] }, { group }, 9],
  ['a brand without locations', {}, { brand: { location_ids: [] }, group }, 0],
])('the locations of a challenge with %s', (_, reward, owners, count) => {
  expect(challengeLocationCount(reward, owners)).toBe(count);
});
