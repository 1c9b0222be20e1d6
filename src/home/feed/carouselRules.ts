// Which of its locations a rail shows, and in which order.
import { checkLocationVisiblity } from '@/domain/catalog/visibilityMask';
import type { Location } from '@/domain/entities';
import { type DistanceTable, selectDistances } from '@/domain/position/distanceTable';
import { PacingStatus } from '@/store/records/catalog';
import type { HouseAccount } from '@/store/records/wallet';
import { store } from '@/store/store';
import type { CarouselConfig } from './homeFeed';

/** The number of a rule such as "max_count:10". The first rule with the prefix decides. */
export function getFilter(prefix: string, rules: string[] | undefined, fallback?: number) {
  const number = Number(rules?.find((rule) => rule.startsWith(prefix))?.split(':')[1]);
  return Number.isNaN(number) ? fallback : number;
}

export type FilterRules = Pick<CarouselConfig, 'type' | 'tagIds' | 'filterRules'>;

type MemberFacts = {
  favoriteSlugs: readonly string[];
  accounts: Pick<HouseAccount, 'balance' | 'groupIds'>[];
  /** Absent while the member's position isn't known. */
  distances?: DistanceTable;
};

/** These show the member's own places, also those that other rails hide. */
const personalRails = ['favorites', 'rewards', 'house_accounts'];

/** The locations that the rail admits, in their order. */
export function admittedLocations(
  locations: Location[],
  { type, tagIds = [], filterRules }: FilterRules,
  { favoriteSlugs, accounts, distances }: MemberFacts,
): Location[] {
  const isPersonal = personalRails.includes(type);
  const funded = new Set(
    accounts.flatMap(({ balance, groupIds }) => (balance > 0 ? groupIds : [])),
  );
  const wantsFavorites = filterRules?.includes('favorite');
  const maxMiles = getFilter('max_distance', filterRules);

  function isInReach(location: Location) {
    if (maxMiles === undefined || !distances) return true;
    const distance = distances(location);
    return distance !== undefined && distance.miles <= maxMiles;
  }

  const admitted = locations.filter(
    (location) =>
      (isPersonal || !checkLocationVisiblity(location, 'hideCarousels')) &&
      (location.isSelling || funded.has(location.groupId)) &&
      (tagIds.length === 0 || location.tagIds.some(({ id }) => tagIds.includes(id))) &&
      (!wantsFavorites || favoriteSlugs.includes(location.brandSlug)) &&
      isInReach(location),
  );
  return admitted.length < (getFilter('min_count', filterRules) ?? 0) ? [] : admitted;
}

/** The smallest comes first, and a location without a value last. */
export type SortKey = (location: Location, distances?: DistanceTable) => number | undefined;

/** Compares by the first key that tells two locations apart. */
export const byKeys =
  (keys: SortKey[], distances?: DistanceTable) => (one: Location, other: Location) => {
    for (const key of keys) {
      const first = key(one, distances) ?? Number.POSITIVE_INFINITY;
      const second = key(other, distances) ?? Number.POSITIVE_INFINITY;
      if (first !== second) return first - second;
    }
    return 0;
  };

const sortKeys = new Map<string, SortKey>([
  ['distance', (location, distances) => distances?.(location)?.value],
  ['distance_chunk', (location, distances) => distances?.(location)?.chunkedValue],
  ['recommended', ({ ranking }) => ranking],
  ['popularity_a', ({ popularityScoreA = 0 }) => -popularityScoreA],
  ['popularity_b', ({ popularityScoreB = 0 }) => -popularityScoreB],
]);

const USUAL_ORDER = ['distance_chunk', 'featured'];
const USUAL_COUNT = 25;

/** A new list, sorted by the rail's rules and cut to its length. */
export function applyCarouselOrdering(
  locations: Location[],
  { sortRules = USUAL_ORDER, filterRules }: Pick<CarouselConfig, 'sortRules' | 'filterRules'>,
  distances = selectDistances(store.getState()),
): Location[] {
  const keys = sortRules.flatMap((rule) => sortKeys.get(rule) ?? []);
  const count = getFilter('max_count', filterRules) ?? USUAL_COUNT;
  return firstInOrder(locations, count > 0 ? count : locations.length, byKeys(keys, distances));
}

/** The beginning of a stable sort. A rail keeps a few of thousands, so the rest is never sorted. */
function firstInOrder<Item>(
  items: Item[],
  count: number,
  compare: (one: Item, other: Item) => number,
): Item[] {
  const kept = items.slice(0, count).sort(compare);
  for (const item of items.slice(count)) {
    const place = kept.findLastIndex((other) => compare(other, item) <= 0) + 1;
    if (place === kept.length) continue;
    kept.splice(place, 0, item);
    kept.pop();
  }
  return kept;
}

export function firstOfEachBrand(locations: Location[]): Location[] {
  const byBrand = new Map<string, Location>();
  for (const location of locations)
    if (!byBrand.has(location.brandSlug)) byBrand.set(location.brandSlug, location);
  return [...byBrand.values()];
}

const FRONT_TILES = 5;

/** The first places go to restaurants that need more guests. */
export function applyCarouselTilePacingSort<Tile extends { location: Location }>(
  tiles: Tile[],
): Tile[] {
  const front = tiles
    .filter(({ location }) => location.pacingStatus !== PacingStatus.OVER_PERFORMING)
    .slice(0, FRONT_TILES);
  return [...front, ...tiles.filter((tile) => !front.includes(tile))];
}
