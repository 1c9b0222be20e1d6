import { applyVisibilityMask } from '@/domain/catalog/visibilityMask';
import type { Location } from '@/domain/entities';
import type { GeoSpatialIndex, Region } from '@/domain/position/GeoSpatialIndex';
import { type Coordinates, isLocated } from '@/domain/position/ruler';
import type { Insets, Size } from '@/platform/map/map.types';
import { boxAround, project, regionWithin, unproject } from '@/platform/map/mercator';
import {
  bboxToRegion,
  clampRegion,
  getDeltaForMiles,
  INITIAL_MAP,
  insideRegion,
} from './mapRegions';

const METERS_PER_MILE = 1609.344;

/** The coordinates with a margin on every side, in meters. */
export function getRegionForMarkers(coordinates: Coordinates[], margin: number): Region {
  if (coordinates.length === 0) return INITIAL_MAP.US;
  const region = bboxToRegion(boxAround(coordinates));
  const margins = getDeltaForMiles((2 * margin) / METERS_PER_MILE, region.latitude);
  return {
    ...region,
    latitudeDelta: region.latitudeDelta + margins.latitudeDelta,
    longitudeDelta: region.longitudeDelta + margins.longitudeDelta,
  };
}

const CLUSTER_MARGIN = 1500;

/** Where a press on a cluster leads. Nowhere when all of it stands at one point. */
export function regionForCluster(coordinates: Coordinates[], shown: Region): Region | undefined {
  const [first] = coordinates;
  const isApart = ({ latitude, longitude }: Coordinates) =>
    latitude !== first?.latitude || longitude !== first.longitude;
  if (!coordinates.some(isApart)) return undefined;
  const region = getRegionForMarkers(coordinates, CLUSTER_MARGIN);
  // Among the streets the margin alone is wider than the map, which would zoom out.
  if (region.longitudeDelta <= shown.longitudeDelta) return region;
  return {
    ...region,
    latitudeDelta: shown.latitudeDelta / 2,
    longitudeDelta: shown.longitudeDelta / 2,
  };
}

export function calculateCenterOfCoordinates(coordinates: Coordinates[]): Coordinates {
  const mean = (axis: keyof Coordinates) =>
    coordinates.reduce((sum, point) => sum + point[axis], 0) / (coordinates.length || 1);
  return { latitude: mean('latitude'), longitude: mean('longitude') };
}

type Fitting = {
  /** The parts of the viewport that are to stay free of coordinates. */
  margins: Partial<Insets>;
  /** Comes to lie in the middle between the margins. Without one the coordinates do. */
  center?: Coordinates;
  /** At least so many degrees show from side to side. */
  leastDelta?: number;
};

/** What a map of this size has to show so that all coordinates lie within the margins. */
export function createRegionWithPadding(
  coordinates: Coordinates[],
  { width, height }: Size,
  { margins: { top = 0, bottom = 0, left = 0, right = 0 }, center, leastDelta = 0 }: Fitting,
): Region {
  if (coordinates.length === 0) return INITIAL_MAP.US;
  const { topLeft, bottomRight } = boxAround(coordinates);
  const [from, to] = [project(topLeft), project(bottomRight)];
  const middle = center ? project(center) : { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
  const farthest = (axis: 'x' | 'y') =>
    Math.max(middle[axis] - from[axis], to[axis] - middle[axis]);
  /** So much of the world's width goes to one point of the screen. */
  const scale = Math.max(
    (2 * farthest('x')) / (1 - left - right) / width,
    (2 * farthest('y')) / (1 - top - bottom) / height,
    leastDelta / 360 / width,
  );
  const x = middle.x - (scale * width * (1 + left - right)) / 2;
  const y = middle.y - (scale * height * (1 + top - bottom)) / 2;
  return regionWithin({
    topLeft: unproject({ x, y }),
    bottomRight: unproject({ x: x + scale * width, y: y + scale * height }),
  });
}

/** So many places should be in view. */
const WANTED = 5;
const ASPECT = 0.7;

/**
 * The smallest region on the center that has five of the coordinates, or all of fewer, in the band
 * across its middle. `safeVerticalPercentage` is that band's part of the height.
 */
export function calculateRegionForCoordinates(
  { latitude, longitude }: Coordinates,
  coordinates: Coordinates[],
  { safeVerticalPercentage }: { safeVerticalPercentage: number },
): Region {
  if (coordinates.length === 0) throw new Error('No locations provided');
  const wanted = Math.min(WANTED, coordinates.length);
  const smallest = coordinates
    .map((point) => ((Math.abs(point.latitude - latitude) + 0.00001) * 2) / safeVerticalPercentage)
    .sort((one, other) => one - other)
    .map((delta) => ({ latitude, longitude, latitudeDelta: delta, longitudeDelta: ASPECT * delta }))
    .find((region) => {
      const band = { ...region, latitudeDelta: region.latitudeDelta * safeVerticalPercentage };
      return coordinates.filter((point) => insideRegion(point, band)).length >= wanted;
    });
  if (!smallest) throw new Error('Failed to create region for coordinates');
  return clampRegion(smallest);
}

const LEAST_DELTA = 0.01;

type Listed = Pick<Location, 'location' | 'vm' | 'brandVisitCount'>;

/** Where the nearest locations are that the map shows. The index has to be the one over this list. */
export const nearestOnMap = (
  position: Coordinates,
  locations: Listed[],
  index: GeoSpatialIndex,
): Coordinates[] =>
  index.around(position, 100).flatMap((at) => {
    const found = locations[at];
    return found && isLocated(found.location) && !applyVisibilityMask(found, ['hideMap'])
      ? [found.location]
      : [];
  });

/** The first region around the member. */
export function calculateInitialRegion(
  position: Coordinates,
  locations: Listed[],
  index: GeoSpatialIndex,
): Region {
  const nearest = nearestOnMap(position, locations, index);
  const fitted = calculateRegionForCoordinates(position, nearest, { safeVerticalPercentage: 0.29 });
  const region = clampRegion({
    ...fitted,
    latitudeDelta: Math.max(fitted.latitudeDelta, LEAST_DELTA),
    longitudeDelta: Math.max(fitted.longitudeDelta, LEAST_DELTA),
  });
  if (Object.values(region).some(Number.isNaN))
    throw new Error('Could not calculate the region for coorardinates');
  return region;
}
