import { useSelector as useStoreSelector } from 'react-redux';
import { type Money, money, sum } from '@/core/money';
import type { RawBrand, RawBrandGroup, RawLocation, Tag } from '@/store/records/catalog';
import type { HouseAccount, Offer } from '@/store/records/wallet';
import type { SettingsState } from '@/store/settingsSlice';
import { type RootState, store } from '@/store/store';
import { Target } from '@/store/target';
import type { VisitsState } from '@/store/visitsSlice';
import { cachedSelector, once, oncePerRecord } from './cachedSelector';
import type { Brand, BrandGroup, Location, MemberOffer } from './entities';
import { byName } from './nameOrder';
import { createFirstVisitOffer, hasStarted, offerIsValid } from './offers';
import { GeoSpatialIndex } from './position/GeoSpatialIndex';
import { getRuler } from './position/ruler';
import { tagsOf } from './tags';
import { toBrand } from './toBrand';
import { isUniversal, noCash, toGroup, withBalance, withCash } from './toGroup';
import { toLocation } from './toLocation';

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

const selectWalletOffers = ({ wallet }: RootState) => wallet.offers;
const selectWalletTime = ({ wallet }: RootState) => wallet.lastUpdatedAt;
const selectTarget = () => Target.current;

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

// Offers

export const selectFirstVisitOffers = cachedSelector(
  [selectTarget, selectVisitedBrands, selectBrands, selectWalletOffers],
  (target, visits, brands, offers): MemberOffer[] => {
    if (target !== 'savora') return [];
    const named = new Set(offers.flatMap(({ brandSlugs }) => brandSlugs ?? []));
    return Object.values(brands)
      .filter(
        ({ slug, firstVisitOfferAmount, isSelling, isLoyalty }) =>
          firstVisitOfferAmount &&
          isSelling &&
          !isLoyalty &&
          !named.has(slug) &&
          !((visits[slug]?.visits ?? 0) > 0),
      )
      .map(createFirstVisitOffer);
  },
);

const toMemberOffer = oncePerRecord((offer: Offer | MemberOffer, dismissed: boolean) => {
  const seen = { dismissed, ...offer } as MemberOffer;
  seen.dismissed = dismissed;
  if (offer.expiresAt) seen.expiresAt = new Date(offer.expiresAt);
  return seen;
});

/** The member's valid offers, judged anew with each answer about the wallet. */
export const selectOffers = cachedSelector(
  [selectWalletOffers, selectFirstVisitOffers, selectWalletTime],
  (offers, firstVisitOffers) => {
    const { disabledOffers, dismissedOffers } = store.getState().wallet;
    const putAside = new Set([disabledOffers, dismissedOffers].flatMap(Object.keys).map(Number));
    const judged = (offer: Offer | MemberOffer) => {
      const { isValid, offerDismissed } = offerIsValid(offer);
      return isValid ? toMemberOffer(offer, offerDismissed) : [];
    };
    return [
      // There can be thousands, which never expire: only those that were put aside need a look.
      ...firstVisitOffers.flatMap((offer) => (putAside.has(offer.id) ? judged(offer) : offer)),
      ...offers.flatMap(judged),
    ];
  },
);

/** Without those that start later. */
export const selectValidOffers = cachedSelector([selectOffers, selectWalletTime], (offers) =>
  offers.filter(hasStarted),
);

const selectFirstVisitBrands = cachedSelector(
  [selectOffers],
  (offers) =>
    new Set(
      offers.flatMap(({ type, brandSlugs }) =>
        type === 'first_visit_offer' && brandSlugs ? brandSlugs : [],
      ),
    ),
);

const totalOf = (offers: MemberOffer[]) => sum(offers.map(({ amount }) => amount));

