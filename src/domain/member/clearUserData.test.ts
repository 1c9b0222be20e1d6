import { expect, test, vi } from 'vitest';
import { defaultMMKVInstance, permanentMMKVInstance } from '@/core/keyValueStores';
import { REGION_BLOCKING_KEY } from '@/core/regionBlocking';
import { memberWipe, sessionGuard } from '@/core/session';
import { legacyStorage } from '@/platform/storage/legacyStorage';
import { setCashBalance } from '@/store/cashSlice';
import { setFeaturesCache } from '@/store/featuresSlice';
import type { User } from '@/store/records/user';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import { clearUserData } from './clearUserData';

const flag = { slug: 'enable_offers', name: 'Offers', active: true };

test.each([
  ['there is no store of an early version', async () => []],
  ['the store of an early version is broken', () => Promise.reject(new Error('broken'))],
])('nothing of the member is left when %s', async (_, getAllKeys) => {
  vi.spyOn(legacyStorage, 'getAllKeys').mockImplementation(getAllKeys);
  const forget = vi.fn();
  memberWipe.on(forget);
  store.dispatch(setUser({ id: 1, token: 'secret', country: 'US' } as User));
  store.dispatch(setCashBalance(20));
  store.dispatch(setFeaturesCache([flag]));
  defaultMMKVInstance.set('AUTH_TOKEN_CACHE', 'secret');
  defaultMMKVInstance.set(REGION_BLOCKING_KEY, true);
  permanentMMKVInstance.set('seen', true);
  const isStillOn = sessionGuard();

  const wipe = clearUserData();
  expect(store.getState().user).toEqual({});
  expect(store.getState().cash.balance).toBe(0);
  expect(forget).toHaveBeenCalledOnce();
  expect(isStillOn()).toBe(false);

  await wipe;
  expect(defaultMMKVInstance.getAllKeys()).toEqual([REGION_BLOCKING_KEY]);
  expect(defaultMMKVInstance.getBoolean(REGION_BLOCKING_KEY)).toBe(false);
  expect(permanentMMKVInstance.getBoolean('seen')).toBe(true);
  expect(store.getState().features.flags).toEqual([flag]);
});
