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

const unproject = ({ x, y }: Offset): Point => ({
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

/** What a view shows when it is moved to the box: more than that, on one of the two axes. */
export function boxShownFor(box: BoundingBox, size: Size): BoundingBox {
  const [from, to] = [project(box.topLeft), project(box.bottomRight)];
  const side = TILE_SIZE * 2 ** zoomToFit(box, size);
  const corner = (sign: number) =>
    unproject({
      x: (from.x + to.x + (sign * size.width) / side) / 2,
      y: (from.y + to.y + (sign * size.height) / side) / 2,
    });
  return { topLeft: corner(-1), bottomRight: corner(1) };
}
