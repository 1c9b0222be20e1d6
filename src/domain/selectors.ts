import { useSelector as useStoreSelector } from 'react-redux';
import { money, sum } from '@/core/money';
import type { RawBrand, RawBrandGroup, RawLocation, Tag } from '@/store/records/catalog';
import type { HouseAccount } from '@/store/records/wallet';
import type { SettingsState } from '@/store/settingsSlice';
import { type RootState, store } from '@/store/store';
import type { VisitsState } from '@/store/visitsSlice';
import { cachedSelector, listKeeper, once, oncePerRecord } from './cachedSelector';
import { isUniversal, noCash, processGroup, withMoney } from './catalog/processGroup';
import { tagsOf } from './catalog/tags';
import { toBrand } from './catalog/toBrand';
import { toLocation } from './catalog/toLocation';
import type { Brand, BrandGroup, Location } from './entities';
import { GeoSpatialIndex } from './position/GeoSpatialIndex';
import { getRuler } from './position/ruler';
import { selectFirstVisitBrands, selectOfferFinder } from './wallet/offerSelectors';

export const useSelector = useStoreSelector.withTypes<RootState>();

/** Reads the store once, outside of drawing too. */
export const useInlineSelector = <T>(selector: (state: RootState) => T) =>
  selector(store.getState());

type Index<T> = Record<string, T>;
type Id = number | string;

const noTags: Index<Tag> = {};

export const userSelector = ({ user }: RootState) => user;
export const selectWallet = ({ wallet }: RootState) => wallet;
export const selectAllAccounts = ({ wallet }: RootState) => wallet.accounts;
export const selectCashBalance = ({ cash }: RootState) => cash.balance;
export const selectTags = ({ brands }: RootState) => brands.tags ?? noTags;
export const selectGroups = ({ brands }: RootState) => brands.groups;
export const selectBrands = ({ brands }: RootState) => brands.brands;
export const selectLocations = ({ brands }: RootState) => brands.locations;
export const selectPosHelps = ({ brands }: RootState) => brands.posHelps;
export const selectVisitedBrands = ({ visits }: RootState) => visits.brands;
export const selectGeoLocation = ({ geolocation }: RootState) => geolocation;

/** The position that all distances are measured from. */
export const selectPosition = ({ geolocation: { position, inferredPosition } }: RootState) =>
  position ?? inferredPosition;

export const selectAllTags = cachedSelector([selectTags], (tags) => Object.values(tags));

export const selectWalletAccounts = cachedSelector([selectAllAccounts], (accounts) =>
  Object.values(accounts),
);

export const selectSettings = cachedSelector(
  [({ settings }) => settings],
  (settings): SettingsState => ({ ...settings, distanceUnit: 'miles' }),
);

export const selectProximityRuler = cachedSelector([selectGeoLocation], ({ position }) =>
  position?.latitude ? getRuler(position.latitude, 'miles') : undefined,
);

/** The position to about a kilometer, for those who needn't know more. */
export const lowPrecisionGpsSelector = cachedSelector([selectGeoLocation], ({ position }) =>
  position?.highAccuracy
    ? {
        latitude: Number(position.latitude.toFixed(2)),
        longitude: Number(position.longitude.toFixed(2)),
      }
    : null,
);

// Groups where the member has an account: few among thousands

const balanceOf = (types: string[], accounts: Index<HouseAccount>): number =>
  sum(types.map((type) => accounts[type]?.balance ?? 0)).value;

const selectHeldBalances = cachedSelector([selectGroups, selectAllAccounts], (groups, accounts) => {
  const balances = new Map<RawBrandGroup, number>();
  for (const group of Object.values(groups))
    if (group.accountTypes.some((type) => accounts[type]))
      balances.set(group, balanceOf(group.accountTypes, accounts));
  return balances;
});

const selectGroupsWhere = (test: (balance: number) => boolean) =>
  cachedSelector([selectHeldBalances], (balances) =>
    [...balances].flatMap(([group, balance]) => (test(balance) ? [group] : [])),
  );

