// biome-ignore-all lint/correctness/useHookAtTopLevel: what is named "get" here is a hook all the same.
import { useMemo, useState } from 'react';
import { type Money, money, sum } from '@/core/money';
import type { PosHelpConfig } from '@/store/records/catalog';
import { listKeeper } from './cachedSelector';
import { allTagsBy } from './catalog/tags';
import {
  filterEntitiesByActiveVisibilityMask,
  type MaskName,
  useSurfaces,
} from './catalog/visibilityMask';
import type { Brand, BrandGroup, Location, MemberOffer } from './entities';
import { universalLocationsCount } from './labels';
import type { Coordinates } from './position/ruler';
import {
  selectAllBrands,
  selectAllLocations,
  selectAllTags,
  selectBrand,
  selectBrandFinder,
  selectBrandGroup,
  selectCashBalance,
  selectExploreBrands,
  selectFundedGroups,
  selectLocation,
  selectLocationFinder,
  selectPosHelps,
  selectSettings,
  selectShownGroups,
  selectWalletAccounts,
  useSelector,
} from './selectors';
import { selectOffers } from './wallet/offerSelectors';
import { filterOffers } from './wallet/offers';
import {
  selectHouseAccountBalance,
  selectWalletBrands,
  selectWalletGroups,
} from './wallet/walletSelectors';

export { formatCurrency, useBalance } from '@/core/money';
export { useSelector } from './selectors';
export { useLabelConstants, useSettings } from './settingsHooks';

type Absent = null | undefined;
type Id = number | string;

const isPresent = <T>(value: T | Absent): value is T => value !== null && value !== undefined;

// The catalog

export const getBrand = (slug: string | Absent): Brand | undefined =>
  useSelector((state) => (slug ? selectBrand(state, slug) : undefined));

export function getBrands(slugs: (string | Absent)[] | Absent): Brand[] {
  const findBrand = useSelector(selectBrandFinder);
  return useMemo(
    () => (slugs ?? []).flatMap((slug) => (slug && findBrand(slug)) || []),
    [slugs, findBrand],
  );
}

/** By the group's id, a brand's slug or the group's own. */
export const getBrandGroup = (key: Id | Absent): BrandGroup | undefined =>
  useSelector((state) => (key ? selectBrandGroup(state, key) : undefined));

export const getLocation = (id: Id | Absent): Location | undefined =>
  useSelector((state) => (id ? selectLocation(state, id) : undefined));

type Masked = { appliedMask?: readonly MaskName[] };

export function getLocations(ids: Id[] | Absent, { appliedMask }: Masked = {}): Location[] {
  const findLocation = useSelector(selectLocationFinder);
  const surfaces = useSurfaces(appliedMask);
  return useMemo(() => {
    const found = (ids ?? []).flatMap((id) => findLocation(id) ?? []);
    return filterEntitiesByActiveVisibilityMask(found, { appliedMask: surfaces });
  }, [ids, findLocation, surfaces]);
}

/**
 * With `filterLoyalty` a member of loyalty groups sees, of their locations, only those where they
 * have a balance. Whether they are one is found out when the screen first asks.
 */
export function getAllLocations({
  filterLoyalty = false,
  appliedMask,
}: Masked & { filterLoyalty?: boolean } = {}): Location[] {
  const locations = useSelector(selectAllLocations);
  const fundedGroups = useSelector(selectFundedGroups);
  const surfaces = useSurfaces(appliedMask);
  const [isLoyaltyMember] = useState(
    () => filterLoyalty && fundedGroups.some(({ isLoyalty }) => isLoyalty),
  );
  return useMemo(() => {
    const visible = filterEntitiesByActiveVisibilityMask(locations, { appliedMask: surfaces });
    if (!filterLoyalty || !isLoyaltyMember) return visible;
    const funded = new Set(fundedGroups.map(({ id }) => id));
    return visible.filter(({ isLoyalty, groupId }) => !isLoyalty || funded.has(groupId));
  }, [locations, fundedGroups, surfaces, filterLoyalty, isLoyaltyMember]);
}

export function getAllBrands({ appliedMask }: Masked = {}): Brand[] {
  const brands = useSelector(selectAllBrands);
  const surfaces = useSurfaces(appliedMask);
  return useMemo(
    () => filterEntitiesByActiveVisibilityMask(brands, { appliedMask: surfaces }),
    [brands, surfaces],
  );
}

/** The groups that sell or where the member has a balance. */
export const getAllBrandGroups = (): BrandGroup[] => useSelector(selectShownGroups);

/** A plain function. */
export const getGroupLocations = (group: BrandGroup | Absent): Location[] | undefined =>
  group?.brands.flatMap(({ locations }) => locations);

type Box = { topLeft: Coordinates; bottomRight: Coordinates };

/** How far beyond the box is still within it, in degrees. */
const MARGIN = 0.5;

export function getLocationsWithinRegion(
  { topLeft, bottomRight }: Box,
  locations?: Location[],
): Location[] {
  const all = useSelector(selectAllLocations);
  return (locations ?? all).filter(
    ({ location: { latitude, longitude } }) =>
      isPresent(latitude) &&
      isPresent(longitude) &&
      latitude <= topLeft.latitude + MARGIN &&
      latitude >= bottomRight.latitude - MARGIN &&
      longitude >= topLeft.longitude - MARGIN &&
      longitude <= bottomRight.longitude + MARGIN,
  );
}

