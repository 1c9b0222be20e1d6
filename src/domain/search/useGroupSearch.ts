/*
 * Searches groups through their locations, which it flattens into one list and folds back into
 * groups once something is found. The place search follows the query of the text search, so
 * callers set a single text. Nearby groups win when there are some, then come the text's matches,
 * and an empty query gives the filtered default list.
 */
import { useMemo } from 'react';
import { isCityState, isZipCode } from '../catalog/places';
import type { BrandGroup } from '../entities';
import { locationsToGroups, locationsToGroupTree } from './grouping';
import { usePlaceSearch } from './usePlaceSearch';
import { type LocationsSearch, useQuickSearch } from './useQuickSearch';

const keyPaths = [
  'name',
  'groupName',
  'brandName',
  'location.city',
  'location.stateCode',
  'location.cityState',
  'location.state',
  'location.zipCode',
];

/** Finds groups by their locations. Without a text it gives those that the member can use. */
export function useGroupSearch(
  groups: BrandGroup[],
  limit?: number,
  includeAll = false,
): LocationsSearch<BrandGroup[]> {
  // Kept while the groups stay the same array, because folded text is stored per list.
  const locations = useMemo(
    () => groups.flatMap(({ brands }) => brands.flatMap((brand) => brand.locations)),
    [groups],
  );
  const byText = useQuickSearch(locations, keyPaths);
  const { query } = byText;
  const byPlace = usePlaceSearch(byText, locations, isZipCode(query) || isCityState(query));

  const first = useMemo(() => {
    const isShown = ({ isLoyalty, isDiscoverable, balance }: BrandGroup) =>
      includeAll || (!isLoyalty && isDiscoverable) || balance > 0;
    // A limit of 0 means no limit, as slice then gets undefined.
    return groups.filter(isShown).slice(0, limit || undefined);
  }, [groups, limit, includeAll]);
  const named = useMemo(() => locationsToGroupTree(byText.results), [byText.results]);
  const nearby = useMemo(() => locationsToGroups(byPlace?.results ?? []), [byPlace?.results]);

  // A place search that is loading or empty falls through, so matches by text show until there are
  // nearby groups to replace them.
  if (byPlace?.results.length) return { ...byText, results: nearby, loading: byPlace.loading };
  return { ...byText, results: query === '' ? first : named };
}
