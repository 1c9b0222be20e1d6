import { skipToken, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { listOf, textOf } from '@/core/wire';
import type { MaskName } from '@/domain/catalog/visibilityMask';
import type { Location } from '@/domain/entities';
import { useAllLocationsNearUser } from '@/domain/position/proximityHooks';
import { firstOfEachBrand } from '../feed/carouselRules';

/** GET /api/v5/current_user/recommendations/locations/:id */
export type SimilarLocationsReply = { brands?: string[] | null };

/** The slugs of the brands that are like the location. Nothing on any failure. */
export async function getSimilarLocations(locationId: number) {
  try {
    const { data } = await SavoraAPI().get<SimilarLocationsReply>(
      apiPath`/api/v5/current_user/recommendations/locations/${locationId}`,
    );
    return { brands: listOf(data.brands, textOf) };
  } catch {
    return undefined;
  }
}

/** Of each similar brand the location nearest to the member, nearest first. */
export function useSimilarLocations(
  locationId: number | undefined,
  miles: number,
  appliedMask?: readonly MaskName[],
): Location[] {
  const { data: slugs } = useQuery({
    queryKey: ['similarLocations', locationId],
    queryFn:
      locationId === undefined
        ? skipToken
        : async () => (await getSimilarLocations(locationId))?.brands ?? [],
    retry: false,
  });
  // Without a brand to look for, nothing has to be searched.
  const count = slugs?.length ? undefined : 0;
  const nearby = useAllLocationsNearUser({ count, miles, appliedMask });

  return useMemo(() => {
    const similar = new Set(slugs);
    return firstOfEachBrand(
      nearby.filter(({ isLoyalty, brandSlug }) => !isLoyalty && similar.has(brandSlug)),
    );
  }, [slugs, nearby]);
}
