import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/core/config';
import { queryClient } from '@/core/queryCache';
import { startHeartbeat, stopHeartbeat } from '@/domain/heartbeat';
import { reloadUser } from '@/domain/member/currentUser';
import { operationsOf } from '@/domain/settingsHooks';
import { findOrder } from '@/payment/history/activeOrdersQuery';
import { setupStore, store, syncStore } from '@/store/store';
import { updateUser } from '@/store/userSlice';
import type { Fault } from '../../backend/control';
import { createBackend } from '../../backend/server';

let backend: ReturnType<typeof createBackend>;

const fail = (fault: Fault) =>
  backend.request('/_control/faults', { method: 'POST', body: JSON.stringify(fault) });

/** A member who has been online: the store holds all that the start reads. */
beforeEach(async () => {
  backend = createBackend();
  config.BACKEND_ENDPOINT = 'http://localhost';
  vi.stubGlobal('fetch', backend.request);
  syncStore(setupStore({ user: { token: 'token-ana' } }));
  await reloadUser();
  await startHeartbeat({ forceStale: true });
  await vi.waitFor(() => expect(store.getState().cash.creditOptions).not.toEqual([]));
  return stopHeartbeat;
});

test('plans and credit on sale stay when they can’t be read', async () => {
  const { cash } = store.getState();
  await fail({ path: '/api/v5/subscription_levels', status: 500 });
  await fail({ path: '/api/v5/savora_cash/offers', status: 200, body: {} });
  await startHeartbeat({ forceStale: true });
  expect(store.getState().cash).toEqual(cash);
});

test('the restaurants stay until a reload has brought new ones', async () => {
  const { brands } = store.getState();
  const { reloadCacheAsync } = operationsOf(store.dispatch);
  await fail({ path: '/api/v6/app/locations', status: 500, times: 1 });
  await reloadCacheAsync();
  expect(store.getState().brands === brands).toBe(true);
  await reloadCacheAsync();
  expect(store.getState().brands.lastUpdatedAt).toBeGreaterThan(brands.lastUpdatedAt);
});

test('orders and tabs stay when they can’t be read', async () => {
  await findOrder('unknown');
  const known = queryClient.getQueryData(['order-list']);
  await fail({ path: '/api/v5/current_user/order_history', status: 500 });
  await expect(findOrder('unknown')).rejects.toThrow();
  expect(queryClient.getQueryData(['order-list'])).toBe(known);
});

test('a member keeps their token and their addresses when a reload doesn’t bring them', async () => {
  const { addresses } = store.getState().user;
  expect(addresses).not.toEqual([]);
  const user = { id: 1, first_name: 'Anna', location: { country: 'US' }, details: {} };
  await fail({ path: '/api/v5/current_user', status: 200, body: { user } });
  await fail({ path: '/api/v5/current_user/user_addresses', status: 500 });
  await reloadUser();
  expect(store.getState().user).toMatchObject({ firstName: 'Anna', token: 'token-ana', addresses });
});

test('a slow reload doesn’t undo what the member has saved meanwhile', async () => {
  store.dispatch(updateUser({ lastName: 'Outdated' }));
  const reload = reloadUser();
  store.dispatch(updateUser({ firstName: 'Anabel' }));
  await reload;
  expect(store.getState().user).toMatchObject({ firstName: 'Anabel', lastName: 'Morales' });
});
