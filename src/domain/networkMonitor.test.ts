import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { REGION_BLOCKING_KEY } from '@/core/regionBlocking';
import { network } from '@/platform/internet/network';
import type { NetworkState } from '@/platform/internet/network.types';
import { startHeartbeat } from './heartbeat';
import { followNetwork } from './networkMonitor';

vi.mock('./heartbeat', () => ({ startHeartbeat: vi.fn() }));

const state = (isInternetReachable: boolean | null, isConnected = true): NetworkState => ({
  type: 'wifi',
  isConnected,
  isInternetReachable,
  details: null,
});
const isBlocked = () => defaultMMKVInstance.getBoolean(REGION_BLOCKING_KEY);

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  defaultMMKVInstance.clearAll();
});
afterEach(() => {
  network.probes = true;
  vi.useRealTimers();
});

test.each([
  ['is back', false, true, 1],
  ['answers for the first time', null, true, 0],
  ['still answers', true, true, 0],
  ['is gone', true, false, 0],
])('a backend that %s', (_, held, next, heartbeats) => {
  followNetwork(state(held), state(next));
  expect(startHeartbeat).toHaveBeenCalledTimes(heartbeats);
});

test('a phone that judges by itself asks about the region until the backend serves it', async () => {
  network.probes = false;
  const answers = [403, 204, 204];
  const ask = vi.fn(async () => new Response(null, { status: answers.shift() }));
  vi.stubGlobal('fetch', ask.mockRejectedValueOnce(new Error('no route yet')));

  followNetwork(state(null, false), state(false, false));
  expect(ask).not.toHaveBeenCalled();
  followNetwork(state(false, false), state(true));
  await vi.advanceTimersByTimeAsync(0);
  expect(isBlocked()).toBeUndefined();
  await vi.advanceTimersByTimeAsync(5000);
  expect(isBlocked()).toBe(true);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(isBlocked()).toBe(false);
  expect(ask).toHaveBeenCalledTimes(3);
});
