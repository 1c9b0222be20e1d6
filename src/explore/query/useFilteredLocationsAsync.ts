import { useCallback, useEffect, useRef, useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useAppStateStore } from '@/core/appState';
import { wait } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import { useRefState } from '@/core/hooks/useRefState';
import type { Location } from '@/domain/entities';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { useFavoriteSlugs } from '@/home/feed/favorites';
import { markerIndexOf } from '@/locations/map/markers/markerIndex';
import { isFilterSet } from '../filters/exploreFilterModel';
import { filterLocations } from './filterLocations';
import { prefetchMarketingGuide } from './marketingGuideQuery';
import { getOpenLocations, keepOpenIds, openAtToAsk } from './openLocations';
import { getRemoteSearchResults } from './remoteSearch';
import { ScoreRelevanceIndex } from './ScoreRelevanceIndex';
import { SEARCH_LIFETIME, useInvalidator } from './useInvalidator';

export type SearchResult = {
  loading: boolean;
  locations: Location[];
  /** Its answers are positions in `locations`. */
  index: GeoSpatialIndex;
  /** Some of the catalog is left out. */
  filterWasApplied: boolean;
  /** The server answered the text with a list, even an empty one. Absent after a failure. */
  remoteQueryHadEffect?: boolean;
  /** The place that the text names. */
  center?: Coordinates;
  scoreRelevanceIndex: ScoreRelevanceIndex;
};

export type FilteredLocationsResult = SearchResult & {
  error?: SavoraError;
  lastUsedSearchConfig?: SearchConfig;
  /** Rejects only when a newer search has taken its place. A failure gives the empty result. */
  applySearchConfig(config: SearchConfig, showLoading?: boolean): Promise<SearchResult>;
  resetSearchConfig(): void;
  resetError(): void;
};

const emptyResult: SearchResult = {
  loading: false,
  locations: [],
  index: new GeoSpatialIndex([]),
  filterWasApplied: true,
  scoreRelevanceIndex: new ScoreRelevanceIndex({ threshold: 0, scores: new Map() }),
};

const loadingResult: SearchResult = { ...emptyResult, loading: true };

const cancelled = () =>
  new SavoraError('Search was cancelled', 'Cancelled', 'filter_search_cancelled');

/** The results of a screen's search, with all that the server has to add, and kept up to date. */
export function useFilteredLocationsAsync(
  allLocations: Location[],
  initialConfig?: SearchConfig,
): FilteredLocationsResult {
  const [result, setResult] = useState(loadingResult);
  const [error, setError] = useState<SavoraError>();
  const [lastUsedSearchConfig, setLastConfig, lastConfig] = useRefState(initialConfig);
  const [keepKnownList] = useState(listMemory);
  const catalog = useLatest(allLocations);
  const searchNumber = useRef(0);

  const run = useCallback(
    async (config: SearchConfig) => {
      const own = searchNumber.current;
      const isNewest = () => own === searchNumber.current;
      setError(undefined);
      const found = await search(config, () => catalog.current, isNewest).catch((failure) => {
        if (isNewest()) setError(SavoraError.fromUnknown(failure));
        return emptyResult;
      });
      if (!isNewest()) throw cancelled();
      const kept = keepKnownList(found, config);
      // A touch gets through before each step: the map would else cluster them while it renders.
      await wait(0);
      markerIndexOf(kept.locations, true);
      await wait(0);
      if (!isNewest()) throw cancelled();
      setResult(kept);
      return kept;
    },
    [catalog, keepKnownList],
  );
  const applySearchConfig = useCallback(
    (config: SearchConfig, showLoading = true) => {
      searchNumber.current += 1;
      setLastConfig(config);
      if (showLoading) setResult(loadingResult);
      return run(config);
    },
    [setLastConfig, run],
  );
  const resetError = useCallback(() => setError(undefined), []);
  const resetSearchConfig = useCallback(() => {
    searchNumber.current += 1;
    setError(undefined);
    setResult(loadingResult);
    setLastConfig(undefined);
  }, [setLastConfig]);

  useWhenOutdated(allLocations.length, () => {
    // The same search once more, so a run that the member waits for goes on. It rejects when the
    // member starts another one meanwhile.
    if (lastConfig.current) run(lastConfig.current).catch(() => {});
  });

  return {
    ...result,
    error,
    lastUsedSearchConfig,
    applySearchConfig,
    resetSearchConfig,
    resetError,
  };
}

async function search(
  config: SearchConfig,
  getCatalog: () => Location[],
  isWanted: () => boolean,
): Promise<SearchResult> {
  const remote = await (config.remoteQueryString ? getRemoteSearchResults(config) : undefined);
  if (!isWanted()) throw cancelled();

  const guide = config.guide && (await prefetchMarketingGuide(config.guide.id));
  const listedIds = remote?.locationIds ?? config.locationIds;
  const openAt = openAtToAsk(config);
  const locationIds = openAt ? keepOpenIds(listedIds, await getOpenLocations(openAt)) : listedIds;

  const catalog = getCatalog();
  const brandOrder = guide?.brandOrder ?? config.brandOrder;
  const { locations, index } = filterLocations(catalog, { ...config, locationIds, brandOrder });
  return {
    loading: false,
    locations,
    index,
    filterWasApplied: locations.length !== catalog.length,
    remoteQueryHadEffect: remote?.locationIds !== undefined,
    center: remote?.center,
    scoreRelevanceIndex: new ScoreRelevanceIndex({
      threshold: remote?.scoreThreshold ?? 0,
      scores: remote?.scores ?? new Map(),
    }),
  };
}

/**
 * The map clusters each new list anew, which takes long for thousands. So the same locations come as
 * the same list: those of the last search, and those that show without any filter.
 */
function listMemory() {
  const lists = new Map<boolean, Pick<SearchResult, 'locations' | 'index'>>();
  return (found: SearchResult, config: SearchConfig): SearchResult => {
    const { locations, index } = found;
    const known = lists.get(isFilterSet(config));
    const isSame =
      known?.locations.length === locations.length &&
      known.locations.every((one, at) => one === locations[at]);
    if (isSame) return { ...found, ...known };
    lists.set(isFilterSet(config), { locations, index });
    return found;
  };
}

/** Calls at first and whenever results may have changed; away from the front, once it is back. */
function useWhenOutdated(locationCount: number, refresh: () => void) {
  const { status = 'active', timestamp } = useAppStateStore();
  const tick = useInvalidator(SEARCH_LIFETIME);
  const favorites = useFavoriteSlugs();
  const situation = [
    tick,
    Math.floor(timestamp / SEARCH_LIFETIME),
    locationCount,
    favorites,
  ].join();

  const refreshedFor = useRef<string>(undefined);
  useEffect(() => {
    if (status !== 'active' || refreshedFor.current === situation) return;
    refreshedFor.current = situation;
    refresh();
  });
}
