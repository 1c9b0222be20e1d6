/*
 * Loads the marketing guides of a location through React Query, cached by location id and fresh
 * for an hour; without an id, or when disabled, nothing is fetched.
 */
import { useQuery } from '@tanstack/react-query';
import { fetchMarketingGuides } from '@/domain/marketingGuides';

const AN_HOUR = 3_600_000;

export function useLocationMarketingGuides(locationId: number | undefined, enabled = true) {
  const { data, isLoading, error } = useQuery({
    queryKey: ['locationMarketingGuides', locationId],
    queryFn: () => fetchMarketingGuides({ locationId }),
    enabled: enabled && locationId !== undefined,
    staleTime: AN_HOUR,
    retry: false,
  });
  return { guides: data?.data, isLoading, error };
}
