/*
 * Feeds single dot reports to useUserDot and counts what reaches the store's dispatch, with store
 * and navigation mocked.
 */
import { expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import type { Explore } from '../controller/useExploreController';
import { useUserDot } from './useUserDot';

/**
 * Vitest lifts vi.mock above the imports, so the mock its factory uses must be created in
 * vi.hoisted.
 */
const { dispatch } = vi.hoisted(() => ({ dispatch: vi.fn() }));
vi.mock('@/store/store', async (original) => ({
  ...(await original<object>()),
  useAppDispatch: () => dispatch,
}));
vi.mock('@/shell/useNavigation', () => ({ useNavigation: () => ({ isFocused: () => true }) }));

/**
 * From 40.7 to 41 degrees is about 21 miles, well over the 0.25 that counts as moved.
 */
const explore = {
  position: { latitude: 40.7, longitude: -74 },
  controller: { followsMember: () => false },
} as Explore;

test.each([
  ['a place far off becomes the member’s position', { latitude: 41, longitude: -74 }, 1],
  ['the place 0/0 of a map that may not locate them does not', { latitude: 0, longitude: 0 }, 0],
])('%s', (_, coordinate, times) => {
  dispatch.mockClear();
  renderHook(() => useUserDot(explore, () => true), undefined).latest()({ coordinate });
  expect(dispatch).toHaveBeenCalledTimes(times);
});
