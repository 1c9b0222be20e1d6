import { useMemo } from 'react';
import type { GeoPosition } from '@/store/records/geoPosition';
import { applyVisibilityMask, type MaskName, useSurfaces } from '../catalog/visibilityMask';
import type { Location } from '../entities';
import { selectAllLocations, selectLocationsSpatialIndex, useSelector } from '../selectors';
import { findClosestLocation, sortLocationsArray } from './distanceOrder';
import type { GeoSpatialIndex } from './GeoSpatialIndex';
import { type LocationProximity, locationProximityCache } from './LocationProximityCache';
import { type Coordinates, isLocated } from './ruler';

const usePosition = () => useSelector(({ geolocation }) => geolocation.position);

/** The member's distance to a location. It follows the member. */
export function useLocationProximity(
  location: Pick<Location, 'location'> | null | undefined,
): LocationProximity | undefined {
  usePosition();
  return locationProximityCache.toLocation(location);
}

export function useCoordinatesProximity(
  place: Partial<Coordinates> | null | undefined,
): LocationProximity | undefined {
  usePosition();
  return locationProximityCache.toCoordinates(place);
}

export function useClosestLocation(locations: Location[] | null | undefined): Location | undefined {
  const position = usePosition();
  return useMemo(() => findClosestLocation(position, locations), [position, locations]);
}

export const useClosestProximity = (locations: Location[] | null | undefined) =>
  useLocationProximity(useClosestLocation(locations));

/** Nearest to the member first, sorted again when the member has moved. */
export function useSortedLocations(locations: Location[] | null | undefined): Location[] {
  const position = usePosition();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the distances follow the position.
  return useMemo(() => sortLocationsArray(locations), [locations, position]);
}

type NearOptions = {
  /** At most so many. */
  count?: number;
  /** No further away than this. */
  miles?: number;
  appliedMask?: readonly MaskName[];
};

/** The locations around the member, nearest first. */
export function useAllLocationsNearUser({ count, miles, appliedMask }: NearOptions): Location[] {
  const locations = useSelector(selectAllLocations);
  // The index is built when it is first read, which a caller who wants nothing can spare the start.
  const index = useSelector((state) => count !== 0 && selectLocationsSpatialIndex(state));
  const position = usePosition();
  const surfaces = useSurfaces(appliedMask);
  return useMemo(
    () =>
      index
        ? locationsNear(position, locations, index, { count, miles, appliedMask: surfaces })
        : [],
    [position, locations, index, count, miles, surfaces],
  );
}

export function useLocationIdsNearUser(options: NearOptions): number[] {
  const locations = useAllLocationsNearUser(options);
  return useMemo(() => locations.map(({ id }) => id), [locations]);
}

function locationsNear(
  position: GeoPosition | undefined,
  locations: Location[],
  index: GeoSpatialIndex,
  { count, miles, appliedMask = [] }: NearOptions,
): Location[] {
  if (!isLocated(position)) return [];
  const isShown = (at: number) => {
    const location = locations[at];
    return location !== undefined && !applyVisibilityMask(location, appliedMask);
  };
  return index
    .around(position, count, miles, appliedMask.length > 0 ? isShown : undefined)
    .flatMap((at) => locations[at] ?? []);
}
