import { createSyncStoragePersister } from '@tanstack/query-sync-storage-persister';
import { type NotifyOnChangeProps, QueryClient, useQuery } from '@tanstack/react-query';
import type { PersistQueryClientOptions } from '@tanstack/react-query-persist-client';
import { useState } from 'react';
import { keepEqualParts } from './equality';
import { parse, stringify } from './json';
import { defaultMMKVInstance } from './keyValueStores';

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { gcTime: 30_000, staleTime: 60_000, structuralSharing: keepEqualParts },
  },
});

export const clientPersister = createSyncStoragePersister({
  storage: {
    getItem: (key) => defaultMMKVInstance.getString(key) ?? null,
    setItem: (key, value) => defaultMMKVInstance.set(key, value),
    removeItem: (key) => defaultMMKVInstance.delete(key),
  },
  serialize: stringify,
  deserialize: (text) => parse(text) as never,
});

export const persistOptions: Omit<PersistQueryClientOptions, 'queryClient'> = {
  persister: clientPersister,
  dehydrateOptions: {
    shouldDehydrateQuery: ({ state, meta }) => state.status === 'success' && meta?.persist === true,
  },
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

type PersistedQueryOptions<T> = {
  /** The query fetches only through `update`. */
  disableInitialFetch?: boolean;
  /** Fetch again when the app comes back to the front. */
  updateOnAppState?: boolean;
  pollInterval?: number;
  notifyOnChangeProps?: NotifyOnChangeProps;
  refetchOnMount?: boolean | 'always';
  staleTime?: number;
  /** What is shown while there is no data. Read once. */
  initialState?: T;
};

/** A server read that is there again at once after a restart. */
export function usePersistedQuery<T>(
  key: string,
  fetcher: () => Promise<T>,
  options: PersistedQueryOptions<T>,
) {
  const [initialState] = useState(options.initialState);
  const query = useQuery({
    queryKey: [key],
    queryFn: fetcher,
    retry: false,
    meta: { persist: true },
    enabled: !options.disableInitialFetch,
    refetchOnWindowFocus: options.updateOnAppState,
    refetchInterval: options.pollInterval,
    notifyOnChangeProps: options.notifyOnChangeProps,
    refetchOnMount: options.refetchOnMount,
    staleTime: options.staleTime,
  });
  return {
    data: query.data ?? initialState,
    error: query.error,
    loading: query.isLoading,
    update: async () => (await query.refetch()).data,
  };
}
