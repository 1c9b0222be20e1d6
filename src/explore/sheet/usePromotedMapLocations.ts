import { useMemo } from 'react';
import type { MaskName } from '@/domain/catalog/visibilityMask';
import type { Location } from '@/domain/entities';
import { findClosestLocation } from '@/domain/position/distanceOrder';
import { useSelector } from '@/domain/selectors';
import { getAvailableOffers, getLocations } from '@/domain/storeHooks';
import { useSimilarLocations } from '@/home/discovery/useSimilarLocations';

const SIMILAR = 4;
const SIMILAR_MILES = 20;

/** The nearest place that takes the promotion for new members, and a few that are like it. */
export function usePromotedMapLocations(appliedMask: readonly MaskName[] = []): Location[] {
  const promotion = getAvailableOffers(true).find(
    ({ type, restrictedToNewUsers }) => type === 'promotional' && restrictedToNewUsers,
  );
  const eligible = getLocations(promotion?.eligibleLocations, { appliedMask });
  const position = useSelector(({ geolocation }) => geolocation.position);
  const nearest = useMemo(() => findClosestLocation(position, eligible), [position, eligible]);
  const similar = useSimilarLocations(nearest?.id, SIMILAR_MILES, appliedMask);
  return useMemo(
    () => (nearest ? [nearest, ...similar.slice(0, SIMILAR)] : []),
    [nearest, similar],
  );
}
