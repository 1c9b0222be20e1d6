import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import { formatExpirationDate, isDateInRangeFromNow, isExpireSoon } from './expiry';

beforeEach(() => {
  vi.stubEnv('TZ', 'America/New_York');
  setClock('2026-05-10T15:00-04:00');
});

afterEach(() => {
  vi.unstubAllEnvs();
  setClock();
});

test.each([
  ['2026-05-09T23:59Z', 'Expired', false],
  ['2026-05-10T00:00Z', 'Expires today', true],
  ['2026-05-11T03:00Z', 'Expires tomorrow', true],
  ['2026-05-16T12:00Z', 'Expires in 6 days', true],
  ['2026-05-17T00:00Z', 'Expires in 7 days', false],
])('in New York on 10 May an expiry at %s reads "%s"', (time, label, isWithinSixDays) => {
  expect(formatExpirationDate(new Date(time))).toBe(label);
  expect(isExpireSoon(new Date(time), 6)).toBe(isWithinSixDays);
});

test('the night in which the clocks go back counts as one', () => {
  setClock('2026-10-31T23:30-04:00');
  expect(formatExpirationDate('2026-11-01T12:00Z')).toBe('Expires tomorrow');
});

test.each([
  [{ startMonth: 4, startDay: 10, endDay: 10 }, true],
  [{ startMonth: 4, startDay: 1, endDay: 9 }, false],
  [{ startMonth: 4, startDay: 11, endMonth: 5, endDay: 30 }, false],
  [{ startMonth: 3, startDay: 20, endMonth: 5, endDay: 1 }, true],
  [{ startMonth: 3, startDay: 20, endMonth: 4, endDay: 10 }, true],
  [{ startMonth: 5, startDay: 1, endDay: 30 }, false],
  [{ startMonth: 4, startDay: 1, endDay: 31, year: 2025 }, false],
])('10 May 2026 lies in %j: %s', (range, isIn) => {
  expect(isDateInRangeFromNow(range)).toBe(isIn);
});
