// The parts of the day to which a rail can be narrowed.
import { currentTime } from '@/core/clock';
import type { Location } from '@/domain/entities';
import { selectDistances } from '@/domain/position/distanceTable';
import { store } from '@/store/store';

export const FEATURED_DAYPART_TYPES = [
  'BREAKFAST',
  'LUNCH',
  'DINNER',
  'BARS',
  'OPEN_LATE',
] as const;

export type DayPartType = (typeof FEATURED_DAYPART_TYPES)[number];

export const FEATURED_FILTER_BY_TYPE: Record<DayPartType, string> = {
  BREAKFAST: 'Coffee/Breakfast',
  LUNCH: 'Lunch',
  DINNER: 'Dinner',
  BARS: 'Bars/Nightlife',
  OPEN_LATE: 'Open Late',
};

type DayPartFilter = { label: string; type: DayPartType | undefined };

export type FeaturedFilterType = 'popular' | DayPartType;

type FeaturedFilter = { label: string; type: FeaturedFilterType };

/** How many tiles each filter leaves. */
type FeaturedFilterLookup = Record<FeaturedFilterType, number>;

type Tile = { location: Location };

const toFilter = (type: DayPartType) => ({ label: FEATURED_FILTER_BY_TYPE[type], type });

export const POPULAR_FILTER: FeaturedFilter = { label: 'Popular', type: 'popular' };

export const DAY_PART_FILTERS: DayPartFilter[] = [
  { label: 'All', type: undefined },
  ...FEATURED_DAYPART_TYPES.map(toFilter),
];

/** By the device's clock. It is never "OPEN_LATE". */
export function getCurrentDayPart({ hour, minute } = currentTime()): DayPartType {
  if (hour < 3) return 'BARS';
  if (hour + minute / 60 >= 16.5) return 'DINNER';
  return hour >= 11 ? 'LUNCH' : 'BREAKFAST';
}

export function getDayPartMap({ location }: Tile): Record<DayPartType, boolean> {
  const { breakfast, lunch, dinner, nightlife, lateNight } = location.supportedDayParts;
  return {
    BREAKFAST: breakfast,
    LUNCH: lunch,
    DINNER: dinner,
    BARS: nightlife,
    OPEN_LATE: lateNight,
  };
}

export const applyDayPartFilter = (tile: Tile, filter?: FeaturedFilterType): boolean =>
  filter === undefined || filter === 'popular' || getDayPartMap(tile)[filter];

/** New tiles may leave the chosen part of the day empty. Its chip is gone then, and "All" holds. */
export const dayPartIfServed = (tiles: Tile[], chosen: DayPartType | undefined) =>
  tiles.some((tile) => applyDayPartFilter(tile, chosen)) ? chosen : undefined;

const WITHIN_A_DRIVE = 75;

/** A rail opens on the present part of the day, unless the first place that serves it is far away. */
export function getInitialDayPartFilter(
  tiles: Tile[],
  current = getCurrentDayPart(),
  distances = selectDistances(store.getState()),
): DayPartType | undefined {
  const first = tiles.find((tile) => applyDayPartFilter(tile, current));
  const distance = first && distances?.(first.location);
  return distance && distance.chunkedValue <= WITHIN_A_DRIVE ? current : undefined;
}

export function buildFeaturedFilterLookup(tiles: Tile[]): FeaturedFilterLookup {
  const count = (type: DayPartType) =>
    tiles.filter((tile) => applyDayPartFilter(tile, type)).length;
  return {
    popular: tiles.length,
    BREAKFAST: count('BREAKFAST'),
    LUNCH: count('LUNCH'),
    DINNER: count('DINNER'),
    BARS: count('BARS'),
    OPEN_LATE: count('OPEN_LATE'),
  };
}

/** The day parts that have tiles, once round the clock. */
function servedFrom(first: DayPartType, lookup: FeaturedFilterLookup): DayPartType[] {
  const start = FEATURED_DAYPART_TYPES.indexOf(first);
  return [...FEATURED_DAYPART_TYPES.slice(start), ...FEATURED_DAYPART_TYPES.slice(0, start)].filter(
    (type) => lookup[type] > 0,
  );
}

/** The pills of the featured rail. They begin with the present part of the day only if it has tiles. */
export const buildOrderedFeaturedFilters = (
  lookup: FeaturedFilterLookup,
  current = getCurrentDayPart(),
): FeaturedFilter[] => [
  POPULAR_FILTER,
  ...servedFrom(lookup[current] > 0 ? current : 'BREAKFAST', lookup).map(toFilter),
];

/** The chips of any other rail: "All", then from the present part of the day on. */
export const buildOrderedDayPartFilters = (
  lookup: FeaturedFilterLookup,
  current = getCurrentDayPart(),
): DayPartFilter[] =>
  [undefined, ...servedFrom(current, lookup)].flatMap((type) =>
    DAY_PART_FILTERS.filter((filter) => filter.type === type),
  );
