/*
 * Runs the selectors against a real store that is filled with a small catalog, a wallet, visits
 * and positions. Each test opens its catalog first, dispatches changes and then selects from the
 * state as it is at that moment. Besides the values, many tests compare object identity with toBe,
 * since a selector that makes new objects without need would cause needless drawing. The clock and
 * the target are set before each test, as offers depend on both.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { setCache } from '@/store/brandsSlice';
import { setCashBalance } from '@/store/cashSlice';
import { setGeoPosition, setInferredPosition } from '@/store/geolocationSlice';
import type { CatalogCache } from '@/store/records/catalog';
import type { HouseAccount, Offer } from '@/store/records/wallet';
import { setupStore, store, syncStore } from '@/store/store';
import { Target, type TargetName } from '@/store/target';
import { type updateStats, updateUser } from '@/store/userSlice';
import { setBrandVisits } from '@/store/visitsSlice';
import { setWalletCache } from '@/store/walletSlice';
import { buildV6Cache } from './catalog/buildV6Cache';
import type {
  BrandRecord,
  CatalogReply,
  GroupRecord,
  LocationRecord,
} from './catalog/catalogRecords';
import {
  lowPrecisionGpsSelector,
  selectAllBrands,
  selectAllGroups,
  selectAllLocations,
  selectBrand,
  selectBrandGroup,
  selectExploreBrands,
  selectGroup,
  selectLocation,
  selectLocationsSpatialIndex,
} from './selectors';
import { selectFirstVisitOffers, selectOffers, selectValidOffers } from './wallet/offerSelectors';
import { canClaimOfferSelector, selectWalletGroups } from './wallet/walletSelectors';

/**
 * Held from before the first swap, so that afterEach can put it back.
 */
const appStore = store;
/**
 * A function, because a state that was read before a dispatch doesn't show the change.
 */
const state = () => store.getState();

// Noon on 10 June 2025 is the time that the offers' dates below are measured against.
beforeEach(() => {
  Target.current = 'savora';
  setClock('2025-06-10T12:00');
  syncStore(setupStore());
});

afterEach(() => {
  setClock();
  syncStore(appStore);
});

/**
 * What a test lays over the defaults, separately for each of the three records.
 */
type Details = {
  group?: Partial<GroupRecord>;
  brand?: Partial<BrandRecord>;
  location?: Partial<LocationRecord>;
};

/** A group with one brand and one location, all of one name and id. */
const restaurant = (id: number, name: string, { group, brand, location }: Details = {}) => ({
  groups: { id, name, group_slug: `${name}-group`, brand_slugs: [name], ...group },
  brands: { id, name, slug: name, group_id: id, location_ids: [id], ...brand },
  locations: { id, name, brand_slug: name, group_id: id, day_parts: {}, address: {}, ...location },
});

/**
 * Has to be awaited before anything is selected, as the catalog is built asynchronously and only
 * then put in the store.
 */
async function openCatalog(
  restaurants: ReturnType<typeof restaurant>[],
  tags: CatalogReply['tags'] = [],
): Promise<CatalogCache> {
  const catalog = await buildV6Cache(
    {
      tags,
      groups: restaurants.map(({ groups }) => groups),
      brands: restaurants.map(({ brands }) => brands),
      locations: restaurants.map(({ locations }) => locations),
    },
    [],
  );
  store.dispatch(setCache(catalog));
  return catalog;
}

/**
 * By default an onboarding offer of 5 whose empty brandSlugs tie it to no brand in particular.
 */
const offer = (id: number, more: Partial<Offer> = {}) =>
  ({ id, name: `Offer ${id}`, type: 'onboarding', amount: 5, brandSlugs: [], ...more }) as Offer;

/** The accounts are given by the name of the restaurant that they are for. */
function setWallet(balances: Record<string, [id: number, balance: number]>, offers: Offer[] = []) {
  const accounts = Object.entries(balances).map(([name, [id, balance]]) => {
    // Has to equal the default group_slug of restaurant. With { thai: [1, 20] } the account is
    // "thai-group", holds 20 and is for group 1.
    const type = `${name}-group`;
    return [type, { id, name, type, balance, groupIds: [id], groups: [] } satisfies HouseAccount];
  });
  store.dispatch(setWalletCache({ accounts: Object.fromEntries(accounts), offers }));
}

const names = (records: { name: string }[]) => records.map(({ name }) => name);

