import { afterEach, expect, test, vi } from 'vitest';
import { NavigationRef } from '@/core/navigation';
import { openRestaurantPage } from './openRestaurantPage';

afterEach(() => {
  NavigationRef.current = null;
});

const home = { routeNames: ['_Tabs', 'GroupDetail'], index: 1, routes: [{}, {}] };
const menu = { routeNames: ['Home', 'Settings'], routes: [{ state: home }, {}] };

test.each([
  ['over another restaurant, which stays below', 0, 'push'],
  ['over a page of the menu, which it leaves', 1, 'navigate'],
])('a restaurant opens %s', (_, index, way) => {
  const [push, navigate] = [vi.fn(), vi.fn()];
  const getRootState = () => ({ index: 0, routes: [{ name: 'App', state: { ...menu, index } }] });
  NavigationRef.current = { getRootState, navigate, dispatch: push } as never;
  openRestaurantPage({ groupId: 7 });
  expect([push.mock.calls.length, navigate.mock.calls.length]).toEqual(
    way === 'push' ? [1, 0] : [0, 1],
  );
});
