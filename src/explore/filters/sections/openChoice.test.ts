/*
 * Checks how a press on a part of the day or on a weekday changes the opening filter.
 */
import { expect, test } from 'vitest';
import { chooseDay, chooseDayPart } from './openChoice';

test.each([
  ['a part of the day', chooseDayPart('lunch', 'TUESDAY'), { dayPart: 'lunch', day: 'TUESDAY' }],
  ['the same part again', chooseDayPart(undefined, 'TUESDAY'), undefined],
  [
    'another day',
    chooseDay('SATURDAY', { dayPart: 'dinner', day: 'FRIDAY' }),
    { dayPart: 'dinner', day: 'SATURDAY' },
  ],
  ['a day after "Now"', chooseDay('MONDAY', { dayPart: 'now', day: 'FRIDAY' }), { day: 'MONDAY' }],
])('%s', (_, chosen, expected) => {
  // toEqual ignores keys that are undefined, so "dayPart: undefined" would pass for a missing
  // dayPart.
  expect(chosen).toEqual(expected);
});
