import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import type { HouseAccount, Offer } from '@/store/records/wallet';
import { setupStore, store, syncStore } from '@/store/store';
import { buildV6Cache } from './catalog/buildV6Cache';
import {
  getAllLocations,
  getAvailableOffers,
  getBrandGroup,
  getLocations,
  getLocationsWithinRegion,
  getOffer,
  getTotalBalance,
  useGroupBalance,
} from './storeHooks';

/** What a screen gets of a hook. */
function see<T>(useValue: () => T): T {
  const seen: T[] = [];
  renderToStaticMarkup(
    <Provider store={store}>
      <Screen useValue={() => seen.push(useValue())} />
    </Provider>,
  );
  return seen[0] as T;
}

function Screen({ useValue }: { useValue: () => void }) {
  useValue();
  return null;
}

const account = (type: string, balance: number, ...groupIds: number[]): HouseAccount => ({
  ...{ id: balance, name: type, type, balance, groupIds },
  groups: [],
});

const offer = (id: number, name: string, more: Partial<Offer> = {}) =>
  ({ id, name, type: 'onboarding', claimId: id, amount: 5, groupId: 1, ...more }) as Offer;

const offers = [
  offer(1, 'Savora Cash Back'),
  offer(2, 'Bonus', { type: 'earned_bonus' }),
  offer(3, 'Next week', { validFrom: '2025-06-17T00:00:00Z' }),
  offer(4, 'Thai Night', { brandSlugs: ['thai'], amount: 2.5 }),
];

const appStore = store;

beforeEach(async () => {
  setClock('2025-06-10T12:00');
  const location = (id: number, slug: string, latitude: number) => ({
    ...{ id, name: slug, brand_slug: slug, group_id: id, loyalty: slug !== 'thai' },
    ...{ day_parts: {}, address: { latitude, longitude: -74 }, vm: slug === 'bar' ? 1 : 0 },
  });
  const brands = await buildV6Cache(
    {
      tags: [],
      groups: ['thai', 'club', 'bar'].map((slug, at) => ({
        ...{ id: at + 1, name: slug, group_slug: `${slug}-group`, brand_slugs: [slug] },
        loyalty: slug !== 'thai',
      })),
      brands: ['thai', 'club', 'bar'].map((slug, at) => ({
        ...{ id: at + 1, name: slug, slug, group_id: at + 1, location_ids: [at + 1] },
      })),
      locations: [location(1, 'thai', 40), location(2, 'club', 40.9), location(3, 'bar', 41.1)],
    },
    [],
  );
  const accounts = [account('thai-group', 15, 1), account('club-group', 5, 1, 2)];
  const wallet = {
    ...{ offers, accounts: Object.fromEntries(accounts.map((entry) => [entry.type, entry])) },
    ...{ lastUpdatedAt: 1, disabledOffers: {}, dismissedOffers: {} },
  };
  const cash = { balance: 8.1, creditOptions: [], subscriptionLevels: [] };
  syncStore(setupStore({ brands, wallet, cash }));
});

afterEach(() => {
  setClock();
  syncStore(appStore);
});

test('the total balance has the cash, the accounts and the offers that have started', () => {
  expect(see(() => getTotalBalance(false)).value).toBe(28.1);
  expect(see(() => getTotalBalance()).value).toBe(40.6);
});

test('the total balance has the accounts before the first catalog too', () => {
  const { wallet, cash } = store.getState();
  syncStore(setupStore({ wallet, cash }));
  expect(see(() => getTotalBalance(false)).value).toBe(28.1);
});

test.each<[string, Parameters<typeof useGroupBalance>, number]>([
  ['all accounts that are valid there', [1], 20],
  ['with the cash', [1, true], 28.1],
  ['with its offers', [1, true, 1], 30.6],
  ['a loyalty group takes no cash', [2, true], 5],
  ['no group', [undefined, true], 0],
])('a group’s balance: %s', (_, args, balance) => {
  expect(see(() => useGroupBalance(...args)).value).toBe(balance);
});

test('offers that have started, without the network’s own', () => {
  const ids = (...flags: boolean[]) => see(() => getAvailableOffers(...flags)).map(({ id }) => id);
  expect(ids()).toEqual([4]);
  expect(ids(false, false)).toEqual([3, 4]);
  expect(ids(false, true, false)).toEqual([1, 2, 4]);
  expect(ids(true, true, false)).toEqual([4]);
  expect(see(() => getOffer('3'))?.name).toBe('Next week');
});

test.each([
  ['its id', 2, 'club'],
  ['its id as text', '2', 'club'],
  ['a brand', 'club', 'club'],
  ['its own slug', 'club-group', 'club'],
  ['a word that nothing is called by', 'gone', undefined],
])('a group is found by %s', (_, key, name) => {
  expect(see(() => getBrandGroup(key))?.name).toBe(name);
});

test('members of loyalty groups see only their own ones', () => {
  const ids = (options?: Parameters<typeof getAllLocations>[0]) =>
    see(() => getAllLocations(options)).map(({ id }) => id);
  expect(ids()).toEqual([1, 2, 3]);
  expect(ids({ filterLoyalty: true })).toEqual([1, 2]);
  expect(ids({ appliedMask: ['hideMap'] })).toEqual([1, 2]);

  syncStore(setupStore({ brands: store.getState().brands }));
  expect(ids({ filterLoyalty: true })).toEqual([1, 2, 3]);
});

test('locations by id, and those around a box', () => {
  const found = see(() => getLocations([3, 9, 2, 1], { appliedMask: ['hideMap'] }));
  expect(found.map(({ id }) => id)).toEqual([2, 1]);
  const box = {
    topLeft: { latitude: 40.5, longitude: -74 },
    bottomRight: { latitude: 40.4, longitude: -74 },
  };
  expect(see(() => getLocationsWithinRegion(box)).map(({ id }) => id)).toEqual([1, 2]);
});
