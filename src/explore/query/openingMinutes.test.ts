import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { daysOfWeek } from '@/domain/hours/weekdays';
import { filterOpenLocations, isLocationOpenToday } from './openingMinutes';

afterEach(() => setClock());

const open = (on: string, from: number, until: number, timezone?: string) => ({
  location: { timezone },
  openingMinutes: daysOfWeek.map((day) => ({
    day,
    timeRanges: day === on ? [{ start: from * 60, end: until * 60 }] : [],
  })),
});

// 4 January 2026 is a Sunday.
test.each([
  ['in the evening', '2026-01-04T23:00Z', open('SUNDAY', 22, 2, 'UTC'), true],
  ['not yet, in the night before', '2026-01-04T01:00Z', open('SUNDAY', 22, 2, 'UTC'), false],
  ['at closing time', '2026-01-04T17:00Z', open('SUNDAY', 9, 17, 'UTC'), false],
  ['since yesterday', '2026-01-04T01:30Z', open('SATURDAY', 18, 2, 'UTC'), true],
  ['since Sunday, on Monday', '2026-01-05T01:30Z', open('SUNDAY', 18, 2, 'UTC'), true],
  ['yesterday ends at four', '2026-01-04T04:30Z', open('SATURDAY', 18, 5, 'UTC'), false],
  ['by its own clock', '2026-01-04T02:00Z', open('SATURDAY', 17, 22, 'America/New_York'), true],
  ['without a time zone', '2026-01-04T12:00Z', open('SUNDAY', 0, 24), false],
])('%s', (_, time, location, isOpen) => {
  setClock(time);
  expect(filterOpenLocations([location])).toHaveLength(isOpen ? 1 : 0);
});

test('open today goes by the device’s weekday', () => {
  setClock('2026-01-04T12:00');
  expect([open('SUNDAY', 18, 22), open('MONDAY', 0, 24)].map(isLocationOpenToday)).toEqual([
    true,
    false,
  ]);
});
