import type { Point } from '../position/geocoder.types';
import type { BoundingBox, Insets, MapHandle, MapRegion, Offset, Size } from './map.types';
import { boxAround } from './mercator';

/** A map that is ready and has a size. It is only asked for moves that it can make. */
export type ReadyMap = {
  size: Size;
  moveTo(region: MapRegion, duration: number): void;
  fit(box: BoundingBox, padding: Insets, animated: boolean): void;
  coordinateForPoint(point: Offset): Promise<Point>;
};

const DEFAULT_DURATION = 500;

/** A single place is shown with its streets, about so many degrees to each side. */
const LEAST_REACH = 0.003;

/** So much of the view's width and height may be padding. */
const MOST_PADDING = 0.75;

/**
 * The handle of a map view. The phones' maps bring the app down when they are moved before they have
 * a size, to a region that is none, to no coordinates, or with more padding than they have room.
 */
export function createMapHandle() {
  let map: ReadyMap | undefined;
  let size: Size | undefined;
  let waitingMove: ((ready: ReadyMap) => void) | undefined;
  const waitingForSize: ((size: Size) => void)[] = [];
  const whenReady = (move: (ready: ReadyMap) => void) => {
    if (map) move(map);
    else waitingMove = move;
  };

  const handle: MapHandle = {
    animateToRegion(region, duration = DEFAULT_DURATION) {
      if (isDrawable(region)) whenReady((ready) => ready.moveTo(region, Math.round(duration)));
    },
    fitToCoordinates(coordinates, { edgePadding, animated }) {
      const places = coordinates.filter(isPlace);
      if (places.length === 0) return;
      const box = withStreets(boxAround(places));
      whenReady((ready) => ready.fit(box, paddingWithin(edgePadding, ready.size), animated));
    },
    getSize: () => size,
    awaitSize: async () => map?.size ?? new Promise((resolve) => waitingForSize.push(resolve)),
    async coordinateForPoint(point) {
      if (!map) throw new Error('The map is not ready');
      return map.coordinateForPoint(point);
    },
  };

  /** The view tells when it is ready, when its size changes, and when it can't be moved any more. */
  function connect(ready: ReadyMap | undefined) {
    map = ready;
    if (!ready) return;
    size = ready.size;
    waitingMove?.(ready);
    waitingMove = undefined;
    for (const resolve of waitingForSize.splice(0)) resolve(ready.size);
  }

  return { handle, connect };
}

/** The maps stack their markers by whole numbers, which would not tell the latitudes of a city apart. */
export const wholeZIndex = (zIndex: number) => Math.round(zIndex * 10_000);

const isPlace = ({ latitude, longitude }: Point) =>
  Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;

const isDrawable = (region: MapRegion) =>
  isPlace(region) &&
  region.latitudeDelta >= 0 &&
  region.latitudeDelta <= 180 &&
  region.longitudeDelta >= 0 &&
  region.longitudeDelta <= 360;

function withStreets({ topLeft, bottomRight }: BoundingBox): BoundingBox {
  const latitude = (topLeft.latitude + bottomRight.latitude) / 2;
  const longitude = (topLeft.longitude + bottomRight.longitude) / 2;
  return boxAround([
    topLeft,
    bottomRight,
    { latitude: latitude + LEAST_REACH, longitude: longitude - LEAST_REACH },
    { latitude: latitude - LEAST_REACH, longitude: longitude + LEAST_REACH },
  ]);
}

function paddingWithin({ top, right, bottom, left }: Insets, { width, height }: Size): Insets {
  const across = Math.min(1, (width * MOST_PADDING) / (left + right));
  const down = Math.min(1, (height * MOST_PADDING) / (top + bottom));
  return {
    top: Math.floor(top * down),
    right: Math.floor(right * across),
    bottom: Math.floor(bottom * down),
    left: Math.floor(left * across),
  };
}