test('a location is found by its names, its city and its tags', async () => {
  const tags = ['Bar', 'Pizza'].map((name, index) => ({
    id: index + 1,
    name,
    slug: name,
    color: index ? 'ffffff' : null,
  }));
  const { groups, brands, locations } = restaurant(1, 'joe', {
    group: { name: 'Joe’s Group' },
    brand: { name: 'Joe’s' },
    location: {
      name: 'Main St',
      address: { street: '1 Main St', city: 'Austin', state_code: 'TX' },
      tags: [{ id: 1, feat: true }, { id: 2 }, { id: 9 }],
      delivery: true,
    },
  });
  await openCatalog([{ groups, brands, locations }], tags);
  const location = selectLocation(state(), '1');
  // The key joins the names of location, brand and group, the city and the tags in lower case. Tag
  // 9 isn't in the catalog and drops out, and Pizza precedes Bar although Bar is given first.
  expect(location).toMatchObject({
    searchKey: 'main stjoe’sjoe’s groupaustinpizza-bar',
    address: '1 Main St, Austin, TX',
    pickupSupported: true,
    tags: [
      { name: 'Pizza', featured: false },
      { name: 'Bar', featured: true },
    ],
  });
  // The links lead back: the brand lists this location, and the group lists this brand.
  expect(location?.getBrand()?.locations).toEqual([location]);
  expect(location?.getGroup()?.brands).toEqual([location?.getBrand()]);
});

test('what no longer sells is shown to those who have a balance there', async () => {
  const closed = { group: { sold_out: true }, brand: { sold_out: true } };
  await openCatalog([
    restaurant(1, 'open'),
    restaurant(2, 'used', closed),
    restaurant(3, 'spent', closed),
    restaurant(4, 'closed', closed),
    restaurant(5, 'lost', { location: { brand_slug: 'gone' } }),
  ]);
  setWallet({ used: [2, 20], spent: [3, 0] });
  // A balance of 20 keeps "used", while an account with 0 doesn't keep "spent". The location of
  // "lost" names a brand that doesn't exist and is left out.
  expect(names(selectAllLocations(state()))).toEqual(['open', 'used']);
  expect(names(selectAllBrands(state())).sort()).toEqual(['lost', 'open', 'used']);
  // Exploring leaves out "used" in spite of its balance. The names are sorted, so the order of the
  // brands isn't tested.
  expect(names(selectExploreBrands(state())).sort()).toEqual(['lost', 'open']);
});

test('a changed balance renews the groups that it is for and nothing else', async () => {
  await openCatalog([restaurant(1, 'thai'), restaurant(2, 'pizza', { group: { loyalty: true } })]);
  // Gives new but equal objects at each call, so the second wallet differs from the first in its
  // balance alone.
  const offers = () => [offer(1, { expiresAt: new Date('2030-01-01') })];
  setWallet({ thai: [1, 20] }, offers());
  const lists = [
    selectAllLocations,
    selectLocationsSpatialIndex,
    selectAllBrands,
    selectOffers,
    selectValidOffers,
  ];
  const before = lists.map((select) => select(state()));
  const [, pizza] = selectAllGroups(state());
  setWallet({ thai: [1, 30.2] }, offers());
  // The very same object, as its group has no part in the changed account.
  expect(selectAllGroups(state())[1]).toBe(pizza);

  store.dispatch(setCashBalance(8.1));
  const [thai, loyal] = selectAllGroups(state());
  // Cash is added to the balance of an ordinary group, 30.2 + 8.1 = 38.3, but not to that of a
  // loyalty group, which stays at 0.
  expect([thai?.balance, thai?.conditionalBalance.value]).toEqual([30.2, 38.3]);
  expect(loyal?.conditionalBalance.value).toBe(0);
  // List, id and slug must all lead to one object.
  expect(thai).toBe(selectGroup(state(), 1));
  expect(thai).toBe(selectBrandGroup(state(), 'thai-group'));
  // Plain objects inherit a property of this name, which a bare lookup by slug would take for a
  // brand.
  expect(selectBrand(state(), 'constructor')).toBeUndefined();
  lists.forEach((select, index) => {
    // The balance went from 20 to 30.2 and cash came in, yet none of these lists may be made anew.
    expect(select(state())).toBe(before[index]);
  });
});

