import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { resetSettings, setNotificationsEnabled } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { registerNotificationToken } from '../push/registerNotifications';
import { consumePushOptInSource, setPushOptInSource } from '../push/sessionFlags';
import { sharePermissions } from './sharePermissions';

vi.mock('../push/registerNotifications', () => ({ registerNotificationToken: vi.fn() }));

const sent: unknown[] = [];

beforeEach(() => {
  vi.clearAllMocks();
  sent.length = 0;
  vi.stubGlobal('fetch', async (url: string, { method, body }: RequestInit) => {
    sent.push([method, new URL(url).pathname, JSON.parse(String(body))]);
    return new Response('', { status: 500 });
  });
});
afterEach(() => {
  consumePushOptInSource();
  store.dispatch(resetSettings());
});

const optOut = (value: boolean, more = {}) => [
  'PATCH',
  '/api/v5/current_user',
  { user: { has_opted_out_push_notifications: value }, ...more },
];

test.each([
  ['allows notifications', false, true, [optOut(false, { push_opt_in_source: 'settings' })], 1],
  ['takes them back', true, false, [optOut(true)], 0],
  ['still allows them', true, true, [], 1],
  ['has not been heard yet', true, undefined, [], 0],
])('a member who %s', async (_, before, now, requests, registrations) => {
  store.dispatch(setNotificationsEnabled(before));
  setPushOptInSource('settings');
  sharePermissions(now, true);
  await vi.waitFor(() => expect(sent).toEqual(requests));
  expect(registerNotificationToken).toHaveBeenCalledTimes(registrations);
  const { notificationsSettings, locationSettings } = store.getState().settings;
  expect([notificationsSettings?.enabled, locationSettings?.enabled]).toEqual([
    now ?? before,
    true,
  ]);
  // An opt-in takes its source along, and leaves none for the next.
  expect(consumePushOptInSource()).toBe(now && !before ? undefined : 'settings');
});
