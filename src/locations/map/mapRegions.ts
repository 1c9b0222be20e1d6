import type { RefObject } from 'react';
import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { type Coordinates, isLocated } from '@/domain/position/ruler';
import { screen } from '@/platform/display/screen';
import type { BoundingBox, MapHandle } from '@/platform/map/map.types';
import { edgesOf, regionToBoundingBox, zoomToFit } from '@/platform/map/mercator';
import type { PlaceViewport } from '@/platform/position/places.types';
import { device } from '@/platform/system/device';

export type { BoundingBox };
export { regionToBoundingBox };

/** A box by its edges. */
export type GeoBBox = {
  minLatitude: number;
  maxLatitude: number;
  minLongitude: number;
  maxLongitude: number;
};

/** A box as the clustering takes it. */
export type Bounds = [west: number, south: number, east: number, north: number];

export type MapRef = RefObject<MapHandle | null>;

/** The largest region that the platform's map accepts. */
export const MAX_REGION_DELTA =
  device.platformName === 'ios'
    ? { maxLatitude: 179, maxLongitude: 179 }
    : { maxLatitude: 85, maxLongitude: 70 };

/** Where a map starts in each country, while nothing is known of the member's position. */
export const INITIAL_MAP = {
  US: { latitude: 37.0902, longitude: -95.7129, latitudeDelta: 40, longitudeDelta: 80 },
  NZL: {
    latitude: -41.55592445473841,
    longitude: 172.50424487118593,
    latitudeDelta: 16.154646829651135,
    longitudeDelta: 13.583661623490798,
  },
  AUS: {
    latitude: -27.408590003925706,
    longitude: 133.83258353457657,
    latitudeDelta: 67.40903114074284,
    longitudeDelta: 50.020287892607655,
  },
  CAN: {
    latitude: 68.47751847474369,
    longitude: -104.617673964149,
    latitudeDelta: 74.78447799484186,
    longitudeDelta: 106.71802264533704,
  },
} satisfies Record<string, Region>;

export function regionToGeoBBox(region: Region): GeoBBox {
  const [minLongitude, minLatitude, maxLongitude, maxLatitude] = regionToBounds(region);
  return { minLatitude, maxLatitude, minLongitude, maxLongitude };
}

export const geoBBoxToRegion = (box: GeoBBox): Region => ({
  latitude: (box.minLatitude + box.maxLatitude) / 2,
  longitude: (box.minLongitude + box.maxLongitude) / 2,
  latitudeDelta: box.maxLatitude - box.minLatitude,
  longitudeDelta: box.maxLongitude - box.minLongitude,
});

const toBounds = ({ topLeft, bottomRight }: BoundingBox): Bounds => [
  topLeft.longitude,
  bottomRight.latitude,
  bottomRight.longitude,
  topLeft.latitude,
];

export const regionToBounds = (region: Region) => toBounds(regionToBoundingBox(region));

/** The edges of a map that shows the region, also when that is half a continent. */
export const boundsShown = (region: Region) => toBounds(edgesOf(region));

/** South, west, north and east, as the remote search takes them. */
export function regionToBoundingBoxString(region: Region): string {
  const [west, south, east, north] = regionToBounds(region);
  return [south, west, north, east].join();
}

export function boundingBoxStringToRegion(text: string): Region {
  const [south = NaN, west = NaN, north = NaN, east = NaN] = text.split(',').map(Number);
  return regionBetween({ latitude: south, longitude: west }, { latitude: north, longitude: east });
}

type Corners = { [Corner in keyof BoundingBox]?: Partial<Coordinates> };

/** The United States when a corner is missing. */
export function bboxToRegion({ topLeft = {}, bottomRight = {} }: Corners): Region {
  const { latitude: maxLatitude, longitude: minLongitude } = topLeft;
  const { latitude: minLatitude, longitude: maxLongitude } = bottomRight;
  if (maxLatitude === undefined || minLongitude === undefined) return INITIAL_MAP.US;
  if (minLatitude === undefined || maxLongitude === undefined) return INITIAL_MAP.US;
  return geoBBoxToRegion({ minLatitude, maxLatitude, minLongitude, maxLongitude });
}

export const viewportToRegion = (viewport: PlaceViewport): Region =>
  regionBetween(
    { latitude: viewport.latitudeNE, longitude: viewport.longitudeNE },
    { latitude: viewport.latitudeSW, longitude: viewport.longitudeSW },
  );

const regionBetween = (one: Coordinates, other: Coordinates): Region => ({
  latitude: (one.latitude + other.latitude) / 2,
  longitude: (one.longitude + other.longitude) / 2,
  latitudeDelta: Math.abs(one.latitude - other.latitude),
  longitudeDelta: Math.abs(one.longitude - other.longitude),
});

/** So many degrees high and wide. */
export const regionAround = ({ latitude, longitude }: Coordinates, delta: number): Region => ({
  latitude,
  longitude,
  latitudeDelta: delta,
  longitudeDelta: delta,
});

const MILES_PER_DEGREE = 69;

/** How many degrees such a distance is. A degree of longitude is shorter the farther from the equator. */
export const getDeltaForMiles = (miles: number, latitude: number) => ({
  latitudeDelta: miles / MILES_PER_DEGREE,
  longitudeDelta: miles / (Math.cos((latitude * Math.PI) / 180) * MILES_PER_DEGREE),
});

/** A point without coordinates is nowhere. */
export const insideRegion = (
  { latitude = NaN, longitude = NaN }: Partial<Coordinates>,
  region: Region,
): boolean =>
  Math.abs(latitude - region.latitude) <= region.latitudeDelta / 2 &&
  Math.abs(longitude - region.longitude) <= region.longitudeDelta / 2;

/** Those in the region or just beyond its edges. */
export function filterLocationsInRegion<T extends { location: Partial<Coordinates> }>(
  locations: T[],
  region: Region,
): T[] {
  const grown = {
    ...region,
    latitudeDelta: region.latitudeDelta + 0.1,
    longitudeDelta: region.longitudeDelta + 0.1,
  };
  return locations.filter(({ location }) => insideRegion(location, grown));
}

export const isRegionValid = (region: Region | null | undefined): boolean =>
  !!region &&
  [region.latitude, region.longitude, region.latitudeDelta, region.longitudeDelta].every(
    Number.isFinite,
  ) &&
  region.latitudeDelta <= MAX_REGION_DELTA.maxLatitude &&
  region.longitudeDelta <= MAX_REGION_DELTA.maxLongitude;

export const clampRegion = (region: Region): Region => ({
  ...region,
  latitudeDelta: Math.min(region.latitudeDelta, MAX_REGION_DELTA.maxLatitude),
  longitudeDelta: Math.min(region.longitudeDelta, MAX_REGION_DELTA.maxLongitude),
});

/** The zoom level at which the box just fits the window. The box alone decides. */
export function returnMapZoom(
  _region: Region,
  [west, south, east, north]: Bounds,
  _minZoom: number,
  fractional = false,
): number {
  const topLeft = { latitude: north, longitude: west };
  const zoom = zoomToFit({ topLeft, bottomRight: { latitude: south, longitude: east } }, screen);
  return fractional ? zoom : Math.floor(zoom);
}

/** Of the places whose position is known. */
export const coordinatesOf = (locations: (Location | undefined)[]): Coordinates[] =>
  locations.map((one) => one?.location).filter(isLocated);