test('a visit renews the brand and its locations only', async () => {
  await openCatalog([restaurant(1, 'thai'), restaurant(2, 'pizza')]);
  const [thai, pizza] = selectAllLocations(state());
  const index = selectLocationsSpatialIndex(state());
  store.dispatch(setBrandVisits({ thai: { brand: 'thai', visits: 2 } }));
  // The index outlives the visit even though the location of "thai" is a new object afterwards.
  expect(selectLocationsSpatialIndex(state())).toBe(index);
  expect(selectAllLocations(state())[0]).not.toBe(thai);
  expect(selectAllLocations(state())[1]).toBe(pizza);
  expect(selectBrand(state(), 'thai')).toMatchObject({ hasVisited: true, brandVisitCount: 2 });
});

/**
 * Ten off from a spend of 50, which makes a brand eligible unless something else rules it out.
 */
const discount = { first_visit_offer: { amount: 10, min_spend: 50 } };

test.each<[string, Details, boolean]>([
  ['a new brand', { brand: discount }, true],
  ['a brand without a discount', {}, false],
  ['a brand that no longer sells', { brand: { ...discount, sold_out: true } }, false],
  ['a loyalty brand', { brand: { ...discount, loyalty: true } }, false],
])('first-visit offers: %s', async (_, details, hasOffer) => {
  await openCatalog([restaurant(1, 'thai', details)]);
  expect(selectBrand(state(), 'thai')?.firstVisitOfferAvailable).toBe(hasOffer);
  // The flag on the brand and the list of offers have to agree.
  expect(selectFirstVisitOffers(state())).toHaveLength(hasOffer ? 1 : 0);
});

test.each<[string, () => void]>([
  [
    'the member was there',
    () => store.dispatch(setBrandVisits({ thai: { brand: 'thai', visits: 1 } })),
  ],
  [
    'another offer names the brand, though it has ended',
    () => setWallet({}, [offer(1, { brandSlugs: ['thai'], expiresAt: new Date('2020-01-01') })]),
  ],
])('no first-visit offer when %s', async (_, change) => {
  await openCatalog([restaurant(1, 'thai', { brand: discount })]);
  // Shows that the offer was there, so that its absence below is due to the change.
  expect(selectOffers(state())).toHaveLength(1);
  change();
  // In the second case this also means that the ended offer itself isn't listed.
  expect(selectOffers(state())).toEqual([]);
});

test.each<TargetName>(['tolvo', 'vyn'])('%s has no first-visit offers', async (target) => {
  // Replaces the target that beforeEach has set, which the next test gets back.
  Target.current = target;
  await openCatalog([restaurant(1, 'thai', { brand: discount })]);
  expect(selectOffers(state())).toEqual([]);
});

test('time alone begins an offer, and ends it with its day', () => {
  setWallet({}, [
    offer(1, { expiresAt: new Date('2025-06-10T09:00') }),
    offer(2, { validFrom: '2025-06-10T18:00' }),
  ]);
  const idsAt = (time: string) => {
    setClock(time);
    // Any change in the store makes the app look again.
    store.dispatch(updateUser({}));
    return selectValidOffers(state()).map(({ id }) => id);
  };
  // Offer 1 ran out at 09:00 but still counts at noon, as it lasts through its day. By 08:00 the
  // next morning it is gone, while offer 2, begun at 18:00, remains.
  expect(idsAt('2025-06-10T12:00')).toEqual([1]);
  expect(idsAt('2025-06-10T18:01')).toEqual([1, 2]);
  expect(idsAt('2025-06-11T08:00')).toEqual([2]);
});

