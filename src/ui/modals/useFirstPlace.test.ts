/*
 * Checks when the hook sends a sheet up again: once if its upper edge is at 0 or not above the
 * lower end of its container, otherwise not at all.
 */
import type BottomSheet from '@gorhom/bottom-sheet';
import type { SharedValue } from 'react-native-reanimated';
import { expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { useFirstPlace } from './useFirstPlace';

vi.mock('react-native-reanimated', () => ({ useSharedValue: (value: object) => value }));

test.each([
  ['has told of no place', 0, 1],
  ['is still below the screen', 844, 1],
  ['has come up', 317, 0],
])('a sheet that %s', (_, top, times) => {
  vi.useFakeTimers();
  const snapToIndex = vi.fn();
  const sheet = { current: { snapToIndex } as unknown as BottomSheet };
  // Against this height, 844 lies below the container and 317 within it.
  const place = { index: 1, height: 740, top: { get: () => top } as SharedValue<number> };
  renderHook(() => useFirstPlace(sheet, place), undefined);
  // Well past the hook's delay of 500 ms.
  vi.advanceTimersByTime(1000);
  vi.useRealTimers();
  expect(snapToIndex.mock.calls).toEqual(Array(times).fill([1]));
});