/** Finds the valid offers that count at a group, in their order, and what they come to. */
const selectOfferFinder = cachedSelector([selectValidOffers], (offers) => {
  const order = new Map(offers.map((offer, position) => [offer, position]));
  const byBrand = new Map<string, MemberOffer[]>();
  for (const offer of offers)
    for (const slug of offer.brandSlugs ?? []) {
      const known = byBrand.get(slug);
      if (known) known.push(offer);
      else byBrand.set(slug, [offer]);
    }
  const everywhere = offers.filter(({ brandSlugs }) => brandSlugs?.length === 0);
  const shared = { offers: everywhere, offersAmount: totalOf(everywhere) };
  const none = { offers: [], offersAmount: totalOf([]) };

  return (group: RawBrandGroup) => {
    const general = isUniversal(group) ? shared : none;
    const own = [...new Set(group.brandSlugs.flatMap((slug) => byBrand.get(slug) ?? []))];
    if (own.length === 0) return general;
    return {
      offers: [...own, ...general.offers].sort(
        (one, other) => (order.get(one) ?? 0) - (order.get(other) ?? 0),
      ),
      // Most groups share the general offers: their sum is worked out once.
      offersAmount: own.reduce((total, { amount }) => total.add(amount), general.offersAmount),
    };
  };
});

// Groups where the member has an account: few among thousands, so they are found by the accounts.

const selectGroupsByAccount = cachedSelector([selectGroups], (groups) => {
  const byAccount = new Map<string, RawBrandGroup[]>();
  for (const group of Object.values(groups))
    for (const type of group.accountTypes) {
      const known = byAccount.get(type);
      if (known) known.push(group);
      else byAccount.set(type, [group]);
    }
  return byAccount;
});

const balanceOf = (types: string[], accounts: Index<HouseAccount>): number =>
  sum(types.map((type) => accounts[type]?.balance ?? 0)).value;

const selectHeldBalances = cachedSelector(
  [selectGroupsByAccount, selectAllAccounts],
  (byAccount, accounts) => {
    const balances = new Map<RawBrandGroup, number>();
    for (const type of Object.keys(accounts))
      for (const group of byAccount.get(type) ?? [])
        balances.set(group, balanceOf(group.accountTypes, accounts));
    return balances;
  },
);

const selectGroupsWhere = (test: (balance: number) => boolean) =>
  cachedSelector([selectHeldBalances], (balances) =>
    [...balances].flatMap(([group, balance]) => (test(balance) ? [group] : [])),
  );

const selectFundedGroups = selectGroupsWhere((balance) => balance > 0);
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

export const selectLocationsSpatialIndex = cachedSelector(
  [selectAllLocations],
  (locations) => new GeoSpatialIndex(locations),
);

// Brands

