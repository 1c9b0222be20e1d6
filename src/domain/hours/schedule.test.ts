import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { scheduleIsActive } from './schedule';

const schedule = [
  {
    day: 'TUESDAY',
    timeRanges: [
      { start: '09:00', end: '11:30' },
      { start: '18:00', end: '02:00' },
    ],
  },
  { day: 'WEDNESDAY', timeRanges: [] },
  { day: 'THURSDAY', timeRanges: [{ start: '08:00', end: '08:00' }] },
  { day: 'FRIDAY', timeRanges: [{ start: '18:00', end: '24:00' }] },
];

// 10 June 2025 is a Tuesday.
test.each([
  ['at the start', '10T09:00', undefined, true],
  ['at the end', '10T11:30', undefined, false],
  ['at the end, widened', '10T11:30', { end: 1 }, true],
  ['before the start, widened', '10T08:00', { start: 1 }, true],
  ['before the start, widened at the end', '10T08:30', { end: 1 }, false],
  ['late in a range that ends after midnight', '10T23:59', undefined, true],
  ['after midnight, on a day of its own', '11T01:00', undefined, false],
  ['on a day without an entry', '14T10:00', undefined, false],
  ['around the clock', '12T23:00', undefined, true],
  ['in a range that ends at midnight', '13T23:59', undefined, true],
])('%s', (_, time, widening, isActive) => {
  const moment = DateTime.fromISO(`2025-06-${time}`, { zone: 'Australia/Sydney' });
  expect(scheduleIsActive(moment, schedule, widening)).toBe(isActive);
});
