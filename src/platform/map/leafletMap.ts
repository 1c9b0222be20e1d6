import L from 'leaflet';
import type { Point } from '../position/geocoder.types';
import type { BoundingBox, MapRegion, Size } from './map.types';
import type { ReadyMap } from './mapHandle';
import { edgesOf, MAX_ZOOM, zoomToFit } from './mercator';

export const toLatLng = ({ latitude, longitude }: Point) => L.latLng(latitude, longitude);

const toPoint = ({ lat, lng }: L.LatLng): Point => ({ latitude: lat, longitude: lng });

const toBounds = ({ topLeft, bottomRight }: BoundingBox) =>
  L.latLngBounds(toLatLng(topLeft), toLatLng(bottomRight));

const WORLD = L.latLngBounds([-85, -180], [85, 180]);
const FIT_SECONDS = 0.5;

/** The element has to have its size by now. */
export function openMap(element: HTMLElement, region: MapRegion): L.Map {
  const map = L.map(element, {
    zoomControl: false,
    attributionControl: false,
    zoomSnap: 0,
    minZoom: 2,
    maxZoom: MAX_ZOOM,
    maxBounds: WORLD,
    maxBoundsViscosity: 1,
    trackResize: false,
  });
  asReadyMap(map).moveTo(region, 0);
  return map;
}

export function regionOf(map: L.Map): MapRegion {
  const bounds = map.getBounds();
  return {
    ...toPoint(map.getCenter()),
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

export function asReadyMap(map: L.Map): ReadyMap {
  const { x: width, y: height } = map.getSize();
  const size: Size = { width, height };
  return {
    size,
    moveTo(region, duration) {
      const center = toLatLng(region);
      const zoom = Math.max(map.getMinZoom(), zoomToFit(edgesOf(region), size));
      const seconds = { duration: duration / 1000 };
      if (duration === 0) map.setView(center, zoom, { animate: false });
      // A flight would rise and sink again on its way.
      else if (Math.abs(zoom - map.getZoom()) < 0.05)
        map.panTo(center, { ...seconds, animate: true });
      else map.flyTo(center, zoom, seconds);
    },
    fit(box, { top, right, bottom, left }, animated) {
      const padding = {
        paddingTopLeft: L.point(left, top),
        paddingBottomRight: L.point(right, bottom),
      };
      if (animated) map.flyToBounds(toBounds(box), { ...padding, duration: FIT_SECONDS });
      else map.fitBounds(toBounds(box), { ...padding, animate: false });
    },
    coordinateForPoint: async ({ x, y }) => toPoint(map.containerPointToLatLng([x, y])),
  };
}
