import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { useSuccessTimeline } from './useSuccessTimeline';

type Success = Parameters<typeof useSuccessTimeline>[0];

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const pass = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));

function open(success: Success) {
  const screen = renderHook(useSuccessTimeline, success);
  act(screen.latest().onModalOpened);
  return screen;
}

/** In tenths of a second, and given up after ten seconds. */
function timeUntil(holds: () => boolean) {
  for (let time = 0; time < 10_000; time += 100) {
    pass(time === 0 ? 1 : 100);
    if (holds()) return time;
  }
  return 'never';
}

test.each([
  ['control', 2, 0],
  ['cashback', 2, 3200],
  ['counter', 2, 5200],
  ['counter', 0, 'never'],
  ['control', undefined, 'never'],
] as const)('%s, with %s earned: the confetti flies at %s', (variant, creditBackEarned, time) => {
  const { latest } = open({ variant, creditBackEarned, offersConfirmation: false });
  expect(latest().isRevealed).toBe(true);
  expect(timeUntil(() => latest().isConfettiVisible)).toBe(time);
  expect(latest().isConfirmationVisible).toBe(false);
});

test.each([
  ['control', true, 0],
  ['counter', false, 5200],
] as const)('%s celebrates only after the server has been shown', (variant, isRevealed, time) => {
  const { latest } = open({ variant, creditBackEarned: 2, offersConfirmation: true });
  expect(timeUntil(() => latest().isConfirmationVisible)).toBe(100);
  expect(timeUntil(() => latest().isConfettiVisible)).toBe('never');
  expect(latest().isRevealed).toBe(isRevealed);

  act(latest().confirm);
  expect(latest()).toMatchObject({ isRevealed: true, isConfirmationVisible: false });
  expect(timeUntil(() => latest().isConfettiVisible)).toBe(time);
});

test('a variant that comes with a late balance hides nothing again', () => {
  const success = { creditBackEarned: 2, offersConfirmation: true };
  const { latest, render } = open({ ...success, variant: 'control' });
  render({ ...success, variant: 'cashback' });
  expect(latest().isRevealed).toBe(true);

  act(latest().confirm);
  expect(timeUntil(() => latest().isConfettiVisible)).toBe(3200);
});
