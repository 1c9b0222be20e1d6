import type { Location } from '@/domain/entities';
import type { GeoSpatialIndex, Region } from '@/domain/position/GeoSpatialIndex';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { Size } from '@/platform/map/map.types';
import { device } from '@/platform/system/device';
import { regionOfNearest } from '../controller/regionForResults';
import type { CoveredParts } from '../map/mapLayout';

const LIMIT =
  device.platformName === 'android'
    ? { latitudeDelta: 80, longitudeDelta: 65 }
    : { latitudeDelta: 180, longitudeDelta: 180 };

export const roundTo5Places = (value: number) => Number(value.toFixed(5));

const measures = ['latitude', 'longitude', 'latitudeDelta', 'longitudeDelta'] as const;

export const isEqualRegion = (one: Region, other: Region) =>
  measures.every((measure) => roundTo5Places(one[measure]) === roundTo5Places(other[measure]));

type Results = {
  locations: Location[];
  index: GeoSpatialIndex;
  /** How many of them lie in the region, and how many the member knows of. */
  inRegion: number;
  known: number;
};

/** Where the map shows the nearest results, if that is more than it shows now. */
export function proposeZoomOut(
  { region, sort }: SearchConfig,
  { inRegion, known, ...results }: Results,
  map: { size: Size; covered?: CoveredParts },
): Region | undefined {
  if (!region || sort === 'guide') return undefined;
  if (Math.max(known, inRegion) >= results.locations.length) return undefined;
  if (region.latitudeDelta >= LIMIT.latitudeDelta || region.longitudeDelta >= LIMIT.longitudeDelta)
    return undefined;

  const wider = regionOfNearest(region, results, map);
  const isWorthIt =
    wider &&
    results.index.locationsInRegion(wider, false).length > inRegion &&
    !isEqualRegion(wider, region);
  return isWorthIt ? wider : undefined;
}
