import { useCallback, useState } from 'react';
import type { TagCategory } from '@/domain/catalog/tagCategories';
import { capitalize } from '@/domain/labels';
import type { OpenAt, SearchConfig } from '@/domain/search/searchConfig';
import type { Tag } from '@/store/records/catalog';

const toggles = [
  'isRecommended',
  'isNew',
  'hasDelivery',
  'hasTakeout',
  'hasReservations',
  'hasPerks',
] as const;

/** Chips that switch the field of their name on and off. */
export type ToggleFilter = (typeof toggles)[number];
export const toggleFilters: ReadonlySet<string> = new Set(toggles);

/** Chips that open a sheet. */
export type SingleSelectFilter = (typeof singleSelectFilters)[number];
export const singleSelectFilters = [
  'sort',
  'cuisine',
  'rating',
  'cashBack',
  'price',
  'openAt',
] as const;

/** A chip of the filter bar. */
export type FilterType = ToggleFilter | SingleSelectFilter;

export const isToggleFilter = (type: string): type is ToggleFilter => toggleFilters.has(type);

export const isSingleSelectFilter = (type: string): type is SingleSelectFilter =>
  singleSelectFilters.some((filter) => filter === type);

const isChosen = (value: unknown) => (Array.isArray(value) ? value.length > 0 : Boolean(value));

const filtersWhenChosen = [
  ...toggles,
  'hasBalance',
  'openAt',
  'cuisines',
  'filters',
  'rating',
  'guide',
  'remoteQueryString',
] as const;

/** An empty list and a zero count too. */
const filtersWhenPresent = ['locationIds', 'price', 'cashBackPercent'] as const;

/** Whether the member searches for something, rather than browsing the map. */
export const isFilterSet = (config: SearchConfig = {}): boolean =>
  filtersWhenChosen.some((field) => isChosen(config[field])) ||
  filtersWhenPresent.some((field) => config[field] !== undefined);

const countedFilters = [...toggles, 'rating', 'price', 'cuisines', 'openAt'] as const;

/** The number in the title of the sheet with all filters. */
export const getActiveFiltersCount = (config: SearchConfig): number =>
  countedFilters.filter((field) => isChosen(config[field])).length;

/** "late_night" is "Late Night", "MONDAY" is "Monday". */
const wordsOf = (id = '') => id.split('_').map(capitalize).join(' ');

export function getOpenAtFilterLabel({ dayPart, day }: OpenAt = {}): string {
  if (dayPart === 'now') return 'Open Now';
  return [dayPart, day].filter(Boolean).map(wordsOf).join(' - ') || 'Open at';
}

export function getOpenAtSheetHeader({ openAt = {}, ...others }: SearchConfig): string {
  const { dayPart, day } = openAt;
  if (dayPart === 'now') return 'Open Now';
  if (dayPart || !day) return `Open for ${[dayPart, day].filter(Boolean).map(wordsOf).join(', ')}`;
  return isFilterSet(others) ? wordsOf(day) : `Open on ${wordsOf(day)}s`;
}

export type Cuisine = TagCategory | Tag;

/** The tags that a category gathers. A plain tag has none. */
export const childrenOf = (tag: Cuisine): Tag[] => ('children' in tag ? tag.children : []);

export function toggleCuisine(config: SearchConfig, cuisine: Cuisine): SearchConfig {
  const chosen = config.cuisines ?? [];
  const others = chosen.filter(({ slug }) => slug !== cuisine.slug);
  const cuisines = others.length < chosen.length ? others : [...chosen, cuisine];
  // A category without tags in the catalog stands for itself: no filter at all would find everything.
  const filters = cuisines.flatMap((one) => (childrenOf(one).length > 0 ? childrenOf(one) : one));
  return { ...config, cuisines, filters: filters.length > 0 ? filters : undefined };
}

/** A sheet's own copy of the search, taken when it opens. */
export function useCuisineSelection(initial: SearchConfig) {
  const [searchConfig, setSearchConfig] = useState(initial);
  const handleSelectCuisine = useCallback(
    (cuisine: Cuisine) => setSearchConfig((config) => toggleCuisine(config, cuisine)),
    [],
  );
  return { searchConfig, setSearchConfig, handleSelectCuisine };
}
