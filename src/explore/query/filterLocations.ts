/*
 * Narrows a list of locations to the matches of a search config and indexes the result by place.
 * filterLocations reads the member's data from the store unless a context is given, passes it to
 * findMatches and builds the index from the list that comes back, so index positions refer to that
 * list's order. The helpers prepare their sets once and return a test for single locations.
 */
import { applyVisibilityMask } from '@/domain/catalog/visibilityMask';
import type { EntityTag, Location, MemberOffer } from '@/domain/entities';
import { GeoSpatialIndex, type Region } from '@/domain/position/GeoSpatialIndex';
import { isLocated } from '@/domain/position/ruler';
import type { OpenAt, SearchConfig } from '@/domain/search/searchConfig';
import {
  filterLocationsByCreditBackRate,
  filterLocationsByOpenDay,
} from '@/domain/wallet/creditBack';
import { selectOffers } from '@/domain/wallet/offerSelectors';
import { selectWalletGroups } from '@/domain/wallet/walletSelectors';
import { insideRegion } from '@/locations/map/mapRegions';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import type { DayPart, Tag } from '@/store/records/catalog';
import { store } from '@/store/store';
import { childrenOf } from '../filters/exploreFilterModel';

/** What the filters need to know of the member. */
export type FilterContext = {
  cashBalance: number;
  plan?: ActiveSubscriptionLevel;
  walletGroups: { id: number }[];
  offers: Pick<MemberOffer, 'isPassOffer' | 'eligibleLocations'>[];
  /**
   * Best first: a recommended search keeps this order.
   */
  recommendedIds: number[];
};

/**
 * Reads the store once, without subscribing. After a change in the member's data, the filter has
 * to run again.
 */
export function currentFilterContext(): FilterContext {
  const state = store.getState();
  return {
    cashBalance: state.cash.balance,
    plan: state.cash.activeSubscriptionLevel,
    walletGroups: selectWalletGroups(state),
    offers: selectOffers(state),
    recommendedIds: state.recommendations.recommendedLocationIds,
  };
}

/** The matches of a search, and an index over them. */
export function filterLocations(
  all: Location[],
  config: SearchConfig = {},
  context = currentFilterContext(),
) {
  const locations = findMatches(all, config, context);
  return { locations, index: new GeoSpatialIndex(locations) };
}

const MOST_RECOMMENDED = 20;

/**
 * A day part with no entry here, such as now, narrows nothing in this code.
 */
const dayPartKeys: Partial<Record<NonNullable<OpenAt['dayPart']>, DayPart>> = {
  breakfast: 'breakfast',
  brunch: 'brunch',
  lunch: 'lunch',
  dinner: 'dinner',
  happy_hour: 'happyHour',
  late_night: 'lateNight',
  nightlife: 'nightlife',
};

