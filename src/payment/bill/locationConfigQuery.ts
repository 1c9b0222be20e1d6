import { queryOptions, useQuery, useSuspenseQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { queryClient } from '@/core/queryCache';
import {
  type LocationConfigReply,
  type LocationRedemptionConfig,
  toLocationConfig,
} from './locationConfig';

type LocationId = number | null | undefined;

export async function getLocationConfig(id: LocationId): Promise<LocationRedemptionConfig | null> {
  if (!id) return null;
  const path = apiPath`/api/v6/app/locations/${id}/payment`;
  return toLocationConfig((await SavoraAPI().get<LocationConfigReply>(path)).data);
}

const KEY = 'LocationRedemptionConfig';

export const locationConfigQuery = (id: LocationId) =>
  queryOptions({
    queryKey: [KEY, id],
    queryFn: () => getLocationConfig(id),
    networkMode: 'always',
    staleTime: 30_000,
  });

const FEW_RETRIES = { retry: 3, retryDelay: 1000 };

const TIME_LIMIT = 90_000;

/** The caller waits as long as one attempt may take. The fetch goes on, and still fills the cache. */
export async function prefetchLocationRedemptionConfig(id: LocationId) {
  if (!id) return null;
  const fetching = queryClient.fetchQuery({ ...locationConfigQuery(id), ...FEW_RETRIES });
  return SavoraAPI().withTimeout(fetching, TIME_LIMIT);
}

/** Tries until it has an answer. */
export function useLocationRedemptionConfig(id: LocationId) {
  const { data, isLoading, refetch } = useQuery({
    ...locationConfigQuery(id),
    enabled: Boolean(id),
    retry: true,
  });
  return { data: data ?? undefined, isLoading, refetch };
}

/** The screen waits for it, and a final failure goes to the error boundary. */
export const useLocationRedemptionConfigSuspense = (id: LocationId) =>
  useSuspenseQuery({
    ...locationConfigQuery(id),
    ...FEW_RETRIES,
    // Without a location there is nothing to wait for.
    initialData: id ? undefined : null,
  }).data;

/** A waiting read throws the failure that the cache holds, and would never ask again. */
export const forgetFailedLocationConfigs = () =>
  queryClient.removeQueries({
    queryKey: [KEY],
    predicate: ({ state }) => state.status === 'error' && state.data === undefined,
  });
