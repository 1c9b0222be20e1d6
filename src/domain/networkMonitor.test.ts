import { beforeEach, expect, test, vi } from 'vitest';
import type { NetworkState } from '@/platform/internet/network.types';
import { startHeartbeat } from './heartbeat';
import { followNetwork } from './networkMonitor';

vi.mock('./heartbeat', () => ({ startHeartbeat: vi.fn() }));

const state = (isInternetReachable: boolean | null): NetworkState => ({
  type: 'wifi',
  isConnected: true,
  isInternetReachable,
  details: null,
});

beforeEach(() => void vi.clearAllMocks());

test.each([
  ['is back', false, true, 1],
  ['answers for the first time', null, true, 0],
  ['still answers', true, true, 0],
  ['is gone', true, false, 0],
])('a backend that %s', (_, held, next, heartbeats) => {
  followNetwork(state(held), state(next));
  expect(startHeartbeat).toHaveBeenCalledTimes(heartbeats);
});
