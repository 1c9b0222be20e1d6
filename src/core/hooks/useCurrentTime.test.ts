import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appStateStore } from '../appState';
import { setClock } from '../clock';
import { renderHook } from './renderHook';
import { MINUTE, useCurrentTime } from './useCurrentTime';

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
  setClock();
});

afterEach(() => {
  vi.useRealTimers();
  setClock();
});

const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000));

test('every screen tells the minutes that are left', () => {
  const end = 3.5 * MINUTE;
  const minutesLeft = (time: number) => Math.floor((end - time) / MINUTE);
  const screen = renderHook(useCurrentTime, end);
  const told = [20, 20, 60].map((seconds) => {
    pass(seconds);
    const another = renderHook(useCurrentTime, end);
    return [screen, another].map(({ latest }) => minutesLeft(latest()));
  });
  expect(told).toEqual([
    [3, 3],
    [2, 2],
    [1, 1],
  ]);
});

test('a screen that comes back to the front knows the time, though no timer ran meanwhile', () => {
  const { latest } = renderHook(useCurrentTime, undefined);
  vi.setSystemTime(480 * MINUTE);
  act(() => appStateStore.setState('active'));
  expect(latest()).toBe(480 * MINUTE);
});
