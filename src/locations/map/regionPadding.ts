import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { boxAround } from '@/platform/map/mercator';
import { type GeoBBox, geoBBoxToRegion, regionToGeoBBox } from './mapRegions';

/** The fractions of the map's height that a header and a sheet cover. Each is below a half. */
type Padding = { top?: number; bottom?: number };

/** By how much the box has to grow about its center until the latitude is clear of the padding. */
function factorToClear(box: GeoBBox, latitude: number, fraction: number): number {
  const { latitude: middle, latitudeDelta: height } = geoBBoxToRegion(box);
  return Math.max(1, Math.abs(latitude - middle) / height / (0.5 - fraction));
}

export const getBBoxTopPaddingScaleFactor = (box: GeoBBox, points: Coordinates[], top: number) =>
  factorToClear(box, boxAround(points).topLeft.latitude, top);

export const getBBoxBottomPaddingScaleFactor = (
  box: GeoBBox,
  points: Coordinates[],
  bottom: number,
) => factorToClear(box, boxAround(points).bottomRight.latitude, bottom);

export function calculateScaleFactorToApplyGeoPadding(
  box: GeoBBox,
  coordinates: Coordinates[],
  { top, bottom }: Padding,
): number {
  if (coordinates.length === 0) return 1;
  return Math.max(
    top ? getBBoxTopPaddingScaleFactor(box, coordinates, top) : 1,
    bottom ? getBBoxBottomPaddingScaleFactor(box, coordinates, bottom) : 1,
  );
}

const scaleRegion = (region: Region, factor: number): Region => ({
  ...region,
  latitudeDelta: region.latitudeDelta * factor,
  longitudeDelta: region.longitudeDelta * factor,
});

export const scaleBoundingBox = (box: GeoBBox, factor: number): GeoBBox =>
  factor <= 0 ? box : regionToGeoBBox(scaleRegion(geoBBoxToRegion(box), factor));

export function scaleBBoxWithPadding(box: GeoBBox, coordinates: Coordinates[], padding: Padding) {
  const factor = calculateScaleFactorToApplyGeoPadding(box, coordinates, padding);
  return factor === 1 ? box : scaleBoundingBox(box, factor);
}

/** Grows the region about its center until no coordinate lies under the padding. */
export const scaleRegionToApplyPadding = (
  region: Region,
  coordinates: Coordinates[],
  padding: Padding,
): Region =>
  scaleRegion(
    region,
    calculateScaleFactorToApplyGeoPadding(regionToGeoBBox(region), coordinates, padding),
  );
