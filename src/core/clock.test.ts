import { DateTime } from 'luxon';
import { afterEach, expect, test, vi } from 'vitest';
import { followTimeZone } from './clock';

afterEach(() => vi.unstubAllEnvs());

test('after a flight the same moment shows the time at the new place', () => {
  const opened = () => DateTime.fromISO('2026-03-02T17:30Z').toLocaleString(DateTime.TIME_SIMPLE);
  vi.stubEnv('TZ', 'America/New_York');
  followTimeZone();
  expect(opened()).toBe('12:30 PM');

  vi.stubEnv('TZ', 'America/Los_Angeles');
  followTimeZone();
  expect(opened()).toBe('9:30 AM');
});
