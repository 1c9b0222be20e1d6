import { createSyncStoragePersister } from '@tanstack/query-sync-storage-persister';
import {
  type NotifyOnChangeProps,
  onlineManager,
  QueryClient,
  queryOptions,
  type UseQueryResult,
  useQuery,
} from '@tanstack/react-query';
import type {
  PersistedClient,
  PersistQueryClientOptions,
} from '@tanstack/react-query-persist-client';
import { useCallback, useState } from 'react';
import { device } from '@/platform/system/device';
import { now } from './clock';
import { keepEqualParts } from './equality';
import { parse, seal, stringify, unseal } from './json';
import { defaultMMKVInstance } from './keyValueStores';

export const USUAL_STALE_TIME = 60_000;

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { gcTime: 30_000, staleTime: USUAL_STALE_TIME, structuralSharing: keepEqualParts },
    // Made offline, a mutation fails at once. Paused, it would fire by itself long after the press.
    mutations: { networkMode: 'always' },
  },
});

export const clientPersister = createSyncStoragePersister({
  storage: {
    getItem: (key) => unseal(defaultMMKVInstance.getString(key)) ?? null,
    setItem: (key, value) => defaultMMKVInstance.set(key, seal(value)),
    removeItem: (key) => defaultMMKVInstance.delete(key),
  },
  serialize: (saved) => stringify(withoutFailures(saved)),
  deserialize: (text) => withPastTimes(parse(text) as PersistedClient),
});

type SavedState = PersistedClient['clientState']['queries'][number]['state'];

const withStates = (saved: PersistedClient, change: (state: SavedState) => SavedState) => ({
  ...saved,
  clientState: {
    ...saved.clientState,
    queries: saved.clientState.queries.map((query) => ({ ...query, state: change(query.state) })),
  },
});

/** The next start gets a query's last good data, and nothing of a fetch that failed after it. */
const withoutFailures = (saved: PersistedClient) =>
  withStates(saved, (state) => ({
    ...state,
    status: 'success',
    error: null,
    fetchFailureReason: null,
  }));

/** What was fetched while the device's clock was ahead would pass for fresh until that time. */
const withPastTimes = (saved: PersistedClient) =>
  withStates(saved, (state) => ({
    ...state,
    dataUpdatedAt: state.dataUpdatedAt > now() ? 0 : state.dataUpdatedAt,
  }));

/** Once collected, a query would be missing from the next save. */
const NEVER_COLLECTED = { gcTime: Number.POSITIVE_INFINITY };

export const persistOptions: Omit<PersistQueryClientOptions, 'queryClient'> = {
  persister: clientPersister,
  // Another version of the app may have saved its records in another form.
  buster: device.version,
  dehydrateOptions: {
    shouldDehydrateQuery: ({ state, meta }) => meta?.persist === true && state.data !== undefined,
    shouldDehydrateMutation: () => false,
  },
  hydrateOptions: { defaultOptions: { queries: NEVER_COLLECTED } },
};

export const clearClientCache = () => queryClient.clear();

let onQueryClientHydrationEnd = () => {};
const hydrated = new Promise<void>((resolve) => {
  onQueryClientHydrationEnd = resolve;
});

/** Called when the restore has ended, with or without data: nobody may wait for ever. */
export const onQueryClientHydrationSuccess = () => onQueryClientHydrationEnd();

export async function getClientValueAfterHydration<T>(key: string[]): Promise<T | undefined> {
  await hydrated;
  return queryClient.getQueryData<T>(key);
}

/**
 * A server read that is there again at once after a restart. Every reader goes through these
 * options: a fetch without them would take the query out of the save.
 */
export const persistedQuery = <T>(key: string, fetcher: () => Promise<T>) =>
  queryOptions({
    queryKey: [key],
    queryFn: fetcher,
    retry: false,
    meta: { persist: true },
    ...NEVER_COLLECTED,
  });

export type PersistedQueryOptions<T> = {
  /** The query fetches only through `update`. */
  disableInitialFetch?: boolean;
  /** Fetch again when the app comes back to the front. */
  updateOnAppState?: boolean;
  pollInterval?: number;
  notifyOnChangeProps?: NotifyOnChangeProps;
  refetchOnMount?: boolean | 'always';
  staleTime?: number;
  /** Leaves out what the caller doesn't read, so that a change of it draws nothing. */
  select?: (data: T) => T;
  /** What is shown while there is no data. Read once. */
  initialState?: T;
};

/** What a `LoadState` needs, for as long as a query has nothing to show. */
export const firstReadOf = (query: UseQueryResult) =>
  query.data === undefined
    ? { error: query.error, isPaused: query.isPaused, refetch: query.refetch }
    : undefined;

/** A `persistedQuery` for a screen. */
export function usePersistedQuery<T>(
  key: string,
  fetcher: () => Promise<T>,
  options: PersistedQueryOptions<T>,
) {
  const [initialState] = useState(options.initialState);
  const query = useQuery({
    ...persistedQuery(key, fetcher),
    enabled: !options.disableInitialFetch,
    refetchOnWindowFocus: options.updateOnAppState,
    refetchInterval: options.pollInterval,
    notifyOnChangeProps: options.notifyOnChangeProps,
    refetchOnMount: options.refetchOnMount,
    staleTime: options.staleTime,
    select: options.select,
  });
  const { refetch } = query;
  // It stays the same function, for effects that start over with each new one.
  const update = useCallback(async () => {
    const fetched = refetch();
    // Offline the fetch waits for a connection. The caller would go on long after the member's press.
    return onlineManager.isOnline() ? (await fetched).data : queryClient.getQueryData<T>([key]);
  }, [refetch, key]);
  return {
    data: query.data ?? initialState,
    error: query.error,
    loading: query.isLoading,
    firstRead: firstReadOf(query),
    update,
  };
}
