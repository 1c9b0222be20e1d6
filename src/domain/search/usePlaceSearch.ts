import { useEffect } from 'react';
import type { Location } from '../entities';
import type { SearchRecord } from './useQuickSearch';
import { useZipSearch, type ZipSearch } from './useZipSearch';

/**
 * What a text search finds as a place: at once when the text reads as one, else when nothing bears
 * its name. Nothing while the text isn't taken for a place.
 */
export function usePlaceSearch(
  { query, noResults }: Pick<SearchRecord<Location>, 'query' | 'noResults'>,
  locations: Location[],
  readsAsPlace: boolean,
): Pick<ZipSearch, 'results' | 'loading' | 'noResults'> | undefined {
  const places = useZipSearch(locations);
  const isPlace = readsAsPlace || (noResults && query.trim() !== '');
  useEffect(() => {
    if (isPlace && places.queryRef.current !== query) places.searchQuery(query);
  });
  if (!isPlace) return undefined;
  return places.query === query ? places : { results: [], loading: true, noResults: false };
}
