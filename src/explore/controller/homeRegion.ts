import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { selectAllLocations, selectLocationsSpatialIndex } from '@/domain/selectors';
import { INITIAL_MAP, regionAround } from '@/locations/map/mapRegions';
import { calculateInitialRegion } from '@/locations/map/regionFitting';
import { store } from '@/store/store';

/** With the restaurants nearest to the position in view. None while the catalog has none. */
export function regionWithRestaurants(position: Coordinates): Region | undefined {
  const state = store.getState();
  try {
    return calculateInitialRegion(
      position,
      selectAllLocations(state),
      selectLocationsSpatialIndex(state),
    );
  } catch {
    return undefined;
  }
}

/** Where the map opens, and where it comes back to. */
export const homeRegionOf = (position: Coordinates | undefined): Region =>
  position ? (regionWithRestaurants(position) ?? regionAround(position, 0.1)) : INITIAL_MAP.US;
