import { useMemo } from 'react';
import { useAppStateStore } from '@/core/appState';
import type { Location } from '@/domain/entities';
import { useGeoLocation } from '@/domain/position/devicePosition';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { type Coordinates, getDistance, isLocated } from '@/domain/position/ruler';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { useSettings } from '@/domain/settingsHooks';
import { useFavoriteSlugs } from '@/home/feed/favorites';
import { insideRegion } from '@/locations/map/mapRegions';
import { isFilterSet } from '../filters/exploreFilterModel';
import { currentFilterContext, findMatches } from './filterLocations';
import { keepOpenIds, openAtToAsk, useOpenLocations } from './openLocations';
import { SEARCH_LIFETIME, useInvalidator } from './useInvalidator';

type FilteredLocations = {
  locations: Location[];
  /** The number of matches, before each brand was cut down to one. */
  locationsInRegion: number;
  /** By brand slug: how many more of its locations are nearby. */
  brandNearbyLookup: Record<string, number>;
  loading: boolean;
};

const stillLoading: FilteredLocations = {
  locations: [],
  locationsInRegion: 0,
  brandNearbyLookup: {},
  loading: true,
};

/** The matches of a search at once, without its text. Unfiltered, each brand shows once. */
export function useFilteredLocations(all: Location[], config?: SearchConfig): FilteredLocations {
  const openAt = openAtToAsk(config);
  const { openLocationIds, isLoading } = useOpenLocations(openAt);
  const { currentPosition } = useGeoLocation();
  const { distanceUnit } = useSettings();
  const { status } = useAppStateStore();
  const favorites = useFavoriteSlugs();
  const tick = useInvalidator(SEARCH_LIFETIME);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the filters read the store, anew at these moments.
  return useMemo(() => {
    if (isLoading) return stillLoading;
    const { locationIds: listed, region, expandAllLocations } = config ?? {};
    const locationIds = openAt ? keepOpenIds(listed, openLocationIds) : listed;
    const matches = findMatches(all, { ...config, locationIds }, currentFilterContext());
    const shown =
      expandAllLocations || isFilterSet(config)
        ? { locations: matches, brandNearbyLookup: {} }
        : oneForEachBrand(matches, region, currentPosition);
    return { ...shown, locationsInRegion: matches.length, loading: false };
  }, [
    all,
    config,
    openLocationIds,
    isLoading,
    currentPosition,
    distanceUnit,
    status,
    favorites,
    tick,
  ]);
}

const NEARBY_MILES = 30;

/** Nearby is what lies in the region or not far from its centre; without one, from the member. */
export function oneForEachBrand(
  matches: Location[],
  region: Region | undefined,
  position: Partial<Coordinates> | undefined,
) {
  const center = region ?? (isLocated(position) ? position : undefined);
  const isNearby = ({ location }: Location) => {
    if (!center || !isLocated(location)) return false;
    if (region && insideRegion(location, region)) return true;
    return getDistance(center, location, 'miles') <= NEARBY_MILES;
  };

  const locations: Location[] = [];
  const counts = new Map<string, number>();
  for (const location of matches) {
    const count = counts.get(location.brandSlug);
    if (count === undefined) {
      locations.push(location);
      counts.set(location.brandSlug, 0);
    } else if (isNearby(location)) counts.set(location.brandSlug, count + 1);
  }
  return { locations, brandNearbyLookup: Object.fromEntries(counts) };
}
