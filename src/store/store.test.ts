import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import { resetBrandCache, setCache, setCreditOptions } from './brandsSlice';
import { setGeoPosition, setInferredPosition } from './geolocationSlice';
import type { CreditOption } from './records/cash';
import type { PaymentMethod } from './records/user';
import type { Offer } from './records/wallet';
import { resetSettings, setCountry, setEndpoint, setTermsVersion, setTheme } from './settingsSlice';
import { setupStore } from './store';
import {
  resetUser,
  updateDefaultPaymentMethod,
  updatePaymentMethods,
  updateUser,
} from './userSlice';
import { dismissOffer, patchOffer } from './walletSlice';

beforeEach(() => setClock(5000));
afterEach(() => setClock());

const method = (id: number, isDefault = false) =>
  ({ id, isDefault, type: id === -1 ? 'Native' : 'CreditCard' }) as PaymentMethod;

test.each([
  ['the default card is still there', [method(1), method(2, true)], [1, 2, 3], [1, 2, 3], 2],
  [
    'the default is gone, the phone’s wallet takes its place',
    [method(-1), method(9, true)],
    [1, 2],
    [-1, 1, 2],
    -1,
  ],
  ['the default is gone, the first card takes its place', [method(9, true)], [1, 2], [1, 2], 1],
  ['no cards any more', [method(9, true)], [], [], undefined],
  ['the first cards of a member', undefined, [1, 2], [1, 2], 1],
])('saved cards: %s', (_, stored, sent, ids, defaultId) => {
  const store = setupStore({ user: { paymentMethods: stored } });
  store.dispatch(updatePaymentMethods(sent.map((id) => method(id))));
  const methods = store.getState().user.paymentMethods ?? [];
  expect(methods.map(({ id }) => id)).toEqual(ids);
  expect(methods.filter(({ isDefault }) => isDefault).map(({ id }) => id)).toEqual(
    defaultId === undefined ? [] : [defaultId],
  );
});

test('card actions without a member change nothing', () => {
  const store = setupStore();
  store.dispatch(updateDefaultPaymentMethod(1));
  expect(store.getState().user).toEqual({});
});

test('a device fix is kept until there is a better answer', () => {
  const store = setupStore();
  const fix = { latitude: 40, longitude: -74, highAccuracy: true };
  const inferred = { latitude: 41, longitude: -73, highAccuracy: false };
  const untouched = store.getState().geolocation;
  store.dispatch(setGeoPosition(undefined));
  expect(store.getState().geolocation).toBe(untouched);

  store.dispatch(setGeoPosition(fix));
  store.dispatch(setInferredPosition(inferred));
  expect(store.getState().geolocation.position).toEqual(fix);
  store.dispatch(setGeoPosition(undefined));
  expect(store.getState().geolocation.position).toEqual(inferred);
});

test('credit options change the catalog only when they differ', () => {
  const store = setupStore();
  const option = { id: 1, payAmount: 50 } as CreditOption;
  const catalog = store.getState().brands;
  store.dispatch(setCache({ ...catalog, groups: { 7: { creditOptions: [option] } as never } }));
  const stored = store.getState().brands;
  store.dispatch(setCreditOptions({ id: 7, options: [{ ...option }] }));
  store.dispatch(setCreditOptions({ id: 8, options: [] }));
  expect(store.getState().brands).toBe(stored);
  store.dispatch(setCreditOptions({ id: 7, options: [] }));
  expect(store.getState().brands.groups[7]?.creditOptions).toEqual([]);
  store.dispatch(resetBrandCache());
  expect(store.getState().brands).toBe(catalog);
});

test('a reset of the settings keeps what belongs to the device', () => {
  const store = setupStore();
  for (const action of [setTheme('dark'), setTermsVersion(2), setEndpoint('x'), setCountry('NZL')])
    store.dispatch(action);
  store.dispatch(resetSettings());
  const { theme, termsVersion, endpoint, country } = store.getState().settings;
  expect({ theme, termsVersion, endpoint, country }).toEqual({
    theme: 'dark',
    termsVersion: 2,
    endpoint: undefined,
    country: 'US',
  });
});

