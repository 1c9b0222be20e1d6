/*
 * Reads a location's menus, search results and highlights, and offers them to screens as hooks.
 * The fetchers turn each reply into the app's types before it is cached, and the queries share
 * `menuRead`, so an answer counts as fresh for an hour and a failed read is not retried.
 */
import { queryOptions, useQuery, useSuspenseQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { firstReadOf, queryClient } from '@/core/queryCache';
import { requiredListOf } from '@/core/wire';
import {
  type LocationMenusReply,
  type MenuHighlightsReply,
  responseWithAllMenu,
  transformApiMenu,
  transformApiMenuItem,
} from './locationMenu';

export async function fetchLocationMenu(locationId: number) {
  const { data } = await SavoraAPI().get<LocationMenusReply>(
    apiPath`/api/v6/app/locations/${locationId}/menus`,
  );
  return data.menus.map(transformApiMenu);
}

/**
 * The reply has the shape of the full menus, so the same transform serves, and a list can show
 * either.
 */
export async function searchLocationMenu(locationId: number, query: string) {
  const { data } = await SavoraAPI().get<LocationMenusReply>(
    apiPath`/api/v6/app/locations/${locationId}/menus/search`,
    { params: { query } },
  );
  return data.menus.map(transformApiMenu);
}

export async function fetchMenuHighlights(locationId: number) {
  const { data } = await SavoraAPI().get<MenuHighlightsReply>(
    apiPath`/api/v6/app/locations/${locationId}/menus/highlights`,
  );
  return requiredListOf(data.items, transformApiMenuItem);
}

// Offline a read fails at once: paused, it would leave the member in front of a spinner.
const menuRead = { staleTime: 3_600_000, retry: false, networkMode: 'always' } as const;

/**
 * The hook and the prefetch both use these options. Their keys must match, or menus fetched ahead
 * would not be found by the screen.
 */
const locationMenuQuery = (locationId: number | undefined) =>
  queryOptions({
    ...menuRead,
    queryKey: ['locationMenu', locationId],
    queryFn: () => (locationId === undefined ? [] : fetchLocationMenu(locationId)),
    // Without a location there is nothing to wait for.
    initialData: locationId === undefined ? [] : undefined,
  });

/** For a screen that waits as a whole, and leaves a failure to its error boundary. */
export function useLocationMenuSuspense(locationId: number | undefined) {
  const { data, isLoading, error } = useSuspenseQuery(locationMenuQuery(locationId));
  // False without a location, and also for a location whose list of menus is empty.
  return { data, isLoading, error, isMenuReady: data.length > 0 };
}

/**
 * Rejects when the read fails, as `fetchQuery` does, so callers have to handle that. Menus that
 * are still fresh come back without a request.
 */
export const prefetchLocationMenu = (locationId: number) =>
  queryClient.fetchQuery(locationMenuQuery(locationId));

const TYPING_PAUSE = 500;

export function useLocationMenuSearch(locationId: number | undefined) {
  // Follows every keystroke and feeds the field, while `text` lags behind and is what the server
  // is asked for.
  const [searchQuery, setSearchQuery] = useState('');
  const [text, setText] = useState('');
  useEffect(() => {
    // Each change cancels the wait before it: "so" followed 200 ms later by "soup" leads to one
    // search, 500 ms after "soup".
    const pause = setTimeout(() => setText(searchQuery), TYPING_PAUSE);
    return () => clearTimeout(pause);
  }, [searchQuery]);

  // Blank text asks nothing and leaves `data` undefined, which lets a screen tell "not searched
  // yet" from "nothing found". The menu of all is added by `select` on reading, so the cache holds
  // only the menus that were found.
  const query = useQuery({
    ...menuRead,
    queryKey: ['locationMenuSearch', locationId, text],
    queryFn: () => (locationId === undefined ? [] : searchLocationMenu(locationId, text)),
    enabled: text.trim() !== '',
    select: responseWithAllMenu,
  });
  const { data, isLoading, error } = query;
  return { data, isLoading, error, firstRead: firstReadOf(query), searchQuery, setSearchQuery };
}

export function useMenuHighlights(locationId: number) {
  const query = useQuery({
    ...menuRead,
    queryKey: ['menuHighlights', locationId],
    queryFn: () => fetchMenuHighlights(locationId),
    refetchOnWindowFocus: false,
  });
  const { data: items, isLoading, error } = query;
  return { items, isLoading, error, firstRead: firstReadOf(query) };
}
