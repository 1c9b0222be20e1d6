import { useMemo } from 'react';
import type { Brand, Location } from '../entities';
import { sortLocationsArray } from '../position/distanceOrder';
import { locationProximityCache } from '../position/LocationProximityCache';
import { locationsToBrand } from './grouping';
import { type LocationsSearch, useQuickSearch } from './useQuickSearch';

type Split<T> = { withinMaxDistance: T[]; beyondMaxDistance: T[] };

const keyPaths = ['searchKey'];

/** Finds locations by all that is known of them, those close to the member apart from the rest. */
export function useExploreLocationSearch(
  locations: Location[],
  options: { maxDistanceInMiles: number; limitDefaultCount?: number },
): LocationsSearch<Split<Location>> {
  const search = useQuickSearch(locations, keyPaths);
  const { query, results } = search;
  const { maxDistanceInMiles, limitDefaultCount } = options;
  const isEmpty = locations.length === 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: screens make their list anew at each drawing, so only its arrival counts.
  const split = useMemo(() => {
    const found = query === '' ? nearest(locations, limitDefaultCount) : results;
    return splitByDistance(found, maxDistanceInMiles);
  }, [query, results, isEmpty]);

  return { ...search, results: split };
}

const nearest = (locations: Location[], count?: number) =>
  count === 0 ? [] : sortLocationsArray(locations).slice(0, count);

/** Where the distance isn't known, a location counts as close. */
function splitByDistance(locations: Location[], miles: number): Split<Location> {
  const isWithin = (location: Location) =>
    (locationProximityCache.toLocation(location)?.value ?? 0) <= miles;
  return {
    withinMaxDistance: sortLocationsArray(locations.filter(isWithin)),
    beyondMaxDistance: locations.filter((location) => !isWithin(location)),
  };
}

/** The same with brands in place of their locations. A brand that is close isn't listed again. */
export function useExploreSearch(
  locations: Location[],
  maxDistanceInMiles: number,
  limitDefaultCount?: number,
): LocationsSearch<Split<Brand>> {
  const search = useExploreLocationSearch(locations, { maxDistanceInMiles, limitDefaultCount });
  const results = useMemo(() => {
    const within = locationsToBrand(search.results.withinMaxDistance);
    const slugs = new Set(within.map(({ slug }) => slug));
    const beyond = locationsToBrand(search.results.beyondMaxDistance);
    return {
      withinMaxDistance: within,
      beyondMaxDistance: beyond.filter(({ slug }) => !slugs.has(slug)),
    };
  }, [search.results]);
  return { ...search, results };
}