export const selectFundedGroups = selectGroupsWhere((balance) => balance > 0);
const selectUnsettledGroups = selectGroupsWhere((balance) => balance !== 0);

// Locations

const tagsOfBrand = oncePerRecord((brand: RawBrand, tags: Index<Tag>) =>
  tagsOf(brand.tagIds, tags),
);

const enrichLocation = oncePerRecord(
  (raw: RawLocation, brand: RawBrand, brandVisitCount: number, tags: Index<Tag>) =>
    toLocation(raw, {
      brandVisitCount,
      tags: tagsOf(raw.tagIds, tags),
      brandTags: tagsOfBrand(brand, tags),
      getBrand: () => selectBrand(store.getState(), raw.brandSlug),
      getGroup: () => selectGroup(store.getState(), raw.groupId),
    }),
);

export function processLocation(
  raw: RawLocation | undefined,
  brand: RawBrand | undefined,
  visits: VisitsState['brands'],
  tags: Index<Tag>,
): Location | undefined {
  if (!raw || !brand) return undefined;
  try {
    return enrichLocation(raw, brand, visits[brand.slug]?.visits ?? 0, tags);
  } catch {
    // A broken record costs its own place in the lists, not the others theirs.
    return undefined;
  }
}

/** Finds locations by their ids. */
export const selectLocationFinder = cachedSelector(
  [selectLocations, selectBrands, selectVisitedBrands, selectTags],
  (locations, brands, visits, tags) => (id: Id) => {
    const raw = locations[id];
    return processLocation(raw, raw && brands[raw.brandSlug], visits, tags);
  },
);

export const selectLocation = (state: RootState, id: Id) => selectLocationFinder(state)(id);

/** Every location that is shown anywhere: where a group sells, or the member has a balance. */
export const selectAllLocations = cachedSelector(
  [selectLocations, selectGroups, selectFundedGroups, selectLocationFinder],
  (locations, groups, fundedGroups, findLocation) => {
    const shown: Location[] = [];
    for (const { id, groupId } of Object.values(locations)) {
      const group = groups[groupId];
      if (!group || !(group.isSelling || fundedGroups.includes(group))) continue;
      const location = findLocation(id);
      if (location) shown.push(location);
    }
    return shown;
  },
);

/** Every payment counts a visit, which renews the list of locations and moves none of them. */
const selectAddresses = cachedSelector([selectAllLocations], (locations) =>
  locations.map(({ location }) => location),
);

export const selectLocationsSpatialIndex = cachedSelector(
  [selectAddresses],
  (addresses) => new GeoSpatialIndex(addresses.map((location) => ({ location }))),
);

// Brands

/** Links name brands, and "constructor" is a field of every object. */
const recordOf = <T>(index: Index<T>, key: Id): T | undefined =>
  Object.hasOwn(index, key) ? index[key] : undefined;

const enrichBrand = oncePerRecord(
  (
    raw: RawBrand,
    groupSlug: string | undefined,
    groupName: string | undefined,
    brandVisitCount: number | undefined,
    firstVisitOfferAvailable: boolean,
    tags: Index<Tag>,
    locations: Location[],
  ) =>
    toBrand(raw, {
      groupSlug,
      groupName,
      brandVisitCount,
      firstVisitOfferAvailable,
      tags: tagsOfBrand(raw, tags),
      locations,
      getGroup: () => selectGroup(store.getState(), raw.groupId),
    }),
);

const keepLocations = listKeeper();

/** Finds brands by their slugs. */
export const selectBrandFinder = cachedSelector(
  [
    selectBrands,
    selectGroups,
    selectVisitedBrands,
    selectFirstVisitBrands,
    selectTags,
    selectLocationFinder,
  ],
  (brands, groups, visits, firstVisitBrands, tags, findLocation) => {
    const processBrand = once((raw: RawBrand) => {
      const { slug, groupId, location_ids = [] } = raw;
      const group = groups[groupId];
      return enrichBrand(
        raw,
        group?.slug,
        group?.name,
        visits[slug]?.visits,
        firstVisitBrands.has(slug),
        tags,
        keepLocations(location_ids.flatMap((id) => findLocation(id) ?? [])),
      );
    });
    return (slug: string): Brand | undefined => {
      const raw = recordOf(brands, slug);
      return raw && processBrand(raw);
    };
  },
);