test('an offer is remembered as dismissed, and a claimed one joins the wallet', () => {
  const store = setupStore();
  store.dispatch(dismissOffer({ id: 3 } as Offer));
  store.dispatch(patchOffer({ id: 4, status: 'active' }));
  store.dispatch(patchOffer({ id: 4, amount: 5 }));
  const { dismissedOffers, offers } = store.getState().wallet;
  expect(dismissedOffers).toEqual({ 3: 1 });
  expect(offers).toEqual([{ id: 4, status: 'active', amount: 5 }]);
});

/** A phone that can be full, and on which the app can be started again and again. */
function phone() {
  const kept = new Map<string, string>();
  let isFull = false;
  const large = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem(key: string, value: string) {
      if (isFull) throw new Error('No space left on device');
      kept.set(key, value);
    },
    removeItem: (key: string) => kept.delete(key),
    key: (index: number) => [...kept.keys()][index],
    get length() {
      return kept.size;
    },
  });
  vi.doMock('@/platform/storage/largeStore', () => ({
    largeStore: {
      getItem: async (key: string) => large.get(key),
      setItem: async (key: string, value: string) => large.set(key, value),
      getAllKeys: async () => [...large.keys()],
    },
  }));
  const start = async () => {
    vi.resetModules();
    const { reduxMMKV } = await import('./persistence/reduxStorage');
    const { persistor, store } = await import('./store');
    const { startSession } = await import('@/core/session');
    await persistor.restored;
    return { reduxMMKV, store, startSession };
  };
  const fill = () => {
    isFull = true;
  };
  return { start, fill, large };
}

test('a restart brings every slice back; one that can’t be read starts anew', async () => {
  const { start, large } = phone();
  const { reduxMMKV } = await start();
  reduxMMKV.set('persist:reducer:cash', '{"balance":');
  reduxMMKV.set('persist:reducer:brands', 'an older layout');
  reduxMMKV.set('persist:reducer:settings', '{"theme":"dark"}');
  reduxMMKV.set('persist:reducer:user', '{"token":"secret"}');

  const { store } = await start();
  expect(store.getState().user).toMatchObject({ token: 'secret' });
  expect(reduxMMKV.getAllKeys()).not.toContain('persist:reducer:user');
  expect(reduxMMKV.getString('persist:reducer:brands')).toBeUndefined();
  expect(store.getState().cash.balance).toBe(0);
  expect(store.getState().settings).toMatchObject({ theme: 'dark', country: 'US' });

  const tags = { 1: { id: 1, name: 'Pizza', slug: 'pizza' } };
  const catalog = { ...store.getState().brands, tags, lastUpdatedAt: 9 };
  store.dispatch(updateUser({ email: 'ann@mail.example' }));
  store.dispatch(setCache(catalog));
  await vi.waitFor(() => expect(large.has('persist:reducer:brandCache')).toBe(true));

  const restarted = await start();
  expect(restarted.store.getState().user).toMatchObject({
    token: 'secret',
    email: 'ann@mail.example',
  });
  expect(restarted.store.getState().brands).toEqual(catalog);
});

test('a full phone keeps the member’s former record, and forgets a member who leaves', async () => {
  const { start, fill } = phone();
  const { store } = await start();
  store.dispatch(updateUser({ token: 'secret', email: 'ann@mail.example' }));
  fill();
  store.dispatch(updateUser({ email: 'ann@new.example' }));
  const restarted = await start();
  expect(restarted.store.getState().user).toMatchObject({
    token: 'secret',
    email: 'ann@mail.example',
  });

  restarted.startSession();
  restarted.store.dispatch(resetUser());
  expect((await start()).store.getState().user).toEqual({});
});
