import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { nextQuarter, timesOf, weeksOf } from './calendar';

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

test.each([
  ['a whole day', '2026-03-10', {}, 96, '12:00 AM'],
  ['the day on which the clocks go forward', '2026-03-08', {}, 92, '12:00 AM'],
  ['from a moment on', '2026-03-10', { earliest: at('2026-03-10T22:50') }, 4, '11:00 PM'],
])('times of %s', (_, day, bounds, count, first) => {
  const times = timesOf(at(day), bounds);
  expect(times).toHaveLength(count);
  expect(times[0]?.toFormat('h:mm a')).toBe(first);
});

test('a time is rounded up to the next quarter, unless it is one', () => {
  expect(nextQuarter(at('2026-03-10T22:45:01')).toFormat('H:mm')).toBe('23:00');
  expect(nextQuarter(at('2026-03-10T22:45')).toFormat('H:mm')).toBe('22:45');
});
