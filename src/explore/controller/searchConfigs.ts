import type { MaskName } from '@/domain/catalog/visibilityMask';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { ExploreRouteParams } from '@/shell/routes';
import { isFilterSet } from '../filters/exploreFilterModel';

/** What shows from the moment that the screen is opened with these parameters. */
export const configOnArrival = (
  { searchConfig, initialRegion }: ExploreRouteParams,
  shownRegion: Region,
): SearchConfig => ({
  removeLocationsOutsideRegion: true,
  ...searchConfig,
  region: searchConfig?.region ?? initialRegion ?? shownRegion,
});

/** What the query starts with, before any search has been applied. */
export const toFirstQuery = (config: SearchConfig): SearchConfig => ({
  ...config,
  expandAllLocations: true,
  visibilityMasks: config.guide ? undefined : ['hideMap'],
  region: config.isRecommended ? config.region : undefined,
});

/** The query covers the whole catalog, so that moving the map needs no new one. */
export const toQuery = (config: SearchConfig): SearchConfig => ({
  ...config,
  visibilityMasks: masksFor(config),
  expandAllLocations: true,
  removeLocationsOutsideRegion: false,
  region: config.isRecommended || config.remoteQueryString ? config.region : undefined,
});

function masksFor(config: SearchConfig): MaskName[] {
  if (config.guide) return [];
  return isFilterSet(config) ? ['hideSearch'] : ['hideMap'];
}

export const withoutText = ({ remoteQueryString, sort, ...config }: SearchConfig): SearchConfig =>
  config;

/** Wherever the map is, the text asks for what is around the member. */
export const isNearMember = ({ remoteQueryString = '' }: SearchConfig) =>
  /\b(nearby|(near|around|close to) me)\b/i.test(remoteQueryString);

/** What can show of a search before its results are there. Filters have to wait for them. */
export function configWhileSearching(wanted: SearchConfig, shown: SearchConfig): SearchConfig {
  if (!isFilterSet(wanted)) return withoutText(wanted);
  const { remoteQueryString } = wanted;
  return remoteQueryString ? { ...withoutText(shown), remoteQueryString } : shown;
}

/** The properties of the event "view_brand_tag". None for a search that names no tag. */
export function viewedBrandTags({ filters = [], cuisines = [] }: SearchConfig) {
  const listed = (words: (string | undefined)[]) => [...new Set(words)].filter(Boolean).join(', ');
  const slugs = listed(filters.map(({ slug }) => slug));
  const categories = listed(filters.map(({ category }) => category));
  if (!slugs && !categories) return undefined;
  return {
    brand_tag_slug: slugs,
    brand_tag_category: categories,
    filter_name: cuisines.map(({ name }) => name).join(', ') || undefined,
  };
}
