/*
 * Checks the texts that tell when a menu is served and when takeout opens. Short strings of days
 * and hours are parsed into schedules, laid on a fixed Monday and compared with the exact label.
 * Menus are judged at 16:00, while the takeout cases bring their own time.
 */
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import {
  getItemNextAvailabilityLabel,
  getProviderNextAvailabilityLabel,
} from './availabilityLabels';

/**
 * 6 January 2025 is a Monday, and New York is on standard time then, which is why the labels end
 * in EST.
 */
const monday = (time: string) =>
  DateTime.fromISO(`2025-01-06T${time}`, { zone: 'America/New_York' });

/** "MONDAY,FRIDAY 11:00-14:00 17:00-21:00" */
function entry(text: string) {
  // “MONDAY 11:00-14:00” gives the start “11:00” from the first five characters of the range and
  // the end “14:00” from the seventh on. `day` keeps the unsplit text, so it fits a period only
  // when a single day is given; overrides have a date there.
  const [days = '', ...ranges] = text.split(' ');
  const timeRanges = ranges.map((range) => ({ start: range.slice(0, 5), end: range.slice(6) }));
  return { day: days, days: days.split(','), timeRanges };
}

test.each([
  ['later today', ['MONDAY 17:00-21:00'], '05:00 PM - 09:00 PM EST'],
  ['today, though over', ['TUESDAY,MONDAY 11:00-14:00 17:00-21:00'], '11:00 AM - 02:00 PM EST'],
  [
    'the earliest entry',
    ['SUNDAY 08:00-10:00', 'FRIDAY,TUESDAY 11:00-15:00'],
    'TUESDAY 11:00 AM - 03:00 PM EST',
  ],
  ['a whole day', ['TUESDAY 00:00-00:00'], 'TUESDAY all day'],
  ['no hours at all', ['TUESDAY'], 'at another time'],
])('when a menu is served: %s', (_, entries, label) => {
  const availability = { alwaysAvailable: false, schedule: entries.map(entry) };
  // In “today, though over” Monday is found before Tuesday although it is listed second, and only
  // the first range, 11:00 to 14:00, makes the label.
  expect(getItemNextAvailabilityLabel(monday('16:00'), availability)).toBe(label);
  expect(
    getItemNextAvailabilityLabel(monday('16:00'), { ...availability, alwaysAvailable: true }),
  ).toBe('Now');
});

function provider(periods: string[], overrides: string[] = [], behavior = 'TAKE_OUT') {
  const onlineOrderConfig = {
    deliveryEnabled: false,
    schedules: [{ behavior, periods: periods.map(entry) }],
    overrides: overrides
      .map(entry)
      .map(({ day, timeRanges }) => ({ date: day, timeRanges, behavior: '', description: '' })),
  };
  return { onlineOrderConfig };
}

const lunch = ['MONDAY 11:00-14:00'];

test.each([
  ['at the start', '11:00', provider(lunch), 'Now'],
  [
    'at the end, the next range',
    '14:00',
    provider(['MONDAY 11:00-14:00 17:00-21:00']),
    '05:00 - 09:00 EST',
  ],
  ['tonight, past midnight', '15:00', provider(['MONDAY 22:00-02:00']), '10:00 - 02:00 EST'],
  [
    'the nearest day, past midnight',
    '15:00',
    provider(['SUNDAY 09:00-12:00', 'TUESDAY 18:00-02:00']),
    'Tuesday 06:00 - Wednesday 02:00 EST',
  ],
  [
    'last night’s hours aren’t seen',
    '01:00',
    provider(['SUNDAY 18:00-02:00', ...lunch]),
    '11:00 - 02:00 EST',
  ],
  ['next Monday is too far', '15:00', provider(lunch), undefined],
  ['an earlier override', '08:00', provider(lunch, ['20250106 09:00-15:00']), '09:00 - 03:00 EST'],
  [
    'an override with the same start',
    '08:00',
    provider(lunch, ['20250106 11:00-16:00']),
    '11:00 - 02:00 EST',
  ],
  [
    'an override alone',
    '15:00',
    provider(lunch, ['20250106 09:00-10:00', '20250106 14:30-16:00']),
    'Now',
  ],
  [
    'another day’s override',
    '08:00',
    provider(lunch, ['20250107 09:00-15:00']),
    '11:00 - 02:00 EST',
  ],
  ['no takeout', '12:00', provider(lunch, ['20250106 09:00-15:00'], 'DELIVERY'), undefined],
  ['no provider', '12:00', undefined, 'Unknown'],
])('when takeout opens: %s', (_, time, given, label) => {
  // In “an override alone” it is 15:00: lunch and the 09:00 override are over, but the range from
  // 14:30 to 16:00 is running and gives “Now”.
  expect(getProviderNextAvailabilityLabel(monday(time), given)).toBe(label);
});
