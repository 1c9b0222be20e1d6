/*
 * Looks up the point that a text names and keeps the locations within a fixed radius of it. The
 * text is held in a ref as well as in state, so a search that has waited for its answer can see
 * whether it is still the current one. Only then does it write results and call back.
 */
import { useState } from 'react';
import { useRefState } from '@/core/hooks/useRefState';
import type { Location } from '../entities';
import { geocode } from '../geocode';
import { getLocationsInRadius } from '../position/distanceOrder';
import type { KeyPath } from './keySearch';
import type { SearchRecord } from './useQuickSearch';

/** In miles around the place. */
const SEARCH_RADIUS = 30;

export type ZipSearch = Omit<SearchRecord<Location>, 'search' | 'searchQuery'> & {
  /**
   * For callers that show loading before the search starts. They also need it when they clear the
   * text during a search, since a dropped answer leaves loading set.
   */
  setLoading: (loading: boolean) => void;
  search: (onResults?: (results: Location[], matches: KeyPath[]) => void) => Promise<Location[]>;
  searchQuery: (text: string) => Promise<Location[]>;
};

/** Finds the locations around the place that a text names. */
export function useZipSearch(locations: Location[]): ZipSearch {
  const [query, setQuery, queryRef] = useRefState('');
  const [loading, setLoading] = useState(false);
  const [noResults, setNoResults] = useState(false);
  const [results, setResults] = useState<Location[]>([]);

  const search: ZipSearch['search'] = async (onResults) => {
    // Remembered before the wait, to be compared with the ref after it.
    const text = queryRef.current;
    setLoading(true);
    setNoResults(false);
    const point = await geocode(text);
    // The member has typed on: an answer to the older text would show the wrong town.
    if (queryRef.current !== text) return [];

    const center = point && { lat: point.latitude, lng: point.longitude };
    // Without a point the search ends like one with no locations nearby: an empty list and
    // noResults set.
    const found = center ? getLocationsInRadius(center, SEARCH_RADIUS, locations) : [];
    setNoResults(found.length === 0);
    setLoading(false);
    setResults(found);
    onResults?.(found, []);
    return found;
  };

  return {
    loading,
    noResults,
    matches: [],
    results,
    query,
    queryRef,
    setQuery,
    setLoading,
    setResults,
    search,
    searchQuery(text) {
      // Asking again for the same text keeps the old results on show until the answer comes.
      if (text !== queryRef.current) setResults([]);
      setQuery(text);
      return search();
    },
    // SearchRecord's type asks for this function, but here a call rejects.
    asyncSearch: async () => {
      throw new Error('.asyncSearch not implemented for useZipSearch');
    },
  };
}
