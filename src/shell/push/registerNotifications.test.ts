import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { wait } from '@/core/async';
import { startSession } from '@/core/session';
import type { UserRecord } from '@/domain/member/userRecord';
import { linking } from '@/platform/internet/linking';
import {
  answerNotifications,
  deliver,
  press,
  push,
  shownNotifications,
} from '@/platform/services/push';
import { telemetryCalls } from '@/platform/services/telemetry';
import { device } from '@/platform/system/device';
import type { User } from '@/store/records/user';
import { store } from '@/store/store';
import { resetUser, setUser } from '@/store/userSlice';
import { registerNotificationToken } from './registerNotifications';

const phone = { ...device };
const requests: { method: string; path: string; body?: unknown }[] = [];
const opened: string[] = [];
linking.subscribe((link) => opened.push(link));

const user: UserRecord = {
  id: 1,
  first_name: 'Ana',
  last_name: 'Morales',
  email: 'ana@savora.example',
  location: { country: 'US' },
  token: 'token-ana',
  details: {},
  device_tokens: ['browser-push-token'],
};

beforeEach(() => {
  vi.stubGlobal('fetch', async (url: string, { method, body }: RequestInit) => {
    const { pathname, search } = new URL(url);
    requests.push({
      method: method ?? 'GET',
      path: pathname + search,
      ...(body && { body: JSON.parse(String(body)) }),
    });
    return Response.json({ user, user_addresses: [] });
  });
  answerNotifications({ permission: 'granted' });
  store.dispatch(setUser({ token: 'token-ana', deviceTokens: ['another'] } as User));
});
afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(device, phone);
  for (const list of [requests, opened, shownNotifications, telemetryCalls]) list.length = 0;
  answerNotifications();
  store.dispatch(resetUser());
});

const written = () => requests.filter(({ method }) => method !== 'GET');

const own = { title: 'Tonight', body: 'A table is free' };
const described = { title: 'For you', body: 'Ten dollars off' };

test.each([
  ['its own text', { notification: own }, own],
  ['the text in its data', { notification: own, data: { notifee: described } }, described],
  [
    'the text in its data, written as text',
    { notification: own, data: { notifee: JSON.stringify(described) } },
    described,
  ],
  ['its own text when the other is broken', { notification: own, data: { notifee: '{' } }, own],
  ['nothing without a text', { data: { notification_id: '7' } }, undefined],
])('a message shows %s, once for all registrations', async (_, message, text) => {
  await registerNotificationToken();
  await registerNotificationToken();
  deliver(message);
  const data = 'data' in message ? message.data : {};
  expect(shownNotifications).toEqual(text ? [{ ...text, data }] : []);
});

test.each([
  [
    'its description',
    {
      data: {
        notifee: JSON.stringify({
          ...own,
          id: 'order-7',
          ios: { sound: 'default', badgeCount: 3, interruptionLevel: 'timeSensitive' },
        }),
      },
    },
    { id: 'order-7', ios: { sound: 'default', badge: 3, interruptionLevel: 'timeSensitive' } },
  ],
  [
    'the service',
    { notification: { ...own, sound: 'bell.caf', ios: { subtitle: 'At eight', badge: '2' } } },
    { subtitle: 'At eight', ios: { sound: 'bell.caf', badge: 2 } },
  ],
  [
    'nobody, when they are of the wrong kind',
    { data: { notifee: { ...own, id: 7, ios: { badgeCount: 1.5, interruptionLevel: 'loud' } } } },
    { ios: {} },
  ],
])('a message keeps the display options of %s', async (_, message, options) => {
  await registerNotificationToken();
  deliver(message);
  expect(shownNotifications).toEqual([{ ...own, ...options, data: expect.anything() }]);
});

test.each([
  ['its link', { notification_id: '7', click_action: 'savora://redeem/A%26B' }, 'app', true],
  ['nothing', { notification_id: '7' }, 'app', true],
  ['its link, unreported', { click_action: 'savora://redeem/A%26B' }, 'system', false],
] as const)('a press opens %s', async (_, data, shownBy, isReported) => {
  store.dispatch(resetUser());
  await registerNotificationToken();
  press({ ...own, data }, shownBy);
  await wait(20);
  expect(opened).toEqual('click_action' in data ? [data.click_action] : []);
  const report = {
    method: 'PATCH',
    path: '/api/v5/current_user/queued_push_notifications',
    body: { id: '7', ...own, opened: true },
  };
  expect(requests).toEqual(isReported ? [report] : []);
});

test('the backend learns a token that it lacks, and the member then holds it', async () => {
  device.name = '';
  device.uniqueId = '';
  await registerNotificationToken();
  await registerNotificationToken();
  expect(written()).toEqual([
    {
      method: 'POST',
      path: '/api/v2/device_tokens.json',
      body: {
        device_token: {
          device_type: 'user',
          token: 'browser-push-token',
          platform: 'google',
          device_unique_id: 'Unknown Device',
          device_name: 'Unkown Device',
        },
      },
    },
  ]);
  expect(requests[1]?.path).toBe('/api/v5/current_user?include_devices=true');
  expect(store.getState().user.deviceTokens).toEqual(['browser-push-token']);
  expect(telemetryCalls).toEqual(
    Array(2).fill(['marketing.registerPushToken', 'browser-push-token']),
  );
});

test.each([
  ['the token is sent', 'POST', []],
  ['the member is reloaded', 'GET', ['/api/v5/current_user?include_devices=true']],
])('the next member is left alone, who signs in while %s', async (_, method, reloads) => {
  const server = fetch;
  const ben = { token: 'token-ben', firstName: 'Ben' } as User;
  vi.stubGlobal('fetch', (url: string, options: RequestInit) => {
    if (options.method === method) {
      startSession();
      store.dispatch(setUser(ben));
    }
    return server(url, options);
  });
  await registerNotificationToken();
  expect(requests.map(({ path }) => path).filter((path) => /devices/.test(path))).toEqual(reloads);
  expect(store.getState().user).toEqual(ben);
});

test('on an Apple phone each service gets the token that it knows', async () => {
  device.platformName = 'ios';
  vi.spyOn(push, 'getTokens').mockResolvedValue({ token: 'service', apnsToken: 'apple' });
  await registerNotificationToken();
  expect(telemetryCalls).toEqual([['marketing.registerPushToken', 'apple']]);
  expect(written()[0]?.body).toMatchObject({ device_token: { token: 'service', platform: 'ios' } });
});

test('nothing is registered while notifications are not allowed', async () => {
  answerNotifications({ permission: 'denied' });
  await registerNotificationToken();
  expect([...requests, ...telemetryCalls]).toEqual([]);
});
