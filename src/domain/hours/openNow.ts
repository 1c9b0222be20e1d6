import { queryOptions, useQuery } from '@tanstack/react-query';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { queryClient } from '@/core/queryCache';
import { listOf, numberOf, requiredListOf, textOf } from '@/core/wire';
import { oncePerRecord } from '../cachedSelector';
import { getLocation } from '../storeHooks';
import type { OpenStatus } from './openingHours';

/** GET /api/v5/locations/open-now: location ids of the whole network. */
export type OpenNowReply = {
  locations: number[];
  closing_soon: number[];
  opening_soon: number[];
  expires_at: string;
};

export type OpenNowLocations = {
  locations: number[];
  closingSoon: number[];
  openingSoon: number[];
  expiresAt: string;
};

type Sets = ReturnType<typeof toSets>;

// One reply serves every tile of a list.
const toSets = oncePerRecord(
  ({ locations, closingSoon, openingSoon, expiresAt }: OpenNowLocations) => ({
    locations: new Set(locations),
    closingSoon: new Set(closingSoon),
    openingSoon: new Set(openingSoon),
    expiresAt,
  }),
);

const openNowQuery = queryOptions({
  queryKey: ['open-now'],
  queryFn: async (): Promise<OpenNowLocations> => {
    const { data } = await SavoraAPI().get<OpenNowReply>('/api/v5/locations/open-now');
    return {
      locations: requiredListOf(data.locations, numberOf),
      closingSoon: listOf(data.closing_soon, numberOf),
      openingSoon: listOf(data.opening_soon, numberOf),
      expiresAt: textOf(data.expires_at) ?? '',
    };
  },
  // A search waits for this read: offline it has to fail, not to pause.
  networkMode: 'always',
  refetchOnReconnect: true,
});

export const prefetchOpenLocations = () => queryClient.fetchQuery(openNowQuery);

function findOpenStatus(sets: Sets | undefined, id: number | null | undefined): OpenStatus {
  if (!sets || id === null || id === undefined) return 'unknown';
  if (sets.closingSoon.has(id)) return 'closeSoon';
  if (sets.openingSoon.has(id)) return 'openingSoon';
  return sets.locations.has(id) ? 'open' : 'closed';
}

/** Which locations are open at present. */
export function useOpenNowLocations() {
  const { data, isLoading } = useQuery({
    ...openNowQuery,
    staleTime: 5 * 60_000,
    refetchOnWindowFocus: true,
    select: toSets,
  });
  return {
    data,
    isLoading,
    getLocationStatus: (id: number | null | undefined) => findOpenStatus(data, id),
  };
}

/** Where nobody has told the open days, a location that isn't open may still not be closed. */
export function useLocationOpenStatus(id: number | undefined): OpenStatus {
  const location = getLocation(id);
  const status = useOpenNowLocations().getLocationStatus(id);
  return status === 'open' || location?.openDays ? status : 'unknown';
}
