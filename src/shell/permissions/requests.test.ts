import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { enableGPSLocation, requestLocationAccess } from '@/domain/position/locationPermission';
import { answerLocation, locationCalls } from '@/platform/position/location';
import { answerNotifications } from '@/platform/services/push';
import { device } from '@/platform/system/device';
import {
  areNotificationRequestsBlocked,
  areNotificationsAuthorized,
  requestNotificationAccess,
} from '../push/notificationPermission';
import { PermissionsStorageKeys } from './permissionsStorage';

const { REQUESTED_LOCATION_AT, REQUESTED_NOTIFICATIONS_AT } = PermissionsStorageKeys;
const phone = { ...device };
const start = Date.parse('2026-01-31T12:00:00.000Z');

beforeEach(() => {
  vi.useFakeTimers({ now: start });
  // The clock reads the set time.
  setClock();
  locationCalls.requestFix = 0;
  locationCalls.openSettings = 0;
});
afterEach(() => {
  vi.useRealTimers();
  setClock();
  Object.assign(device, phone);
  answerLocation();
  answerNotifications();
  defaultMMKVInstance.clearAll();
});

async function answerOf<T>(request: () => Promise<T>) {
  const answer = request();
  await vi.runAllTimersAsync();
  return answer;
}

test.each([
  ['granted', 800, 'unable', undefined],
  ['granted', 801, 'approved', '2026-01-31T12:00:00.801Z'],
  ['denied', 0, 'unable', undefined],
  ['denied', 801, 'denied', '2026-01-31T12:00:00.801Z'],
] as const)('notifications %s after %i ms: %s', async (status, delay, expected, storedTime) => {
  answerNotifications({ reply: { status, delay } });
  expect(await answerOf(requestNotificationAccess)).toBe(expected);
  expect(defaultMMKVInstance.getString(REQUESTED_NOTIFICATIONS_AT)).toBe(storedTime);
  expect(await areNotificationRequestsBlocked()).toBe(storedTime !== undefined);
});

test.each([
  ['granted', 300, 'unable', undefined, 0],
  ['granted', 301, 'approved', '2026-01-31T12:00:00.301Z', 1],
  ['limited', 301, 'denied', '2026-01-31T12:00:00.301Z', 0],
  ['denied', 301, 'denied', '2026-01-31T12:00:00.301Z', 0],
] as const)('location %s after %i ms: %s', async (status, delay, expected, storedTime, fixes) => {
  answerLocation({ reply: { status, delay }, fix: { latitude: 40.7, longitude: -74 } });
  expect(await answerOf(requestLocationAccess)).toBe(expected);
  expect(defaultMMKVInstance.getString(REQUESTED_LOCATION_AT)).toBe(storedTime);
  expect(locationCalls.requestFix).toBe(fixes);
});

test('a member whom the system does not ask is led to its settings', async () => {
  answerLocation({ permission: 'granted' });
  expect(await answerOf(enableGPSLocation)).toBe('unable');
  expect(locationCalls.openSettings).toBe(1);
  answerLocation({ reply: { status: 'denied', delay: 2000 } });
  expect(await answerOf(enableGPSLocation)).toBe('denied');
  expect(locationCalls.openSettings).toBe(1);
});

test.each([
  ['undetermined', false],
  ['denied', true],
  ['granted', true],
] as const)(
  'an Apple phone with notifications %s asks no more: %s',
  async (permission, blocked) => {
    device.platformName = 'ios';
    answerNotifications({ permission });
    expect(await areNotificationRequestsBlocked()).toBe(blocked);
  },
);

test('an early Android lets every app notify, and asks nobody', async () => {
  device.apiLevel = 32;
  answerNotifications({ permission: 'denied', reply: { status: 'denied', delay: 2000 } });
  expect(await areNotificationsAuthorized()).toBe(true);
  expect(await answerOf(requestNotificationAccess)).toBe('unable');
  expect(await areNotificationRequestsBlocked()).toBe(false);
});
