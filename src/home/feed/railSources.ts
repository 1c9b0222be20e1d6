// Where the kinds of rail find their locations, before a rail's own rules apply.
import { useMemo } from 'react';
import { cachedSelector } from '@/domain/cachedSelector';
import type { Brand, Location } from '@/domain/entities';
import { findClosestLocation } from '@/domain/position/distanceOrder';
import { selectAllLocations, selectLocationFinder, useSelector } from '@/domain/selectors';
import { getBrands, getLocations } from '@/domain/storeHooks';
import { selectOffersByLocation } from '@/domain/wallet/offerSelectors';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { useFavoriteSlugs } from './favorites';

/** Those that the rail names, in its order. A rail that names none draws from the whole catalog. */
export function useListedLocations(locationIds: number[]): Location[] {
  const listed = getLocations(locationIds);
  return useSelector((state) => (locationIds.length > 0 ? listed : selectAllLocations(state)));
}

/** Of each brand the location that is nearest to the member. */
export function useNearestLocations(brands: Brand[]): Location[] {
  const position = useSelector(({ geolocation }) => geolocation.position);
  return useMemo(
    () => brands.flatMap(({ locations }) => findClosestLocation(position, locations) ?? []),
    [brands, position],
  );
}

export const useFavoriteLocations = () => useNearestLocations(getBrands(useFavoriteSlugs()));

const selectOfferLocations = cachedSelector(
  [selectOffersByLocation, selectLocationFinder],
  (offers, findLocation) => [...offers.keys()].flatMap((id) => findLocation(id) ?? []),
);

/** Where the member can use an offer now, in the order of the offers. */
export const useOfferLocations = () => useSelector(selectOfferLocations);

export function useChallengeLocations(): Location[] {
  const { active } = useRewards();
  const ids = useMemo(
    () => [...new Set(active.flatMap(({ eligibleLocations }) => eligibleLocations ?? []))],
    [active],
  );
  return getLocations(ids);
}
