/*
 * Checks how versions compare and what updateAppSettings writes to the settings. The tests share
 * the app's one store, so each starts from a reset. A case then lays its own fields over a common
 * payload and compares only the part of the settings that it names.
 */
import { beforeEach, expect, test } from 'vitest';
import { device } from '@/platform/system/device';
import { resetSettings, setTermsVersion } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { type AppSettingsPayload, isVersionNewer, updateAppSettings } from './appSettings';

// Parts compare as numbers, so 10 comes after 9 in a minor version and in a candidate alike. "2.1"
// has no patch number, and the comparison gives NaN, which is never above 0.
test.each([
  ['2.0.1', '2.0.0', true],
  ['2.10.0', '2.9.9', true],
  ['2.0.0', '2.0.0', false],
  ['2.0.0', '2.0.1', false],
  ['2.0.0', '2.0.0-rc.10', true],
  ['2.0.0-rc.10', '2.0.0-rc.9', true],
  ['2.1', '2.0.0', false],
  [undefined, '2.0.0', false],
  ['2.0.0', undefined, false],
])('%s is newer than %s: %s', (a, b, expected) => {
  expect(isVersionNewer(a, b)).toBe(expected);
});

/**
 * Only the Android fields are filled, so the expected messages depend on the device reporting that
 * platform.
 */
const payload: AppSettingsPayload = {
  min_android_version: '1.0.1',
  current_android_version: '1.2.0',
  android_required_update_message: 'You must update',
  android_optional_update_message: 'You can update',
  enable_review_prompt: '"true"',
  terms_version: 2,
};

const settings = () => store.getState().settings;

// Starting at 1 makes the case without terms prove a write, since 1 has to become 0.
beforeEach(() => {
  store.dispatch(resetSettings());
  store.dispatch(setTermsVersion(1));
});

test.each<[string, Partial<AppSettingsPayload>, object]>([
  [
    'a version too old to run',
    {},
    {
      updateSettings: { required: true, updateMessage: 'You must update', targetVersion: '1.2.0' },
    },
  ],
  [
    'the oldest version that runs',
    { min_android_version: device.version },
    { updateSettings: { required: false, updateMessage: 'You can update' } },
  ],
  ['no oldest version', { min_android_version: null }, { updateSettings: { required: false } }],
  ['reviews on', {}, { reviewPromptEnabled: true }],
  [
    'reviews on, but not in the agreed words',
    { enable_review_prompt: true },
    { reviewPromptEnabled: false },
  ],
  ['no terms', { terms_version: undefined }, { termsVersion: 0 }],
])('%s', (_, fields, expected) => {
  store.dispatch(updateAppSettings({ ...payload, ...fields }));
  expect(settings()).toMatchObject(expected);
});

test('the same settings again write nothing', () => {
  store.dispatch(updateAppSettings(payload));
  const before = settings();
  store.dispatch(updateAppSettings(payload));
  // Identity shows that the slice was not replaced; a needless write of the update settings would
  // also put lastDismissedAt back to 0.
  expect(settings()).toBe(before);
});
