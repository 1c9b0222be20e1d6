import { queryOptions, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { queryClient } from '@/core/queryCache';
import { numberOf, requiredListOf } from '@/core/wire';
import { prefetchOpenLocations } from '@/domain/hours/openNow';
import type { OpenAt, SearchConfig } from '@/domain/search/searchConfig';
import { SEARCH_LIFETIME, useInvalidator } from './useInvalidator';

/** GET /api/v5/locations/open-by-day-part?day_part=dinner[&day_of_week=FRIDAY] */
export type OpenByDayPartReply = { location_ids: number[] };

const noIds: number[] = [];

async function fetchOpenLocations({ dayPart, day }: OpenAt): Promise<number[]> {
  if (!dayPart) return noIds;
  if (dayPart === 'now') return (await prefetchOpenLocations()).locations;
  const { data } = await SavoraAPI().get<OpenByDayPartReply>('/api/v5/locations/open-by-day-part', {
    params: { day_part: dayPart, day_of_week: day },
  });
  return requiredListOf(data.location_ids, numberOf);
}

export const getOpenLocationCacheKey = ({ dayPart, day }: OpenAt = {}) => [
  'open-locations',
  dayPart,
  day,
];

const openLocationsQuery = (openAt: OpenAt = {}) =>
  queryOptions({
    queryKey: getOpenLocationCacheKey(openAt),
    queryFn: () => fetchOpenLocations(openAt),
    staleTime: SEARCH_LIFETIME,
    refetchOnWindowFocus: true,
    // A search waits for this read: offline it has to fail, not to pause.
    networkMode: 'always',
    refetchOnReconnect: true,
  });

export const getOpenLocations = (openAt?: OpenAt): Promise<number[]> =>
  queryClient.fetchQuery(openLocationsQuery(openAt));

/** `isLoading` holds while there is no answer, or only an old one. */
export function useOpenLocations(openAt?: OpenAt) {
  const isAsked = openAt?.dayPart !== undefined;
  const { data, isStale, refetch } = useQuery({ ...openLocationsQuery(openAt), enabled: isAsked });
  const isLoading = isAsked && isStale;

  const tick = useInvalidator(SEARCH_LIFETIME);
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a failure each tick tries again.
  useEffect(() => {
    if (isLoading) refetch({ cancelRefetch: false });
  }, [isLoading, refetch, tick]);

  return { openLocationIds: (isAsked && data) || noIds, isLoading };
}

/** The times that only the server can answer for. The catalog knows a day or a day part alone. */
export const openAtToAsk = ({ openAt }: SearchConfig = {}): OpenAt | undefined =>
  openAt?.dayPart === 'now' || (openAt?.dayPart && openAt.day) ? openAt : undefined;

/** The open ones among the listed ids, in the list's order. Without a list, all that are open. */
export function keepOpenIds(listed: number[] | undefined, openIds: number[]): number[] {
  if (!listed) return openIds;
  const open = new Set(openIds);
  return listed.filter((id) => open.has(id));
}
