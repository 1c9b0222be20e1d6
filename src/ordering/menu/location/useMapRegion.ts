import { useCallback, useRef, useState } from 'react';
import type { Location } from '@/domain/entities';
import { useGeoLocation } from '@/domain/position/devicePosition';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { type Coordinates, isLocated } from '@/domain/position/ruler';
import { INITIAL_MAP, regionAround } from '@/locations/map/mapRegions';

/** What the map shows at the moment, how to tell of a change, and where it starts. */
export function useMapRegion(locations: Location[] = []) {
  const { currentPosition } = useGeoLocation();
  const [initial] = useState(() => startRegion(currentPosition, locations));
  const region = useRef(initial);
  const onRegionChange = useCallback((shown: Region) => {
    region.current = shown;
  }, []);
  return [region, onRegionChange, initial] as const;
}

/** Of a brand with four locations or more, one is likely to be close by. */
function startRegion(position: Partial<Coordinates> | null | undefined, locations: Location[]) {
  if (!isLocated(position)) return INITIAL_MAP.US;
  if (!locations[3]?.location) return regionAround(position, 1);
  return shiftRegionByPercentage(regionAround(position, 0.1), { y: 0.2 });
}

/** Moves the centre south and west, by fractions of the spans. */
export const shiftRegionByPercentage = (region: Region, { x = 0, y = 0 }): Region => ({
  ...region,
  latitude: region.latitude - y * Math.abs(region.latitudeDelta),
  longitude: region.longitude - x * Math.abs(region.longitudeDelta),
});
