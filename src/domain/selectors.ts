import { useSelector as useStoreSelector } from 'react-redux';
import { formatCurrency, type Money, money, sum } from '@/core/money';
import type { RawBrand, RawBrandGroup, RawLocation, Tag } from '@/store/records/catalog';
import type { HouseAccount, Offer } from '@/store/records/wallet';
import type { SettingsState } from '@/store/settingsSlice';
import { type RootState, store } from '@/store/store';
import { Target } from '@/store/target';
import type { VisitsState } from '@/store/visitsSlice';
import { cachedSelector, oncePerRecord } from './cachedSelector';
import type { Brand, BrandGroup, Location, MemberOffer } from './entities';
import { byName } from './nameOrder';
import { createFirstVisitOffer, hasStarted, offerIsValid } from './offers';
import { GeoSpatialIndex } from './position/GeoSpatialIndex';
import { getRuler } from './position/ruler';
import { tagsOf } from './tags';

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
  (target, visits, brands, offers): Offer[] => {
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

const toMemberOffer = oncePerRecord((offer: Offer, dismissed: boolean) => {
  const seen = { dismissed, ...offer } as MemberOffer;
  if (offer.expiresAt) seen.expiresAt = new Date(offer.expiresAt);
  return seen;
});

/** The member's valid offers, judged anew with each answer about the wallet. */
export const selectOffers = cachedSelector(
  [selectWalletOffers, selectFirstVisitOffers, selectWalletTime],
  (offers, firstVisitOffers) =>
    [...firstVisitOffers, ...offers].flatMap((offer) => {
      const { isValid, offerDismissed } = offerIsValid(offer);
      return isValid ? [toMemberOffer(offer, offerDismissed)] : [];
    }),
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

/** Finds the valid offers that count at a group, in their order. */
const selectOfferFinder = cachedSelector([selectValidOffers], (offers) => {
  const everywhere: number[] = [];
  const byBrand = new Map<string, number[]>();
  offers.forEach(({ brandSlugs }, position) => {
    if (brandSlugs?.length === 0) everywhere.push(position);
    for (const slug of brandSlugs ?? []) {
      const known = byBrand.get(slug);
      if (known) known.push(position);
      else byBrand.set(slug, [position]);
    }
  });
  return ({ brandSlugs, isSelling, isLoyalty }: RawBrandGroup): MemberOffer[] => {
    const positions = new Set(isSelling && !isLoyalty ? everywhere : []);
    for (const slug of brandSlugs)
      for (const position of byBrand.get(slug) ?? []) positions.add(position);
    return [...positions].sort((one, other) => one - other).flatMap((at) => offers[at] ?? []);
  };
});

// Locations

const enrichLocation = oncePerRecord(
  (raw: RawLocation, brand: RawBrand, brandVisitCount: number, tags: Index<Tag>): Location => {
    const { street, city, stateCode } = raw.location;
    const ownTags = tagsOf(raw.tagIds, tags);
    const names = [raw.name, raw.brandName, raw.groupName, city].join('');
    // The new fields stand in front: added after so many others, they take ten times as long.
    const location: Location = {
      searchKey: (names + ownTags.map(({ name }) => name).join('-')).toLowerCase(),
      brandVisitCount,
      tags: ownTags,
      brandTags: tagsOf(brand.tagIds, tags),
      address: [street, city, stateCode].filter(Boolean).join(', '),
      getBrand: () => selectBrand(store.getState(), raw.brandSlug),
      getGroup: () => selectGroup(store.getState(), raw.groupId),
      ...raw,
    };
    location.pickupSupported = raw.onlineOrderEnabled;
    return location;
  },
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

/** Groups that no longer sell, where the member still has something to spend. */
const selectClosedGroupsInUse = cachedSelector(
  [selectGroups, selectAllAccounts],
  (groups, accounts) =>
    Object.values(groups).filter(
      ({ isSelling, accountTypes: [type = ''] }) =>
        !isSelling && (accounts[type]?.balance ?? 0) > 0,
    ),
);

/** Every location that is shown anywhere. */
export const selectAllLocations = cachedSelector(
  [selectLocations, selectGroups, selectClosedGroupsInUse, selectLocationFinder],
  (locations, groups, closedInUse, findLocation) =>
    Object.values(locations).flatMap(({ id, groupId }) => {
      const group = groups[groupId];
      const isShown = group && (group.isSelling || closedInUse.includes(group));
      return (isShown && findLocation(id)) || [];
    }),
);

export const selectLocationsSpatialIndex = cachedSelector(
  [selectAllLocations],
  (locations) => new GeoSpatialIndex(locations),
);

// Brands

function balanceOf(types: string[], accounts: Index<HouseAccount>): number {
  const balances = types.flatMap((type) => accounts[type]?.balance ?? []);
  return balances.length > 1 ? sum(balances).value : (balances[0] ?? 0);
}

const enrichBrand = oncePerRecord(
  (
    raw: RawBrand,
    groupSlug: string | undefined,
    groupName: string | undefined,
    brandVisitCount: number | undefined,
    firstVisitOfferAvailable: boolean,
    tags: Index<Tag>,
    ...locations: Location[]
  ): Brand => {
    const orderLocations = locations.filter(({ onlineOrderEnabled }) => onlineOrderEnabled);
    const checkoutLocations = locations.filter(({ checkoutSupported }) => checkoutSupported);
    const menuLocations = locations.filter(({ menuSupported }) => menuSupported);
    const reservationLocations = locations.filter(
      ({ reservationsSupported }) => reservationsSupported,
    );
    return {
      brandVisitCount,
      hasVisited: (brandVisitCount ?? 0) > 0,
      firstVisitOfferAvailable,
      tags: tagsOf(raw.tagIds, tags),
      groupSlug,
      groupName,
      locations,
      orderLocations,
      onlineOrderSupported: orderLocations.length > 0,
      checkoutLocations,
      checkoutSupported: checkoutLocations.length > 0,
      reservationLocations,
      reservationsSupported: reservationLocations.length > 0,
      menuLocations,
      menuSupported: menuLocations.length > 0,
      priorityReservationsSupported: false,
      getGroup: () => selectGroup(store.getState(), raw.groupId),
      ...raw,
    };
  },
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
    const processBrand = oncePerRecord((raw: RawBrand) => {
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

/** Brands that no longer sell, where the member's account isn't settled. */
const selectClosedBrandsInUse = cachedSelector(
  [selectBrands, selectGroups, selectAllAccounts],
  (brands, groups, accounts) =>
    Object.values(brands).filter(
      ({ isSelling, groupId }) =>
        isSelling === false && accounts[groups[groupId]?.slug ?? '']?.balance,
    ),
);

/** Every brand that is shown anywhere. */
export const selectAllBrands = cachedSelector(
  [selectBrands, selectClosedBrandsInUse, selectBrandFinder],
  (brands, closedInUse, findBrand) =>
    Object.values(brands).flatMap((brand) => {
      const isShown = brand.isSelling !== false || closedInUse.includes(brand);
      return (isShown && findBrand(brand.slug)) || [];
    }),
);

/** Selling brands of groups where the member has no balance. */
export const selectExploreBrands = cachedSelector(
  [selectAllBrands, selectGroups, selectAllAccounts],
  (brands, groups, accounts) =>
    brands.filter(({ isSelling, isDiscoverable, groupId }) => {
      const group = groups[groupId];
      return isSelling && isDiscoverable && group && balanceOf(group.accountTypes, accounts) === 0;
    }),
);

// Groups

/** All of a group but the member's money, which changes far more often. */
const selectGroupDraft = cachedSelector(
  [selectBrandFinder, selectOfferFinder],
  (findBrand, findOffers) =>
    oncePerRecord((raw: RawBrandGroup): BrandGroup => {
      const brands = raw.brandSlugs.flatMap((slug) => findBrand(slug) ?? []);
      const orderBrands = brands.filter(({ onlineOrderSupported }) => onlineOrderSupported);
      const isUniversal = raw.isSelling && !raw.isLoyalty;
      const bonus = Math.max(0, ...raw.creditOptions.map(({ bonusAmount }) => bonusAmount));
      const offers = findOffers(raw);
      const offersAmount = sum(offers.map(({ amount }) => amount));
      const getOffers: BrandGroup['getOffers'] = (spendAmount, withEarnedBonus = false) =>
        offers.filter(
          ({ type, minimumSpend = 0 }) =>
            (spendAmount === undefined || minimumSpend <= spendAmount) &&
            (withEarnedBonus || type !== 'earned_bonus'),
        );
      return {
        brands,
        orderBrands,
        onlineOrderSupported: orderBrands.length > 0,
        isUniversal,
        passSupported: isUniversal,
        bonusLabel: bonus < 10 ? undefined : formatCurrency(Math.round(bonus), false),
        offers,
        offersAmount,
        offersAvailable: offersAmount.value > 0,
        getOffers,
        getOffer: (spendAmount, withEarnedBonus) =>
          getOffers(spendAmount, withEarnedBonus)[0] ?? null,
        getLatestBalance: () => balanceOf(raw.accountTypes, selectAllAccounts(store.getState())),
        balance: 0,
        conditionalBalance: money(0),
        getConditionalBalance: () => money(0),
        promptPriorityResPhone: '',
        experiences: [],
        ...raw,
      };
    }),
);

const selectGroupFinder = cachedSelector(
  [selectGroups, selectGroupDraft, selectAllAccounts, selectCashBalance],
  (groups, toDraft, accounts, cashBalance) => {
    const processGroup = oncePerRecord((raw: RawBrandGroup) => {
      const group = { ...toDraft(raw) };
      const { offers, getLatestBalance } = group;
      const cash = group.isUniversal ? cashBalance : 0;
      group.balance = balanceOf(raw.accountTypes, accounts);
      group.conditionalBalance = money(group.balance).add(cash);
      group.getConditionalBalance = (offerCount, withCash = true, withEarnedBonus = false) =>
        sum(
          offers
            .slice(0, Math.max(0, offerCount))
            .filter(({ type }) => withEarnedBonus || type !== 'earned_bonus')
            .map(({ amount }) => amount),
        )
          .add(getLatestBalance())
          .add(withCash ? cash : 0);
      return group;
    });
    return (id: Id): BrandGroup | undefined => {
      const raw = groups[id];
      return raw && processGroup(raw);
    };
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

export const selectFundedLoyaltyGroups = cachedSelector(
  [selectGroups, selectAllAccounts],
  (groups, accounts) =>
    Object.values(groups).filter(
      ({ isLoyalty, accountTypes }) => isLoyalty && balanceOf(accountTypes, accounts) > 0,
    ),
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
  [selectWalletAccounts, selectValidOffers, selectBrands, selectGroupFinder],
  (accounts, offers, brands, findGroup) => {
    const slugs = offers.flatMap(({ type, brandSlugs }) =>
      type === 'first_visit_offer' ? [] : (brandSlugs ?? []),
    );
    const ids = new Set([
      ...accounts.flatMap(({ groupIds }) => groupIds),
      ...slugs.flatMap((slug) => brands[slug]?.groupId ?? []),
    ]);
    const groups = [...ids].flatMap((id) => findGroup(id) ?? []);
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
