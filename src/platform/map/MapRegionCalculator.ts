import type { Point } from '../position/geocoder.types';
import type { MapHandle } from './map.types';

/** `bounds` are the corners of the area, in the order of its outline. */
export type VisibleRegion = { bounds: Point[]; error?: boolean };

export const MapRegionCalculator = {
  /** What lies within so many points of the map's edges, also when it is turned or tilted. */
  async calculateViewableRegion(
    map: Pick<MapHandle, 'awaitSize' | 'coordinateForPoint'>,
    top: number,
    bottom: number,
    left: number,
    right: number,
  ): Promise<VisibleRegion> {
    const size = await map.awaitSize();
    if (top + bottom >= size.height) return { bounds: [], error: true };
    const corners = [
      { x: left, y: top },
      { x: size.width - right, y: top },
      { x: size.width - right, y: size.height - bottom },
      { x: left, y: size.height - bottom },
    ];
    return { bounds: await Promise.all(corners.map((corner) => map.coordinateForPoint(corner))) };
  },
};