/** Each filter is one pass over what the last one left, so the quick tests come first. */
export function findMatches(
  all: Location[],
  config: SearchConfig,
  context: FilterContext,
): Location[] {
  const { locationIds, region, price, rating, filters, visibilityMasks, cashBackPercent } = config;
  const { day, dayPart } = config.openAt ?? {};
  // Set only for a day part without a day: late_night alone gives lateNight, but together with
  // SUNDAY it gives false and the meal filter is skipped.
  const meal = dayPart && !day && dayPartKeys[dayPart];

  // An empty array of ids is still a choice and finds nothing; only a missing one keeps the whole
  // list.
  let found = locationIds ? pickByIds(all, locationIds) : all;
  if (config.hasDelivery) found = found.filter((one) => one.deliverySupported);
  if (config.hasTakeout) found = found.filter((one) => one.pickupSupported);
  if (config.hasReservations) found = found.filter((one) => one.reservationsSupported);
  // A minimum of 0 turns this off. Locations without a rating count as 0 and fail any minimum
  // above that.
  if (rating) found = found.filter((one) => (one.rating ?? 0) >= rating);
  if (price?.length)
    found = found.filter(({ checkAverage }) => checkAverage && price.includes(checkAverage));
  if (meal) found = found.filter((one) => one.supportedDayParts[meal]);
  if (config.hasBalance) found = found.filter(takesBalance(context));
  if (config.hasPerks) found = found.filter(takesOffer(context));
  // A region alone removes nothing; the flag must be set too.
  if (region && config.removeLocationsOutsideRegion) found = found.filter(liesIn(region));
  if (config.isNew) found = found.filter(({ tags }) => tags.some(isNewlyAdded));
  if (filters?.length) found = found.filter(bearsAnyOf(filters));
  if (visibilityMasks?.length)
    found = found.filter((one) => !applyVisibilityMask(one, visibilityMasks));
  if (day && !dayPart) found = filterLocationsByOpenDay(found, day);
  if (cashBackPercent)
    found = filterLocationsByCreditBackRate(found, cashBackPercent, day, context);
  if (config.filterLocationsCallback) found = found.filter(config.filterLocationsCallback);

  // The region test comes before the cut, so the 20 are counted among locations inside it. This
  // return also passes over brandOrder: with both set, the order of recommendation wins.
  if (region && config.isRecommended)
    return pickByIds(found.filter(liesIn(region)), context.recommendedIds).slice(
      0,
      MOST_RECOMMENDED,
    );
  // If no filter applied, this is the caller's own array, so the result must not be changed in
  // place.
  return config.brandOrder ? inBrandOrder(found, config.brandOrder) : found;
}

/** In the order of the ids. */
function pickByIds(locations: Location[], ids: number[]): Location[] {
  // A Map keeps the order of first insertion, and setting a known key doesn't move it. Ids 3, 9,
  // 1, 3 become the keys 3, 9, 1; if no location has id 9 it stays undefined and is dropped, which
  // leaves 3, 1.
  const picked = new Map<number, Location | undefined>(ids.map((id) => [id, undefined]));
  for (const location of locations) if (picked.has(location.id)) picked.set(location.id, location);
  return [...picked.values()].filter((location) => location !== undefined);
}

/** Cash can be spent anywhere but at a loyalty group, a group's own balance only there. */
function takesBalance({ cashBalance, walletGroups }: FilterContext) {
  const groupIds = new Set(walletGroups.map(({ id }) => id));
  return ({ isLoyalty, groupId }: Location) =>
    (cashBalance > 0 && !isLoyalty) || groupIds.has(groupId);
}

function takesOffer({ offers }: FilterContext) {
  const ids = new Set(
    offers.flatMap((offer) => (offer.isPassOffer ? [] : offer.eligibleLocations)),
  );
  return ({ id }: Location) => ids.has(id);
}

/**
 * Locations without a usable position fail before the region is looked at.
 */
const liesIn =
  (region: Region) =>
  ({ location }: Location) =>
    isLocated(location) && insideRegion(location, region);

const isNewlyAdded = ({ slug }: EntityTag) => slug === 'newly_added';

function bearsAnyOf(filters: Tag[]) {
  // One match is enough: several filters widen the result instead of narrowing it.
  const wanted = filters.flatMap((tag) => [tag, ...childrenOf(tag)]);
  // Empty slugs are dropped, or tags without a slug would match one another.
  const slugs = new Set(wanted.map(({ slug }) => slug).filter(Boolean));
  const isWanted = ({ slug }: EntityTag) => slugs.has(slug);
  return ({ tags, brandTags }: Location) => tags.some(isWanted) || brandTags.some(isWanted);
}

/** Brands that have no place in the order come last. */
function inBrandOrder(locations: Location[], brandOrder: Record<string, number>): Location[] {
  // Looking a slug up in a Map avoids the names that plain objects inherit, such as constructor.
  const places = new Map(Object.entries(brandOrder));
  const placeOf = ({ brandSlug }: Location) => places.get(brandSlug) ?? Number.MAX_SAFE_INTEGER;
  // Sorting is stable, so locations of one brand, and those without a place, keep their order
  // among themselves. The copy is needed because the list may still be the caller's.
  return [...locations].sort((one, other) => placeOf(one) - placeOf(other));
}
