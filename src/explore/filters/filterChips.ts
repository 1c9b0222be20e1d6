/*
 * Turns a search config into the row of filter chips, and supplies the texts and the clearing that
 * go with a chip. activeKeys reads which filters are set; filterChips puts those first, adds the
 * rest, drops what isn't offered and has labelOf name each one. No state is kept here, so the
 * chips have to be worked out again whenever the config changes.
 */
import type { SearchConfig } from '@/domain/search/searchConfig';
import { clearCashBack, clearCuisines } from './clearFilters';
import {
  type FilterType,
  getOpenAtFilterLabel,
  type SingleSelectFilter,
} from './exploreFilterModel';

export type Chip = { key: FilterType; label: string; isActive: boolean };

/** What not every member has. */
type ChipFeatures = { cashBack: boolean; delivery: boolean; recommended: boolean };

/** In the order of the chips that aren't active. */
const names: Record<FilterType, string> = {
  openAt: 'Open',
  cuisine: 'Cuisine',
  cashBack: 'Cash Back',
  rating: 'Rating',
  price: 'Price',
  hasDelivery: 'Delivery',
  hasTakeout: 'Takeout',
  isNew: 'New',
  isRecommended: 'Recommended',
  hasPerks: 'Rewards',
  hasReservations: 'Reservations',
  sort: 'Sort',
};

/**
 * String keys keep the order in which they were written, so this list follows names.
 */
const allKeys = Object.keys(names) as FilterType[];

/**
 * An empty cuisines list falls through to filters, so the result is an array even when neither is
 * set.
 */
const chosenCuisines = ({ cuisines, filters = [] }: SearchConfig) =>
  cuisines?.length ? cuisines : filters;

/** The filters that are set, in the order of their chips. */
export function activeKeys(config: SearchConfig): FilterType[] {
  // Cash back and rating are compared with undefined, so a value of 0 still counts as set. The
  // other entries go by truthiness.
  const keys: (FilterType | false | undefined)[] = [
    config.sort && 'sort',
    config.openAt && 'openAt',
    config.isRecommended && 'isRecommended',
    chosenCuisines(config).length > 0 && 'cuisine',
    config.cashBackPercent !== undefined && 'cashBack',
    config.rating !== undefined && 'rating',
    config.price && 'price',
    config.hasDelivery && 'hasDelivery',
    config.hasTakeout && 'hasTakeout',
    config.isNew && 'isNew',
    config.hasPerks && 'hasPerks',
    config.hasReservations && 'hasReservations',
  ];
  return keys.flatMap((key) => key || []);
}

/** The chips of the bar, the active ones first. */
export function filterChips(config: SearchConfig, features: ChipFeatures): Chip[] {
  // A missing sort counts as 'distance', which alone brings up no sort chip; 'relevance' or a
  // remote query does.
  const hasSort = Boolean(config.remoteQueryString) || (config.sort ?? 'distance') !== 'distance';
  // Sort and cuisine exclude each other. A key that is missing here is offered.
  const isOffered: Partial<Record<FilterType, boolean>> = {
    sort: hasSort,
    cuisine: !hasSort,
    cashBack: features.cashBack,
    hasDelivery: features.delivery,
    isRecommended: features.recommended,
  };
  const active = activeKeys(config);
  // A Set keeps the first place of a duplicate: with only price active, 'price' leads and doesn't
  // come again after 'rating'.
  return [...new Set([...active, ...allKeys])]
    .filter((key) => isOffered[key] ?? true)
    .map((key) => ({ key, label: labelOf(key, config), isActive: active.includes(key) }));
}

function labelOf(key: FilterType, config: SearchConfig): string {
  if (key === 'openAt' && config.openAt) return getOpenAtFilterLabel(config.openAt);
  if (key === 'sort' && config.sort) return `Sort by ${config.sort}`;
  // One chosen cuisine lends the chip its name; with two or more it reads "Cuisine" again.
  const [cuisine, ...more] = chosenCuisines(config);
  return key === 'cuisine' && cuisine && more.length === 0 ? cuisine.name : names[key];
}

/** What a screen reader calls the small button at a chip's end. */
export function trailingLabel({ key, isActive }: Chip): string {
  const isLowerCase = key === 'cuisine' || key === 'openAt' || key === 'sort';
  const name = isLowerCase ? names[key].toLowerCase() : names[key];
  return isActive ? `Clear the selected ${name} filter` : `Open the ${name} filter options`;
}

export function clearFilter(
  config: SearchConfig,
  key: Exclude<SingleSelectFilter, 'sort'>,
): SearchConfig {
  // These two are held under other field names, such as cashBackPercent, so resetting config[key]
  // would leave them set.
  if (key === 'cashBack') return clearCashBack(config);
  if (key === 'cuisine') return clearCuisines(config);
  return { ...config, [key]: undefined };
}