test('a group counts the offers for its brands, and those for all where cash is taken', async () => {
  const { groups, brands, locations } = restaurant(1, 'thai', { brand: discount });
  await openCatalog([
    { groups, brands, locations },
    restaurant(2, 'loyal', { group: { loyalty: true } }),
  ]);
  store.dispatch(setCashBalance(100));
  setWallet({ thai: [1, 20] }, [
    offer(1, { type: 'earned_bonus', amount: 1.1 }),
    offer(2, { brandSlugs: ['loyal'], amount: 3 }),
    offer(3, { brandSlugs: undefined, amount: 7 }),
    offer(4, { amount: 2.2, minimumSpend: 30 }),
    offer(5, { amount: 4, validFrom: '2025-06-11T00:00:00Z' }),
  ]);
  const thai = selectGroup(state(), 1);
  const loyal = selectGroup(state(), 2);
  // The first-visit offer has the id -1 and leads the list. Offer 2 is for another brand, offer 3
  // has no list of brands at all, and offer 5 begins a day later. The empty list of offers 1 and 4
  // stands for all brands, but doesn't reach the loyalty group.
  expect(thai?.offers.map(({ id }) => id)).toEqual([-1, 1, 4]);
  // 10 for the first visit, 1.1 and 2.2.
  expect(thai?.offersAmount.value).toBe(13.3);
  expect(loyal?.offers.map(({ id }) => id)).toEqual([2]);
  // A spend of 40 reaches the minimum of 30 for offer 4 but not the 50 of the first visit. The
  // earned bonus is left out here, and comes only with the second argument of getOffer, as below.
  expect(thai?.getOffers(40).map(({ id }) => id)).toEqual([4]);
  expect(thai?.getOffer(20)).toBeNull();
  expect(thai?.getOffer(20, true)?.id).toBe(1);

  // An earned bonus among the first offers takes a place without counting.
  const balances = [
    thai?.getConditionalBalance(0),
    thai?.getConditionalBalance(2),
    thai?.getConditionalBalance(2, false, true),
  ];
  // Balance and cash give 20 + 100 = 120. Two offers add just the 10 of the first visit, hence
  // 130. The last call leaves out the cash and counts the bonus: 20 + 10 + 1.1 = 31.1.
  expect(balances.map((balance) => balance?.value)).toEqual([120, 130, 31.1]);
});

test('the wallet’s groups: the fullest first, then by name', async () => {
  // Ids follow the position, from 1 on, and the wallet below has to use the same ones: b is 1, A
  // is 2.
  await openCatalog(['b', 'A', 'c', 'a', 'Z', 'other'].map((name, at) => restaurant(at + 1, name)));
  const offers = [offer(1, { brandSlugs: ['Z', 'gone'] })];
  setWallet({ b: [1, 20], A: [2, 20], c: [3, 50], a: [4, 0] }, offers);
  // "Z" is in through its offer alone and "a" through an empty account. "other" has neither, and
  // the slug "gone" belongs to no brand and is passed over.
  expect(names(selectWalletGroups(state()))).toEqual(['c', 'A', 'b', 'Z', 'a']);
});

test('the best bonus of a group is on its label from ten dollars on', async () => {
  // Makes one option for each bonus: 9.5 becomes pay 50, get 59.5.
  const options = (...bonuses: number[]) =>
    ({
      group: {
        gcos: bonuses.map((bonus_amount, gco_id) => ({
          gco_id,
          pay_amount: 50,
          get_amount: 50 + bonus_amount,
          bonus_amount,
          display: true,
        })),
      },
    }) as Details;
  await openCatalog([
    restaurant(1, 'small', options(5, 9.5)),
    restaurant(2, 'large', options(10, 1250)),
    restaurant(3, 'none'),
  ]);
  const labels = selectAllGroups(state()).map(({ bonusLabel }) => bonusLabel);
  // 9.5 is the best of "small" and falls short of ten. "large" shows the higher of its two, with a
  // thousands separator.
  expect(labels).toEqual([undefined, '$1,250', undefined]);
});

test('only who has nothing yet can claim an offer', async () => {
  await openCatalog([restaurant(1, 'thai', { brand: discount })]);
  const stats = { billsPaidCount: 0 } as Parameters<typeof updateStats>[0];
  // While the member's stats aren't there, the answer is no, even though an offer exists.
  expect(canClaimOfferSelector(state())).toBe(false);
  store.dispatch(updateUser({ stats }));
  expect(canClaimOfferSelector(state())).toBe(true);
  // A balance of 1 is enough to end the claim.
  setWallet({ thai: [1, 1] });
  expect(canClaimOfferSelector(state())).toBe(false);
});

test('the server’s guess of the position is no low-precision position', () => {
  const position = { latitude: 40.712776, longitude: -74.005974 };
  store.dispatch(setInferredPosition({ ...position, highAccuracy: false }));
  // A position is in the store by now, but an inferred one has to be ignored.
  expect(lowPrecisionGpsSelector(state())).toBeNull();
  store.dispatch(setGeoPosition({ ...position, highAccuracy: true }));
  // The device's position counts, rounded to two decimals: 40.712776 becomes 40.71 and -74.005974
  // becomes -74.01.
  expect(lowPrecisionGpsSelector(state())).toEqual({ latitude: 40.71, longitude: -74.01 });
});
