import { queryOptions, skipToken, useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/queryCache';
import { fetchMarketingGuide, type MarketingGuide } from '@/domain/marketingGuides';

const HOUR = 3_600_000;

const guideQuery = (id: number | undefined) =>
  queryOptions({
    queryKey: [['marketing-guides'], id],
    queryFn: id === undefined ? skipToken : () => fetchMarketingGuide(id),
    staleTime: HOUR,
    gcTime: HOUR,
    retry: false,
    // A search waits for this read: offline it has to fail, not to pause.
    networkMode: 'always',
    refetchOnReconnect: true,
  });

/** Loads a guide that is about to be shown. Without one its restaurants show in another order. */
export const prefetchMarketingGuide = (id: number): Promise<MarketingGuide | undefined> =>
  queryClient.fetchQuery(guideQuery(id)).catch(() => undefined);

export function useMarketingGuide(id: number | undefined) {
  const { data: guide, isLoading, error } = useQuery(guideQuery(id));
  return { guide, isLoading, error };
}
