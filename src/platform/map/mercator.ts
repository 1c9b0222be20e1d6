import type { Point } from '../position/geocoder.types';
import type { BoundingBox, MapRegion, Offset, Size } from './map.types';

/** At zoom 0 the world is a square of so many points. Each level doubles its side. */
export const TILE_SIZE = 256;
export const MAX_ZOOM = 19;

/** The square ends here: the poles are infinitely far. */
const LAST_LATITUDE = 85.05;
const RADIANS = Math.PI / 180;

/** Where a place lies on the square of the world, from 0 to 1. */
export function project({ latitude, longitude }: Point): Offset {
  const drawn = Math.max(-LAST_LATITUDE, Math.min(LAST_LATITUDE, latitude));
  return {
    x: (longitude + 180) / 360,
    y: 0.5 - Math.asinh(Math.tan(drawn * RADIANS)) / (2 * Math.PI),
  };
}

export const unproject = ({ x, y }: Offset): Point => ({
  latitude: Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) / RADIANS,
  longitude: x * 360 - 180,
});

export function regionToBoundingBox(region: MapRegion): BoundingBox {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  return {
    topLeft: { latitude: latitude + latitudeDelta / 2, longitude: longitude - longitudeDelta / 2 },
    bottomRight: {
      latitude: latitude - latitudeDelta / 2,
      longitude: longitude + longitudeDelta / 2,
    },
  };
}

/**
 * The edges of a map that shows the region. On a map of a whole country the middle of the picture is
 * some degrees away from the mean of its edges.
 */
export function edgesOf(region: MapRegion): BoundingBox {
  const { x, y } = project(region);
  const height = Math.min(region.latitudeDelta, 2 * LAST_LATITUDE) * RADIANS;
  const half = Math.asinh(Math.cosh((0.5 - y) * 2 * Math.PI) * Math.tan(height / 2));
  const reach = { x: region.longitudeDelta / 720, y: half / (2 * Math.PI) };
  return {
    topLeft: unproject({ x: x - reach.x, y: y - reach.y }),
    bottomRight: unproject({ x: x + reach.x, y: y + reach.y }),
  };
}

/** The region that a map with these edges shows. */
export function regionWithin({ topLeft, bottomRight }: BoundingBox): MapRegion {
  const [from, to] = [project(topLeft), project(bottomRight)];
  return {
    ...unproject({ x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }),
    latitudeDelta: topLeft.latitude - bottomRight.latitude,
    longitudeDelta: bottomRight.longitude - topLeft.longitude,
  };
}

/** The smallest box that holds the points. There has to be one at least. */
export function boxAround(points: Point[]): BoundingBox {
  const topLeft = { latitude: -Infinity, longitude: Infinity };
  const bottomRight = { latitude: Infinity, longitude: -Infinity };
  for (const { latitude, longitude } of points) {
    topLeft.latitude = Math.max(topLeft.latitude, latitude);
    topLeft.longitude = Math.min(topLeft.longitude, longitude);
    bottomRight.latitude = Math.min(bottomRight.latitude, latitude);
    bottomRight.longitude = Math.max(bottomRight.longitude, longitude);
  }
  return { topLeft, bottomRight };
}

/** The fractional level at which the box just fits into a view. */
export function zoomToFit({ topLeft, bottomRight }: BoundingBox, { width, height }: Size): number {
  const [from, to] = [project(topLeft), project(bottomRight)];
  const side = Math.min(width / Math.abs(to.x - from.x), height / Math.abs(to.y - from.y));
  return Math.max(0, Math.min(MAX_ZOOM, Math.log2(side / TILE_SIZE)));
}
