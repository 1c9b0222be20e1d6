import { describe, expect, test } from 'vitest';
import { GeoSpatialIndex, type Region } from '@/domain/position/GeoSpatialIndex';
import type { LocationAddress } from '@/store/records/catalog';
import {
  type Bounds,
  bboxToRegion,
  boundingBoxStringToRegion,
  clampRegion,
  filterLocationsInRegion,
  getDeltaForMiles,
  INITIAL_MAP,
  isRegionValid,
  regionToBoundingBoxString,
  returnMapZoom,
  viewportToRegion,
} from './mapRegions';
import {
  calculateInitialRegion,
  createRegionWithPadding,
  getRegionForMarkers,
  regionForCluster,
} from './regionFitting';

const at = (latitude: number, longitude: number) => ({ latitude, longitude });

const region = (latitude: number, longitude: number, height: number, width: number): Region => ({
  latitude,
  longitude,
  latitudeDelta: height,
  longitudeDelta: width,
});

const about = (numbers: object) =>
  Object.fromEntries(Object.entries(numbers).map(([name, n]) => [name, expect.closeTo(n, 5)]));

const place = (latitude: number, longitude: number, vm = 0) => ({
  location: at(latitude, longitude) as LocationAddress,
  vm,
  brandVisitCount: 0,
});

const phone = { width: 400, height: 800 };

test.each([
  [region(40, -75, 0.2, 0.4), '39.9,-75.2,40.1,-74.8'],
  [region(40.7128, -74.006, 0.05, 0.08), '40.6878,-74.046,40.7378,-73.966'],
])('a region as the remote search takes it, and back', (given, text) => {
  expect(regionToBoundingBoxString(given)).toBe(text);
  expect(boundingBoxStringToRegion(text)).toEqual(about(given));
});

test.each([
  [
    'a box that lacks a coordinate',
    bboxToRegion({ topLeft: { latitude: 41 }, bottomRight: at(40, -74) }),
    INITIAL_MAP.US,
  ],
  [
    'a box on the equator',
    bboxToRegion({ topLeft: at(2, 0), bottomRight: at(0, 4) }),
    region(1, 2, 2, 4),
  ],
  [
    'a viewport with its corners swapped',
    viewportToRegion({ latitudeNE: 40, latitudeSW: 41, longitudeNE: -76, longitudeSW: -74 }),
    region(40.5, -75, 1, 2),
  ],
  ['too much for Android', clampRegion(region(0, 0, 120, 100)), region(0, 0, 85, 70)],
  ['no coordinates', createRegionWithPadding([], phone, { margins: {} }), INITIAL_MAP.US],
  [
    'a margin of 1,500 m',
    getRegionForMarkers([at(60, 10)], 1500),
    region(60, 10, 0.027016, 0.054032),
  ],
])('the region for %s', (_, found, expected) => {
  expect(found).toEqual(about(expected));
});

test('miles are more degrees of longitude than of latitude', () => {
  expect(getDeltaForMiles(10, 40)).toEqual(
    about({ latitudeDelta: 0.144928, longitudeDelta: 0.189189 }),
  );
});

test('a region that Android refuses is not valid', () => {
  const regions = [INITIAL_MAP.NZL, INITIAL_MAP.US, region(0, 0, NaN, 1), undefined];
  expect(regions.map(isRegionValid)).toEqual([true, false, false, false]);
});

test('locations just beyond the edge count as in the region', () => {
  const [near, far] = [place(40.14, -75), place(40.16, -75)];
  const found = filterLocationsInRegion([far, near, { location: {} }], region(40, -75, 0.2, 0.2));
  expect(found).toEqual([near]);
});

test('the zoom is that of the tighter axis', () => {
  // 390 points for a 1,024th of the world's width.
  const bounds: Bounds = [0, 0, 360 / 1024, 0.01];
  expect(returnMapZoom(INITIAL_MAP.US, bounds, 1, true)).toBeCloseTo(10 + Math.log2(390 / 256));
  expect(returnMapZoom(INITIAL_MAP.US, bounds, 1)).toBe(10);
});

describe('the first region around the member', () => {
  const first = (places: ReturnType<typeof place>[]) =>
    calculateInitialRegion(at(40, -75), places, new GeoSpatialIndex(places));
  const north = (step: number) => [1, 2, 3, 4, 5, 6].map((n) => place(40 + n * step, -75));

  test.each([
    ['holds the nearest five', north(0.01), region(40, -75, 0.344897, 0.241428)],
    ['is never tiny', north(0.0002), region(40, -75, 0.01, 0.01)],
    [
      'does not count what is hidden from the map',
      [place(40.001, -75, 1), ...north(0.01)],
      region(40, -75, 0.344897, 0.241428),
    ],
  ])('%s', (_, places, expected) => {
    expect(first(places)).toEqual(about(expected));
  });

  test.each([
    [[], 'No locations provided'],
    [[place(40, -74.9)], 'Failed to create region for coordinates'],
  ])('fails for %j', (places, message) => {
    expect(() => first(places)).toThrow(message);
  });
});

test('a press on a cluster never leads farther away, and nowhere for one point', () => {
  const pair = [at(40, -75), at(40.0002, -75)];
  expect(regionForCluster(pair, region(40, -75, 1, 1))).toEqual(getRegionForMarkers(pair, 1500));
  expect(regionForCluster(pair, region(40, -75, 0.02, 0.01))?.longitudeDelta).toBeLessThan(0.01);
  expect(regionForCluster([at(40, -75), at(40, -75)], region(40, -75, 1, 1))).toBeUndefined();
});
