import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { appStateStore } from '@/core/appState';
import { renderHook } from '@/core/hooks/renderHook';
import { brightness } from '@/platform/display/brightness';
import { useDeviceBrightness } from './useDeviceBrightness';

async function level() {
  await new Promise(setImmediate);
  return brightness.get();
}

test('the member’s own brightness comes back, however quickly the page comes and goes', async () => {
  await brightness.set(0.3);
  const { render } = renderHook<boolean, void>(useDeviceBrightness, true);
  expect(await level()).toBe(1);
  for (const active of [false, true, false]) render(active);
  expect(await level()).toBe(0.3);
});

test('who turns to another app has their own brightness there', async () => {
  await brightness.set(0.3);
  renderHook(useDeviceBrightness, true);
  expect(await level()).toBe(1);
  act(() => appStateStore.setState('inactive'));
  expect(await level()).toBe(0.3);
  act(() => appStateStore.setState('active'));
  expect(await level()).toBe(1);
});

test('a brightness that can’t be read is raised all the same', async () => {
  vi.spyOn(brightness, 'get').mockRejectedValueOnce(new Error('No such setting'));
  renderHook(useDeviceBrightness, true);
  expect(await level()).toBe(1);
});
