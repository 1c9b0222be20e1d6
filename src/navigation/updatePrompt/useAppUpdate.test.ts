import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { linking } from '@/platform/internet/linking';
import { resetSettings, setUpdateSettings } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { getAppUpdate } from './useAppUpdate';

const time = Date.parse('2026-01-31T12:00:00Z');
const opened: string[] = [];
linking.subscribe((link) => opened.push(link));

beforeEach(() => {
  opened.length = 0;
  setClock(time);
});
afterEach(() => {
  setClock();
  store.dispatch(resetSettings());
});

const offer = (targetVersion: string, lastDismissedAt = 0) =>
  store.dispatch(
    setUpdateSettings({
      targetVersion,
      lastDismissedAt,
      currentVersion: '1.0.0',
      updateMessage: '',
      required: false,
    }),
  );

test.each([
  ['a newer version', '1.0.1', 0, true],
  ['the installed version', '1.0.0', 0, false],
  ['no version', '', 0, false],
  ['what is no version', 'next', 0, false],
  ['one put off twelve hours ago', '1.0.1', time - 43_200_000, false],
  ['one put off longer ago', '1.0.1', time - 43_200_001, true],
])('%s is due: %s, %i, %s', (_, version, dismissedAt, due) => {
  offer(version, dismissedAt);
  expect(getAppUpdate().updateAvailable).toBe(due);
});

test.each([
  ['59 minutes', 59, 'savora://redeem/AB'],
  ['61 minutes', 61, undefined],
])('a link waits for an hour: after %s', (_, minutes, expected) => {
  getAppUpdate().cacheDeepLink('savora://redeem/AB');
  setClock(time + minutes * 60_000);
  expect(getAppUpdate().pendingDeepLink).toBe(expected !== undefined);
  expect(getAppUpdate().getDeepLink()).toBe(expected);
  expect(getAppUpdate().getDeepLink()).toBeUndefined();
});

test('an update that is put off lets the waiting link into the app', () => {
  offer('1.0.1');
  getAppUpdate().cacheDeepLink('https://app.savora.example/rewards?offer=A%26B');
  getAppUpdate().dismissUpdate();
  expect(getAppUpdate().updateAvailable).toBe(false);
  expect(opened).toEqual(['savora://rewards?offer=A%26B']);
});
