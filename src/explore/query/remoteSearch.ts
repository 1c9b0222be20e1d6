import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { deepEqual } from '@/core/equality';
import { entryOf, idOf, listOf, numberOf, required } from '@/core/wire';
import type { Coordinates } from '@/domain/position/ruler';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { regionToBoundingBoxString } from '@/locations/map/mapRegions';
import { SEARCH_LIFETIME } from './useInvalidator';

/** GET /api/v6/app/search?query=<text>[&bbox=<south>,<west>,<north>,<east>] */
export type SearchReply = {
  results?: { id: number; score: number }[] | null;
  /** When the text names a place. */
  center?: Coordinates | null;
  score_threshold?: number | null;
};

export type RemoteSearchResults = {
  /** Absent when the server made nothing of the text, which is not the same as finding nothing. */
  locationIds?: number[];
  /** By location id, but for those of 0. */
  scores?: Map<number, number>;
  center?: Coordinates;
  scoreThreshold: number;
};

type SearchParams = { query?: string; bbox?: string };

export async function fetchSearchResults(params: SearchParams): Promise<RemoteSearchResults> {
  const { data } = await SavoraAPI().get<SearchReply>('/api/v6/app/search', { params });
  const results = Array.isArray(data.results)
    ? listOf(data.results, ({ id, score }) => [idOf(id), numberOf(score) ?? 0] as const)
    : undefined;
  return {
    locationIds: results?.map(([id]) => id),
    scores: results && new Map(results.filter(([, score]) => score !== 0)),
    center: entryOf(data.center, ({ latitude, longitude }) => ({
      latitude: required(numberOf(latitude)),
      longitude: required(numberOf(longitude)),
    })),
    scoreThreshold: numberOf(data.score_threshold) ?? 0,
  };
}

let lastSearch: { params: SearchParams; arrivedAt: number; found: RemoteSearchResults } | undefined;

/** The server's search for the text. The last answer serves again while it is young. */
export async function getRemoteSearchResults({
  remoteQueryString: query,
  region,
}: SearchConfig): Promise<RemoteSearchResults> {
  const params = { query, bbox: region && regionToBoundingBoxString(region) };
  if (
    lastSearch &&
    now() - lastSearch.arrivedAt <= SEARCH_LIFETIME &&
    deepEqual(lastSearch.params, params)
  )
    return lastSearch.found;

  const found = await fetchSearchResults(params);
  lastSearch = { params, arrivedAt: now(), found };
  return found;
}
