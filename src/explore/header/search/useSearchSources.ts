import { useEffect, useMemo, useRef, useState } from 'react';
import { useTracking } from '@/core/events/tracking';
import { useLatest } from '@/core/hooks/useLatest';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { useExploreLocationSearch } from '@/domain/search/useExploreSearch';
import { useTagSearch } from '@/domain/search/useTagSearch';
import { getAllLocations } from '@/domain/storeHooks';
import { useFilteredLocations } from '@/explore/query/useFilteredLocations';
import { useAddressSearch } from '@/ordering/address/useAddressSearch';
import { useFeature } from '@/store/features';
import { everywhere } from './searchChoices';

const TYPING_PAUSE = 500;
const appliedMask = ['hideAutocomplete'] as const;

/** Looks for a text among the restaurants that pass the map's filters, among tags and among addresses. */
export function useSearchSources(config: SearchConfig) {
  const { log } = useTracking();
  const { suggestedSearches } = useFeature();
  const [searchQuery, setSearchQuery] = useState(config.remoteQueryString ?? '');
  const [loading, setLoading] = useState(searchQuery !== '');
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const candidates = useFilteredLocations(
    getAllLocations({ appliedMask }),
    useMemo(() => everywhere(config), [config]),
  );
  const locations = useExploreLocationSearch(candidates.locations, {
    maxDistanceInMiles: 50,
    // Without a text the suggestions stand in place of the nearest restaurants.
    limitDefaultCount: suggestedSearches.active ? 0 : 20,
  });
  const tags = useTagSearch();
  const addresses = useAddressSearch();

  function searchWithQuery(text: string) {
    clearTimeout(pause.current);
    try {
      log('search_locations', { search_text: text });
      setSearchQuery(text);
      tags.searchQuery(text);
      locations.searchQuery(text);
      void addresses.search(text, config.region);
    } catch {
      // What was found up to here shows.
    }
    setLoading(false);
  }
  const latestSearch = useLatest(searchWithQuery);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the map's text is searched once, on opening.
  useEffect(() => {
    if (searchQuery) searchWithQuery(searchQuery);
    return () => clearTimeout(pause.current);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the candidates may come after the text, as with a filter that asks the server.
  useEffect(() => {
    if (locations.queryRef.current) locations.search();
  }, [candidates.locations]);

  return {
    /** The text that the results are for. */
    searchQuery,
    loading: loading || candidates.loading,
    tagResults: tags.results,
    brandLocationResults: locations.results,
    geoResults: locations.query ? addresses.results.slice(0, 3) : [],
    searchWithQuery,
    /** Searches once the member has stopped typing. */
    searchSoon(text: string) {
      setLoading(true);
      clearTimeout(pause.current);
      pause.current = setTimeout(() => latestSearch.current(text), TYPING_PAUSE);
    },
  };
}