/** Selling brands where the member has no balance yet. */
export function getExploreBrands(): Brand[] {
  const { country } = useSelector(selectSettings);
  const brands = useSelector(selectExploreBrands);
  return country === 'NZL' ? [] : brands;
}

/** A plain function. */
export const getExploreableBrandCount = universalLocationsCount;

export function getAllTags() {
  const tags = useSelector(selectAllTags);
  return useMemo(() => allTagsBy('name', tags), [tags]);
}

export function getPosHelpConfigs(ids: Id[] | Absent): PosHelpConfig[] {
  const posHelps = useSelector(selectPosHelps);
  return (ids ?? []).flatMap((id) => posHelps[id] ?? []);
}

/** When the catalog was built; 0 before the first one. */
export const getBrandsTimestamp = (): number => useSelector(({ brands }) => brands.lastUpdatedAt);

export const getAuthenticatedEndpoint = () => useSelector(({ settings }) => settings.endpoint);

// The wallet

/** Until the server has told it once, an empty wallet is only an unknown one. */
export const useIsWalletKnown = () => useSelector(({ wallet }) => wallet.lastUpdatedAt > 0);

export const getCashBalance = (): number => useSelector(selectCashBalance);

export function getWalletGroups(nonZeroOnly = false): BrandGroup[] {
  const groups = useSelector(selectWalletGroups);
  return useMemo(
    () => (nonZeroOnly ? groups.filter(({ balance }) => balance > 0) : groups),
    [groups, nonZeroOnly],
  );
}

export const getProjectAccounts = ({ includeZeroBalance = true } = {}): BrandGroup[] =>
  getWalletGroups(!includeZeroBalance);

export const getWalletBrands = (): Brand[] => useSelector(selectWalletBrands);

export function useWalletAccounts(nonZeroOnly = false) {
  const accounts = useSelector(selectWalletAccounts);
  return useMemo(
    () => (nonZeroOnly ? accounts.filter(({ balance }) => balance > 0) : accounts),
    [accounts, nonZeroOnly],
  );
}

/** By group id. */
export function useGroupBalances(): Record<number, Money> {
  const groups = useSelector(selectWalletGroups);
  return useMemo(
    () => Object.fromEntries(groups.map(({ id, balance }) => [id, money(balance)])),
    [groups],
  );
}

/** What the member can spend at a group, with its offers when there are any to count. */
export function useGroupBalance(groupId: Id | Absent, withCash = false, offerCount = 0): Money {
  const accounts = useSelector(selectWalletAccounts);
  const cashBalance = useSelector(selectCashBalance);
  const group = getBrandGroup(groupId);
  const offers = useOffersForGroup(groupId);
  return useMemo(() => {
    if (!groupId) return money(0);
    return sum([
      withCash && group?.passSupported ? cashBalance : 0,
      ...(offerCount > 0 ? offers.map(({ amount }) => amount) : []),
      ...accounts
        .filter(({ groupIds }) => groupIds.includes(Number(groupId)))
        .map(({ balance }) => balance),
    ]);
  }, [accounts, cashBalance, group, offers, groupId, withCash, offerCount]);
}

/** Cash, house accounts and, unless left out, the offers that have started. */
export function getTotalBalance(includeOffers = true): Money {
  const cashBalance = getCashBalance();
  const houseAccounts = useSelector(selectHouseAccountBalance);
  const offers = getAvailableOffers(false, true, false);
  return sum([
    cashBalance,
    houseAccounts,
    ...(includeOffers ? offers.map(({ amount }) => amount) : []),
  ]);
}

/** The same list as long as it holds the same offers. */
export function getAvailableOffers(
  requireBrand = false,
  onlyValidFromPast = true,
  excludeSystemOffers = true,
  excludeFirstVisit = true,
): MemberOffer[] {
  const offers = useSelector(selectOffers);
  const [keepList] = useState(listKeeper);
  return keepList(
    filterOffers(offers, {
      requireBrand,
      onlyValidFromPast,
      excludeSystemOffers,
      excludeFirstVisit,
    }),
  );
}

export function useOffersForBrand(slug: string | Absent): MemberOffer[] {
  const offers = getAvailableOffers();
  return useMemo(
    () => (slug ? offers.filter(({ brandSlugs }) => brandSlugs?.includes(slug)) : []),
    [offers, slug],
  );
}

export function useOffersForGroup(groupId: Id | Absent): MemberOffer[] {
  const offers = getAvailableOffers();
  return useMemo(
    () => (groupId ? offers.filter((offer) => offer.groupId === Number(groupId)) : []),
    [offers, groupId],
  );
}

/** By the id of its claim. */
export const getOffer = (claimId: Id | Absent): MemberOffer | undefined =>
  useSelector((state) =>
    isPresent(claimId)
      ? selectOffers(state).find((offer) => offer.claimId === Number(claimId))
      : undefined,
  );
