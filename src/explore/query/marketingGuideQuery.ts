import { queryClient } from '@/core/queryCache';
import { fetchMarketingGuide, type MarketingGuide } from '@/domain/marketingGuides';

const HOUR = 3_600_000;

/** Loads a guide that is about to be shown. Without one its restaurants show in another order. */
export const prefetchMarketingGuide = (id: number): Promise<MarketingGuide | undefined> =>
  queryClient
    .fetchQuery({
      queryKey: [['marketing-guides'], id],
      queryFn: () => fetchMarketingGuide(id),
      staleTime: HOUR,
      gcTime: HOUR,
    })
    .catch(() => undefined);
