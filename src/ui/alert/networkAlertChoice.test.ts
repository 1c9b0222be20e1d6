import { afterEach, expect, test, vi } from 'vitest';
import { chooseFailureAlert, isAllowedInTime } from './networkAlertChoice';

afterEach(() => vi.useRealTimers());

test.each([
  ['iOS, in a restaurant with Wi-Fi', true, true, false, 'showNetworkAlertPermissionGranted'],
  ['the same without the location', false, true, false, 'showNetworkAlertPermissionRequired'],
  ['iOS elsewhere', true, false, false, 'showNetworkAlert'],
  [
    'iOS elsewhere, without the location',
    false,
    false,
    false,
    'showNetworkAlertPermissionRequired',
  ],
  ['Android', true, false, true, 'showNetworkAlert'],
  ['Android without the location', false, false, true, 'showNetworkAlert'],
])('%s', (_, isLocationAllowed, isWifiRecommended, isAndroid, alert) => {
  expect(chooseFailureAlert({ isLocationAllowed, isWifiRecommended, isAndroid })).toBe(alert);
});

test.each([
  ['allowed after ten seconds', 10, true, 10],
  ['never allowed', Number.POSITIVE_INFINITY, false, 32],
])('%s', async (_, allowedAt, result, checks) => {
  vi.useFakeTimers();
  const check = vi.fn(async () => check.mock.calls.length >= allowedAt);
  const answer = isAllowedInTime(check);
  await vi.runAllTimersAsync();
  expect(await answer).toBe(result);
  expect(check).toHaveBeenCalledTimes(checks);
});
