import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { timesOf, weeksOf } from './calendar';

const at = (text: string) => DateTime.fromISO(text, { zone: 'America/New_York' });

test.each([
  ['starts on a Sunday and fills four weeks', '2026-02-14', [7, 7, 7, 7]],
  ['starts on a Saturday and needs six', '2026-08-01', [1, 7, 7, 7, 7, 2]],
  ['a leap year', '2028-02-29', [5, 7, 7, 7, 3]],
])('a month that %s', (_, day, lengths) => {
  const weeks = weeksOf(at(day));
  expect(weeks.map((week) => week.filter(Boolean).length)).toEqual(lengths);
  expect(weeks.flat().find(Boolean)?.day).toBe(1);
});

const earliest = at('2026-03-10T22:52:30');
test.each([
  ['hours of a whole day', '2026-03-10', 'hour', {}, 24, '12:00 AM'],
  ['hours when the clocks go forward', '2026-03-08', 'hour', {}, 23, '12:00 AM'],
  ['hours when the clocks go back', '2026-11-01', 'hour', {}, 25, '12:00 AM'],
  ['hours from that of the earliest time', '2026-03-10', 'hour', { earliest }, 2, '10:00 PM'],
  ['minutes from the earliest time', '2026-03-10T22:55', 'minute', { earliest }, 8, '10:52 PM'],
  ['minutes up to the latest', '2026-03-10T22:10', 'minute', { latest: earliest }, 53, '10:00 PM'],
  ['minutes of an hour that comes twice', '2026-11-01T06:30Z', 'minute', {}, 60, '1:00 AM'],
] as const)('%s', (_, around, unit, bounds, count, first) => {
  const times = timesOf(at(around), unit, bounds);
  expect(times).toHaveLength(count);
  expect(times[0]?.toFormat('h:mm a')).toBe(first);
});
