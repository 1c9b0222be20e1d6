import type { Location } from '@/domain/entities';
import type { GeoSpatialIndex, Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { selectAllLocations, selectLocationsSpatialIndex } from '@/domain/selectors';
import { INITIAL_MAP, isRegionValid, regionAround } from '@/locations/map/mapRegions';
import { calculateInitialRegion, nearestOnMap } from '@/locations/map/regionFitting';
import { store } from '@/store/store';
import { MAP_SIZE, UNDER_BANNER } from '../map/mapLayout';
import { regionShowing } from './regionForResults';

/** In degrees. Where the nearest restaurants are so far apart, the member is out of town. */
const OUT_OF_TOWN = 1;
const WANTED = 5;

/** With the restaurants nearest to the member in view, if a map can show them together. */
export function regionAroundMember(
  position: Coordinates,
  locations: Location[],
  index: GeoSpatialIndex,
): Region | undefined {
  let around: Region | undefined;
  try {
    around = calculateInitialRegion(position, locations, index);
    if (around.latitudeDelta < OUT_OF_TOWN) return around;
  } catch {
    // Those that lie straight to the east or west leave no height to go by.
  }
  const nearest = nearestOnMap(position, locations, index);
  if (nearest.length === 0) return undefined;
  const showing = (count: number) =>
    regionShowing([position, ...nearest.slice(0, count)], {
      size: MAP_SIZE,
      covered: UNDER_BANNER,
    });
  return [showing(WANTED), showing(1)].find(isRegionValid) ?? around;
}

/** None while the catalog has no restaurants. */
export function regionWithRestaurants(position: Coordinates): Region | undefined {
  const state = store.getState();
  return regionAroundMember(
    position,
    selectAllLocations(state),
    selectLocationsSpatialIndex(state),
  );
}

/** Where the map opens, and where it comes back to. */
export function homeRegionOf(position: Coordinates | undefined, hasCatalog: boolean): Region {
  if (!position) return INITIAL_MAP.US;
  return (hasCatalog && regionWithRestaurants(position)) || regionAround(position, 0.1);
}
