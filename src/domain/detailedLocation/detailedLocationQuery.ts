import { queryOptions, useQuery, useSuspenseQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { queryClient } from '@/core/queryCache';
import { store } from '@/store/store';
import type { Location } from '../entities';
import { selectLocation } from '../selectors';
import { getLocation } from '../storeHooks';
import { convertDetailedLocation, type DetailedLocation } from './detailedLocation';
import type { DetailedLocationReply } from './detailedLocationRecords';

const HALF_AN_HOUR = 30 * 60_000;

export async function fetchDetailedLocation(id: number): Promise<DetailedLocationReply> {
  const { data } = await SavoraAPI().get<DetailedLocationReply>(
    apiPath`/api/v6/app/locations/${id}`,
    { limit: 10_000 },
  );
  return data;
}

const detailedLocationQuery = (id: number | undefined) =>
  queryOptions({
    queryKey: ['detailedLocation', id],
    queryFn: () => (id === undefined ? null : fetchDetailedLocation(id)),
    staleTime: HALF_AN_HOUR,
    // Else a member who comes back to a restaurant would wait for it again.
    gcTime: HALF_AN_HOUR,
    retry: 3,
    // Offline the read fails: paused, it would leave the member in front of a spinner.
    networkMode: 'always',
    refetchOnReconnect: true,
    // What the hooks make of a reply leads through the whole catalog: too far to compare.
    structuralSharing: false,
  });

/** Turns a reply into the location's details, anew when the catalog has changed. */
const useConversion = (existing: Location | undefined) =>
  useCallback(
    (reply: DetailedLocationReply | null) =>
      reply ? convertDetailedLocation(reply, existing) : null,
    [existing],
  );

const shown = (location: DetailedLocation | null | undefined) => ({
  location: location ?? undefined,
  brand: location?.getBrand(),
  isDetailed: Boolean(location),
});

/** Until the details are there, screens show the catalog's location. */
export function useDetailedLocation(id: number | undefined) {
  const existing = getLocation(id);
  const { data, isLoading, error, refetch } = useQuery({
    ...detailedLocationQuery(id),
    enabled: existing !== undefined,
    retryDelay: 1000,
    select: useConversion(existing),
  });
  return { ...shown(data), isLoading, error, refetch };
}

/** The same for a screen that waits as a whole, and leaves a failure to its error boundary. */
export function useDetailedLocationSuspense(id: number | undefined) {
  const { data, error, refetch } = useSuspenseQuery({
    ...detailedLocationQuery(id),
    retryDelay: 1000,
    select: useConversion(getLocation(id)),
  });
  return { ...shown(data), error, refetch };
}

/** What the restaurant says about itself; null while that is loading. */
export function useLocationSummary(id: number | undefined): string | null {
  const { brand, isLoading } = useDetailedLocation(id);
  return isLoading ? null : (brand?.summary?.trim() ?? '');
}

/** Loads the details of a location that is about to be shown. */
export async function prefetchDetailedLocation(id: number) {
  const existing = selectLocation(store.getState(), id);
  const reply = await queryClient.fetchQuery(detailedLocationQuery(id));
  if (!reply || !existing?.getBrand()) return undefined;
  const location = convertDetailedLocation(reply, existing);
  return { location, brand: location.getBrand() };
}
