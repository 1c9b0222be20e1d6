import type { Location } from '@/domain/entities';
import type { GeoSpatialIndex, Region } from '@/domain/position/GeoSpatialIndex';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { coordinatesOf, geoBBoxToRegion } from '@/locations/map/mapRegions';
import { calculateBoundingBoxAroundCoordinates } from '@/locations/map/regionFitting';
import type { Size } from '@/platform/map/map.types';
import { device } from '@/platform/system/device';
import { COVERED } from '../controller/regionForResults';

const LIMIT =
  device.platformName === 'android'
    ? { latitudeDelta: 80, longitudeDelta: 65 }
    : { latitudeDelta: 180, longitudeDelta: 180 };

/** So many more results should come into view. */
const MORE = 5;

export const roundTo5Places = (value: number) => Number(value.toFixed(5));

const measures = ['latitude', 'longitude', 'latitudeDelta', 'longitudeDelta'] as const;

export const isEqualRegion = (one: Region, other: Region) =>
  measures.every((measure) => roundTo5Places(one[measure]) === roundTo5Places(other[measure]));

type Results = {
  locations: Location[];
  index: GeoSpatialIndex;
  /** How many of them the sheet lists, how many lie in the region, and how many the member knows of. */
  listed: number;
  inRegion: number;
  known: number;
};

/** A wider region about the same centre that shows more results, if there is one to offer. */
export function proposeZoomOut(
  { region, sort }: SearchConfig,
  { locations, index, listed, inRegion, known }: Results,
  viewport: Size,
): Region | undefined {
  if (!region || region.latitude === 0 || sort === 'guide') return undefined;
  if (Math.max(known, inRegion) >= locations.length) return undefined;
  if (region.latitudeDelta >= LIMIT.latitudeDelta || region.longitudeDelta >= LIMIT.longitudeDelta)
    return undefined;

  const nearest = coordinatesOf(index.around(region, listed + MORE).map((at) => locations[at]));
  if (nearest.length === 0) return undefined;
  const box = geoBBoxToRegion(calculateBoundingBoxAroundCoordinates(region, nearest, viewport));
  const wider = {
    ...region,
    latitudeDelta: roundTo5Places(box.latitudeDelta),
    longitudeDelta: roundTo5Places(box.longitudeDelta),
  };

  const isWorthIt =
    wider.latitudeDelta <= LIMIT.latitudeDelta &&
    wider.longitudeDelta <= LIMIT.longitudeDelta &&
    index.locationsInRegion(wider, false, COVERED).length > 0 &&
    index.locationsInRegion(wider, false).length > inRegion &&
    !isEqualRegion(wider, region);
  return isWorthIt ? wider : undefined;
}
