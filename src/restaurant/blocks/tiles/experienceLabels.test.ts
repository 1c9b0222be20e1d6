/*
 * Checks which labels come out for prices, requirements and dates, above all where a fact is
 * missing or unusable and has to be left out.
 */
import { expect, test } from 'vitest';
import { experienceLabels } from './experienceLabels';

/**
 * Already 02:00 on May 2 in UTC, hence the 05/02/26 expected below.
 */
const startsAt = '2026-05-01T22:00:00-04:00';

test.each([
  ['a price of 0 is none', { price: 0, maxPrice: 50, specialRequirement: '' }, []],
  ['the same price twice', { price: 85, maxPrice: 85 }, ['$85 per guest']],
  ['a range with cents', { price: 85.5, maxPrice: 1200 }, ['$85.50 - $1,200 per guest']],
  ['a start without an end', { startsAt }, []],
  ['an end that is no date', { startsAt, endsAt: 'soon' }, []],
  [
    'all three, the days in UTC',
    { price: 85, specialRequirement: 'Jackets', startsAt, endsAt: '2026-06-01T12:00:00Z' },
    ['$85 per guest', 'Jackets', '05/02/26 - 06/01/26'],
  ],
])('%s', (_, experience, labels) => {
  expect(experienceLabels(experience)).toEqual(labels);
});