const enrichBrand = oncePerRecord(
  (
    raw: RawBrand,
    groupSlug: string | undefined,
    groupName: string | undefined,
    brandVisitCount: number | undefined,
    firstVisitOfferAvailable: boolean,
    tags: Index<Tag>,
    ...locations: Location[]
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
        ...location_ids.flatMap((id) => findLocation(id) ?? []),
      );
    });
    return (slug: string): Brand | undefined => {
      const raw = brands[slug];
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

/** Without the member's money. */
const selectToPlainGroup = cachedSelector(
  [selectBrandFinder, selectOfferFinder],
  (findBrand, findOffers) =>
    once((raw: RawBrandGroup) =>
      toGroup(raw, {
        ...findOffers(raw),
        brands: raw.brandSlugs.flatMap((slug) => findBrand(slug) ?? []),
        getLatestBalance: () => balanceOf(raw.accountTypes, selectAllAccounts(store.getState())),
      }),
    ),
);

const selectCash = cachedSelector([selectCashBalance], money);

const selectToGroupWithCash = cachedSelector(
  [selectToPlainGroup, selectCash],
  (toPlainGroup, cash) =>
    once((raw: RawBrandGroup) => withCash(toPlainGroup(raw), isUniversal(raw) ? cash : noCash)),
);

/** A changed balance makes only the groups anew that it is for. */
const selectToGroup = cachedSelector(
  [selectToGroupWithCash, selectHeldBalances],
  (toGroupWithCash, balances) => {
    const toHeldGroup = once((raw: RawBrandGroup) =>
      withBalance(toGroupWithCash(raw), balances.get(raw) ?? 0),
    );
    return (raw: RawBrandGroup) => (balances.has(raw) ? toHeldGroup : toGroupWithCash)(raw);
  },
);

export function selectGroup(state: RootState, id: Id): BrandGroup | undefined {
  const raw = selectGroups(state)[id];
  return raw && selectToGroup(state)(raw);
}

export const selectAllGroups = cachedSelector([selectGroups, selectToGroup], (groups, toGroup) =>
  Object.values(groups).map(toGroup),
);

/** The groups that sell or where the member has a balance. */
export const selectShownGroups = cachedSelector([selectAllGroups], (groups) =>
  groups.filter(({ balance, isSelling }) => balance > 0 || isSelling),
);

export const selectFundedLoyaltyGroups = cachedSelector([selectFundedGroups], (groups) =>
  groups.filter(({ isLoyalty }) => isLoyalty),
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
  const brand = selectBrands(state)[key];
  return brand ? selectGroup(state, brand.groupId) : selectGroupBySlug(state, String(key));
}

// The member's money

export const selectAccountBalance = ({ wallet }: RootState, type: string) =>
  wallet.accounts[type]?.balance ?? 0;

/** What the accounts of these types hold, with the prepaid cash balance when asked for. */
export const selectProjectBalance = (
  state: RootState,
  types: string[] | undefined,
  withCash: boolean,
): Money =>
  sum([
    withCash ? selectCashBalance(state) : 0,
    ...(types ?? []).map((type) => selectAccountBalance(state, type)),
  ]);

/** By group id, all that the accounts valid there hold. */
export const selectGroupBalances = cachedSelector([selectWalletAccounts], (accounts) => {
  const balances: Record<number, Money> = {};
  for (const { balance, groupIds } of accounts)
    for (const id of groupIds) balances[id] = money(balances[id]).add(balance);
  return balances;
});

/** The groups of the member's accounts and offers, the fullest first. */
export const selectWalletGroups = cachedSelector(
  [selectWalletAccounts, selectValidOffers, selectBrands, selectGroups, selectToGroup],
  (accounts, offers, brands, rawGroups, toGroup) => {
    const slugs = offers.flatMap(({ type, brandSlugs }) =>
      type === 'first_visit_offer' ? [] : (brandSlugs ?? []),
    );
    const ids = new Set([
      ...accounts.flatMap(({ groupIds }) => groupIds),
      ...slugs.flatMap((slug) => brands[slug]?.groupId ?? []),
    ]);
    const groups = [...ids].flatMap((id) => rawGroups[id] ?? []).map(toGroup);
    return [
      ...groups
        .filter(({ balance }) => balance > 0)
        .sort((one, other) => other.balance - one.balance || byName(one, other)),
      ...groups.filter(({ balance }) => balance === 0).sort(byName),
    ];
  },
);

export const selectWalletBrands = cachedSelector(
  [selectWalletAccounts, selectGroups, selectBrandFinder],
  (accounts, groups, findBrand) =>
    accounts
      .flatMap(({ groupIds }) => groupIds)
      .flatMap((id) => groups[id]?.brandSlugs ?? [])
      .flatMap((slug) => findBrand(slug) ?? []),
);

/** Whether the member has nothing yet: no cash, no offer, no balance, no payment. */
export const canClaimOfferSelector = (state: RootState): boolean =>
  selectCashBalance(state) === 0 &&
  state.user.stats?.billsPaidCount === 0 &&
  selectValidOffers(state).every(({ type }) => type === 'first_visit_offer') &&
  selectWalletGroups(state).every(({ balance }) => balance <= 0);