export const selectBrand = (state: RootState, slug: string) => selectBrandFinder(state)(slug);

/** Every brand that is shown anywhere: those that sell, and those where the member has an account. */
export const selectAllBrands = cachedSelector(
  [selectBrands, selectGroups, selectUnsettledGroups, selectBrandFinder],
  (brands, groups, unsettledGroups, findBrand) =>
    Object.values(brands).flatMap(({ slug, groupId, isSelling }) => {
      const group = groups[groupId];
      const isShown = isSelling !== false || (group && unsettledGroups.includes(group));
      return (isShown && findBrand(slug)) || [];
    }),
);

/** Selling brands of groups where the member has no balance. */
export const selectExploreBrands = cachedSelector(
  [selectAllBrands, selectGroups, selectUnsettledGroups],
  (brands, groups, unsettledGroups) =>
    brands.filter(({ isSelling, isDiscoverable, groupId }) => {
      const group = groups[groupId];
      return isSelling && isDiscoverable && group && !unsettledGroups.includes(group);
    }),
);

// Groups

/** Makes groups without the member's money. */
const selectGroupMaker = cachedSelector(
  [selectBrandFinder, selectOfferFinder],
  (findBrand, findOffers) =>
    once((raw: RawBrandGroup) =>
      processGroup(raw, {
        ...findOffers(raw),
        brands: raw.brandSlugs.flatMap((slug) => findBrand(slug) ?? []),
        getLatestBalance: () => balanceOf(raw.accountTypes, selectAllAccounts(store.getState())),
      }),
    ),
);

const selectCash = cachedSelector([selectCashBalance], money);

/** Finds groups by their ids. A changed balance makes only those anew that it is for. */
export const selectGroupFinder = cachedSelector(
  [selectGroups, selectGroupMaker, selectCash, selectHeldBalances],
  (groups, makeGroup, cash, balances) =>
    (id: Id): BrandGroup | undefined => {
      const raw = groups[id];
      if (!raw) return undefined;
      return withMoney(makeGroup(raw), isUniversal(raw) ? cash : noCash, balances.get(raw) ?? 0);
    },
);

export const selectGroup = (state: RootState, id: Id) => selectGroupFinder(state)(id);

export const selectAllGroups = cachedSelector(
  [selectGroups, selectGroupFinder],
  (groups, findGroup) => Object.values(groups).flatMap(({ id }) => findGroup(id) ?? []),
);

/** The groups that sell or where the member has a balance. */
export const selectShownGroups = cachedSelector([selectAllGroups], (groups) =>
  groups.filter(({ balance, isSelling }) => balance > 0 || isSelling),
);

const selectGroupIdsBySlug = cachedSelector([selectGroups], (groups) => {
  const ids = new Map<string, number>();
  for (const { id, slug, groupSlug } of Object.values(groups))
    for (const name of [slug, groupSlug]) if (!ids.has(name)) ids.set(name, id);
  return ids;
});

export function selectGroupBySlug(state: RootState, slug: string): BrandGroup | undefined {
  const id = selectGroupIdsBySlug(state).get(slug);
  return id === undefined ? undefined : selectGroup(state, id);
}

/** By the group's id, a brand's slug or the group's own. */
export function selectBrandGroup(state: RootState, key: Id): BrandGroup | undefined {
  if (!Number.isNaN(Number(key))) return selectGroup(state, key);
  const brand = recordOf(selectBrands(state), key);
  return brand ? selectGroup(state, brand.groupId) : selectGroupBySlug(state, String(key));
}
