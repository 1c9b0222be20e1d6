import type { Location } from '@/domain/entities';
import type { GeoSpatialIndex, Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { selectAllLocations, selectLocationsSpatialIndex } from '@/domain/selectors';
import { INITIAL_MAP, insideRegion, isRegionValid, regionAround } from '@/locations/map/mapRegions';
import { calculateInitialRegion, nearestOnMap } from '@/locations/map/regionFitting';
import { store } from '@/store/store';
import { type CoveredParts, MAP_SIZE } from '../map/mapLayout';
import { freePart, regionShowing } from './regionForResults';

/** So many of the nearest restaurants show at once. */
const WANTED = 3;
/** From out of town there is room for more. */
const WANTED_FROM_AFAR = 5;
/** In this part of the map's height the member's own dot isn't cut off. */
const DOT_REACH = 0.12;
/** Both in degrees of latitude. */
const OUT_OF_TOWN = 1;
const FAR = 10;

/** With the restaurants nearest to the member in view, if a map can show them together. */
export function regionAroundMember(
  position: Coordinates,
  locations: Location[],
  index: GeoSpatialIndex,
  covered?: CoveredParts,
): Region | undefined {
  const nearest = nearestOnMap(position, locations, index);
  const [first] = nearest;
  if (!first) return undefined;
  let around: Region | undefined;
  try {
    around = calculateInitialRegion(position, locations, index);
    const free = freePart(around, covered);
    const isInView = nearest.slice(0, WANTED).every((place) => insideRegion(place, free));
    if (isInView && around.latitudeDelta < OUT_OF_TOWN) return around;
  } catch {
    // Those that lie straight to the east or west leave no height to go by.
  }

  const room = { size: MAP_SIZE, covered };
  // In the middle, since the marker of many restaurants may stand some streets away from the nearest.
  const aroundNearest = regionShowing([position], room, { center: first, free: DOT_REACH });
  if (aroundNearest.latitudeDelta < FAR) return aroundNearest;
  const showing = (count: number) => regionShowing([position, ...nearest.slice(0, count)], room);
  return [showing(WANTED_FROM_AFAR), showing(1)].find(isRegionValid) ?? around;
}

/** None while the catalog has no restaurants. */
export function regionWithRestaurants(
  position: Coordinates,
  covered?: CoveredParts,
): Region | undefined {
  const state = store.getState();
  return regionAroundMember(
    position,
    selectAllLocations(state),
    selectLocationsSpatialIndex(state),
    covered,
  );
}

/** Where the map opens, and where it comes back to. */
export function homeRegionOf(
  position: Coordinates | undefined,
  hasCatalog: boolean,
  covered?: CoveredParts,
): Region {
  if (!position) return INITIAL_MAP.US;
  return (hasCatalog && regionWithRestaurants(position, covered)) || regionAround(position, 0.1);
}
