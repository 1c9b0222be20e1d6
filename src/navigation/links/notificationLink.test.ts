import { afterEach, expect, test, vi } from 'vitest';
import type { AppStatus } from '@/core/appState';
import { answerNotifications, pushCalls } from '@/platform/services/push';
import type { PushPermission } from '@/platform/services/push.types';
import { appState } from '@/platform/system/appState';
import type { LinkedApp } from './linkedApp';
import { finishOptIn, optInToNotifications } from './notificationLink';

const openModal = vi.fn();
const app = {
  features: { notificationIncentive: { active: true } },
  openModal,
} as unknown as LinkedApp;

let report: ((status: AppStatus) => void) | undefined;
vi.spyOn(appState, 'subscribe').mockImplementation((listener) => {
  report = listener;
  return () => {
    report = undefined;
  };
});

afterEach(() => {
  openModal.mockClear();
  report = undefined;
});

test.each<[string, PushPermission, number]>([
  ['allowed already', 'granted', 1],
  ['refused for good', 'denied', 0],
])('notifications %s', async (_, permission, thanks) => {
  answerNotifications({ permission });
  await optInToNotifications(app);
  expect(openModal).toHaveBeenCalledTimes(thanks);
});

test.each(['comes back', 'starts the app again'])(
  'who allows them in the settings and %s is thanked once',
  async (way) => {
    answerNotifications({ permission: 'denied' });
    await optInToNotifications(app);
    expect(pushCalls.openSettings).toBeGreaterThan(0);
    report?.('background');
    answerNotifications({ permission: 'granted' });
    if (way === 'comes back') report?.('active');
    await finishOptIn(app);
    await finishOptIn(app);
    await vi.waitFor(() => expect(openModal.mock.calls).toEqual([['NotificationOptIn']]));
    expect(report === undefined).toBe(way === 'comes back');
  },
);
