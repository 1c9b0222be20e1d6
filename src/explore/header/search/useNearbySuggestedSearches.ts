import { useMemo } from 'react';
import { useMemoEnhanced } from '@/core/hooks/useMemoEnhanced';
import type { Location } from '@/domain/entities';
import { useGeoLocation } from '@/domain/position/devicePosition';
import { locationProximityCache } from '@/domain/position/LocationProximityCache';
import { useAllLocationsNearUser } from '@/domain/position/proximityHooks';
import { type Coordinates, getDistance, isLocated } from '@/domain/position/ruler';
import { neighborhoodOf, themesOf } from './searchThemes';

const appliedMask = ['hideAutocomplete'] as const;

/** What is worth searching for around the member: every such theme, or so many of them by chance. */
export function useNearbySuggestedSearches(count?: number) {
  const { currentPosition } = useGeoLocation();
  const nearest = useAllLocationsNearUser({ count: 100, appliedMask });

  const suggestionsCenter = useMemoEnhanced<Coordinates | undefined>(
    (center) => {
      if (!isLocated(currentPosition)) return undefined;
      return center && getDistance(center, currentPosition, 'miles') <= 1
        ? center
        : currentPosition;
    },
    [currentPosition],
  );

  const suggestions = useMemo(() => {
    const themes = suggestionsCenter ? themesOf(neighborhoodOf(nearest, milesTo)) : [];
    return count === undefined ? themes : drawLots(themes, count);
  }, [suggestionsCenter, nearest, count]);

  return { suggestions, suggestionsCenter };
}

const milesTo = (location: Location) => locationProximityCache.toLocation(location)?.value;

const drawLots = <T>(list: T[], count: number): T[] =>
  list
    .map((item) => ({ item, lot: Math.random() }))
    .sort((one, other) => one.lot - other.lot)
    .slice(0, count)
    .map(({ item }) => item);
