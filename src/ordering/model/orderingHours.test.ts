/*
 * Checks when a location takes orders and when a menu is served, against fixed moments in New
 * York. The two differ after midnight: weekly ordering hours run on into the next day, while a
 * menu's hours and an override's do not.
 */
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { menuIsAvailable, orderingIsAvailable } from './orderingHours';

/**
 * Takes the day of March 2025 along with the time, as in 07T23:30.
 */
const at = (time: string) => DateTime.fromISO(`2025-03-${time}`, { zone: 'America/New_York' });
const period = (day: string, start: string, end: string) => ({ day, timeRanges: [{ start, end }] });
const override = (date: string, start: string, end: string) => ({
  date,
  behavior: 'TAKE_OUT',
  description: '',
  timeRanges: [{ start, end }],
});

/**
 * Equal start and end mean 24 hours, so Tuesday's range lasts until Wednesday at 09:00. The
 * periods of both behaviors count alike.
 */
const hours = {
  schedule: [
    {
      behavior: 'TAKE_OUT',
      periods: [period('FRIDAY', '22:00', '02:00'), period('SUNDAY', '20:00', '01:00')],
    },
    {
      behavior: 'DELIVERY',
      periods: [
        period('TUESDAY', '09:00', '09:00'),
        period('THURSDAY', '23:30', '23:15'),
        period('SATURDAY', '18:00', '04:00'),
      ],
    },
  ],
  overrides: [override('20250307', '12:00', '14:00'), override('20250305', '22:00', '03:00')],
};

// 3 March 2025 is a Monday. On Sunday the 9th the clocks go forward.
test.each([
  ['late on Friday', '07T23:30', true],
  ['after midnight, in Friday’s hours', '08T01:59:59', true],
  ['at their end', '08T02:00', false],
  ['on Monday, in Sunday’s hours', '03T00:30', true],
  ['at the end of a range of 24 hours', '05T08:59', true],
  ['before a range of 24 hours', '04T08:59', false],
  ['a range that ends earlier in its own hour is empty', '06T23:45', false],
  ['a night in which the clocks change', '09T03:59', true],
  ['the end of that night, by the clock', '09T04:00', false],
  ['in an override', '07T13:00', true],
  ['a week after it', '14T13:00', false],
  ['an override doesn’t reach past midnight', '06T01:00', false],
])('ordering: %s', (_, time, isOpen) => {
  // The moment at 07T13:00 is open only through the override, since Friday's weekly hours begin at
  // 22:00. The override for the 5th ends at 03:00, yet 01:00 on the 6th is closed.
  expect(orderingIsAvailable(at(time), hours)).toBe(isOpen);
});

test('without hours nothing is open', () => {
  expect([undefined, {}].map((none) => orderingIsAvailable(at('07T23:30'), none))).toEqual([
    false,
    false,
  ]);
});

/**
 * The same range as Friday's ordering hours above, which do count at 01:59 on Saturday.
 */
const night = [{ days: ['FRIDAY'], timeRanges: [{ start: '22:00', end: '02:00' }] }];

test.each([
  ['in its hours', '07T23:30', { alwaysAvailable: false, schedule: night }, true],
  ['not after midnight', '08T01:30', { alwaysAvailable: false, schedule: night }, false],
  ['not on another day', '08T23:30', { alwaysAvailable: false, schedule: night }, false],
  ['always, whatever its hours', '08T12:00', { alwaysAvailable: true, schedule: night }, true],
  ['never without hours', '07T23:30', { alwaysAvailable: false }, false],
])('a menu is served %s', (_, time, availability, isServed) => {
  // At 01:30 on the 8th the weekday is Saturday, which the schedule doesn't list, so Friday's
  // range isn't even looked at.
  expect(menuIsAvailable(at(time), { availability })).toBe(isServed);
});
