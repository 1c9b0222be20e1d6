import { queryOptions, skipToken, useQuery } from '@tanstack/react-query';
import type { DateTime } from 'luxon';
import { useMemo } from 'react';
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { deepEqual } from '@/core/equality';
import { queryClient } from '@/core/queryCache';
import type { BasketLine } from './basketLine';
import { type OrderMenuFeed, type OrderMenuReply, unpackFeed } from './menuFeed';
import { convertFeed, orderMenuAt } from './orderMenuData';
import { stockAfter } from './stock';

export async function fetchMenu(locationId: number): Promise<OrderMenuFeed> {
  const { data } = await SavoraAPI().get<OrderMenuReply>(
    apiPath`/api/v5/orders/${locationId}/menu.json`,
  );
  const feed = unpackFeed(data);
  // A broken feed fails the read here, instead of the page that draws it.
  convertFeed(feed);
  return feed;
}

export const orderMenuQuery = (locationId: number | undefined) =>
  queryOptions({
    queryKey: ['order', locationId],
    queryFn: locationId === undefined ? skipToken : () => fetchMenu(locationId),
    staleTime: 600_000,
    retry: false,
    // Without a connection the read fails. Paused, it would leave the menu page waiting.
    networkMode: 'always',
    // A mix of the two feeds would have to be converted once more.
    structuralSharing: (former, next) => (deepEqual(former, next) ? former : next),
  });

/**
 * Reads the menu anew after a refusal, which may know of a sold-out item before the menu does. Where the menu
 * has some left, and the basket wants more, that is why it was refused.
 */
export async function learnSoldOut(
  locationId: number | undefined,
  itemIds: string[],
  basket: BasketLine[],
) {
  const query = orderMenuQuery(locationId);
  await queryClient.fetchQuery({ ...query, staleTime: 0 }).catch(() => {});
  queryClient.setQueryData(query.queryKey, (feed) => {
    if (!feed) return undefined;
    const stock = feed.availability ?? {};
    const remaining = stockAfter(stock, basket);
    const hasFewerThanWanted = (id: string) => Number(stock[id]) > 0 && (remaining[id] ?? 0) < 0;
    const soldOut = itemIds
      .filter((id) => !hasFewerThanWanted(id))
      .map((id) => [id, 'OUT_OF_STOCK']);
    return { ...feed, availability: { ...stock, ...Object.fromEntries(soldOut) } };
  });
}

type LoaderOptions = {
  /** In the location's time zone. */
  pickupDate: DateTime;
  /** Whether the location takes orders for that time. */
  pickupAvailable: boolean;
  enabled?: boolean;
};

/** A location's menus, each marked with whether it is served at the pickup time. */
export function useOrderMenuLoader(
  locationId: number | undefined,
  { pickupDate, pickupAvailable, enabled = true }: LoaderOptions,
) {
  const query = useQuery({ ...orderMenuQuery(locationId), enabled });
  const { data: feed, isLoading, refetch, error, isError, isSuccess } = query;
  const minute = pickupDate.startOf('minute').toISO();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the pickup time counts by the minute.
  const data = useMemo(
    () => feed && orderMenuAt(feed, pickupDate, pickupAvailable),
    [feed, minute, pickupAvailable],
  );
  return { data, isLoading, refetch, error, isError, isSuccess };
}
