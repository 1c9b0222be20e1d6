import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appStateStore } from '@/core/appState';
import { setClock } from '@/core/clock';
import { renderHook } from '@/core/hooks/renderHook';
import { useCountdownTimer } from './countdown';

const HOUR = 3600;
const END = new Date(2026, 4, 31, 23, 59, 59).getTime();

beforeEach(() => vi.useFakeTimers());

afterEach(() => {
  vi.useRealTimers();
  setClock();
});

function countDown(secondsLeft: number, expirationDate = '2026-05-31') {
  setClock(END - secondsLeft * 1000);
  const onEnd = vi.fn();
  const { latest } = renderHook(useCountdownTimer, {
    expirationDate,
    onCountdownExpiration: onEnd,
  });
  return { label: () => latest().formattedTimeRemainingLabel, onEnd };
}

const tick = (seconds: number) => act(() => void vi.advanceTimersByTime(seconds * 1000));

test.each([
  [50 * HOUR, 0, 'ENDS IN 2 DAYS'],
  [50 * HOUR, 25 * HOUR, 'ENDS IN 2 DAYS'],
  [48 * HOUR - 1, 0, 'ENDS TOMORROW'],
  [30 * HOUR, 6 * HOUR, 'ENDS IN 24:00:00'],
  [5 * HOUR + 189.9, 0, 'ENDS IN 5:03:09'],
  [42, 41, 'ENDS IN 0:00:01'],
])('with %d seconds left it reads, %d ticks later, %s', (left, ticks, text) => {
  const { label, onEnd } = countDown(left);
  tick(ticks);
  expect(label()).toBe(text);
  expect(onEnd).not.toHaveBeenCalled();
});

test.each([
  ['runs out', 42, '2026-05-31', 42, 'ENDS IN 0:00:01'],
  ['is over', -5, '2026-05-31', 0, 'ENDS IN 0:00:00'],
  ['has no date', 42, '', 0, ''],
  ['has a date that is none', 42, '2026-02-31', 0, ''],
])('a countdown that %s tells so once', (_, left, date, ticks, text) => {
  const { label, onEnd } = countDown(left, date);
  tick(ticks);
  expect(onEnd).toHaveBeenCalledOnce();
  tick(5);
  expect(onEnd).toHaveBeenCalledOnce();
  expect(label()).toBe(text);
});

test('it stands still in the background, and then catches up with the clock', () => {
  const { label } = countDown(600);
  act(() => appStateStore.setState('background'));
  tick(10);
  expect(label()).toBe('ENDS IN 0:10:00');
  setClock(END - 75_000);
  act(() => appStateStore.setState('active'));
  expect(label()).toBe('ENDS IN 0:01:15');
});
