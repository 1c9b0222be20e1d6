import { afterEach, beforeEach, expect, test } from 'vitest';
import { setGeoPosition, setInferredPosition } from '@/store/geolocationSlice';
import type { LocationAddress } from '@/store/records/catalog';
import { setupStore, store, syncStore } from '@/store/store';
import {
  filterLocationsByDistance,
  findClosestLocation,
  getLocationsInRadius,
  sortLocationsArray,
} from './distanceOrder';
import { GeoSpatialIndex } from './GeoSpatialIndex';
import { distanceLabel, locationProximityCache } from './LocationProximityCache';
import { getRuler } from './ruler';

const home = { latitude: 40, longitude: -74 };
/** A degree of latitude on the sphere. */
const MILES = GeoSpatialIndex.distance(home, { ...home, latitude: 41 });

const place = (name: string, miles: number, address: Partial<LocationAddress> = {}) => ({
  name,
  location: {
    ...home,
    latitude: home.latitude + miles / MILES,
    ...address,
  } as LocationAddress,
});
const nowhere = { name: 'nowhere', location: {} as LocationAddress };
const names = (places: { name: string }[]) => places.map(({ name }) => name);

const appStore = store;
beforeEach(() => syncStore(setupStore()));
afterEach(() => syncStore(appStore));

const standAt = (position = home) =>
  store.dispatch(setGeoPosition({ ...position, highAccuracy: true }));
const guess = (position = home) =>
  store.dispatch(setInferredPosition({ ...position, highAccuracy: false }));

test.each<[string, number, Partial<LocationAddress>, number, string]>([
  ['near', 1.234, {}, 15, '< 30 mi'],
  ['near, in New York', 1.5, { stateCode: 'NY' }, 2, '< 30 mi'],
  ['a little further, in Washington', 3, { city: 'Washington' }, 15, '< 30 mi'],
  ['far', 80, {}, 80, '< 100 mi'],
  ['very far', 120, {}, 120, '120 mi'],
])('from a guessed position, %s', (_, miles, address, value, label) => {
  guess();
  const proximity = locationProximityCache.toLocation(place('x', miles, address));
  expect(proximity).toMatchObject({ label, highAccuracy: false });
  expect(proximity?.value).toBeCloseTo(value, 6);
});

test('a fix gives the distance itself, until the member moves', () => {
  standAt();
  const near = place('x', 1.234);
  const proximity = locationProximityCache.toLocation(near);
  expect(proximity).toMatchObject({ chunkedValue: 15, label: '1.2 mi' });
  expect(proximity?.value).toBeCloseTo(1.234, 6);
  standAt(near.location as typeof home);
  expect(locationProximityCache.toLocation(near)).toMatchObject({ value: 0, label: '0 mi' });
  expect(locationProximityCache.toLocation(nowhere)).toBeUndefined();
});

test.each([
  [0.004, '0 mi'],
  [0.125, '0.13 mi'],
  [0.5, '0.5 mi'],
  [0.999, '1 mi'],
  [1.25, '1.3 mi'],
  [9.96, '10 mi'],
  [12.5, '13 mi'],
  [142.4, '142 mi'],
])('%s miles are written as %s', (miles, label) => {
  expect(distanceLabel(miles, true, 'miles')).toBe(label);
});

test('the nearest first, what has no distance last', () => {
  const places = [nowhere, place('far', 20), place('near', 1), place('nearer', 0.5)];
  expect(findClosestLocation(undefined, places)).toBe(nowhere);
  standAt();
  expect(names(sortLocationsArray(places))).toEqual(['nearer', 'near', 'far', 'nowhere']);
  expect(findClosestLocation(home, places)?.name).toBe('nearer');
});

test('from a guessed position the first of those in one band is the closest', () => {
  guess();
  expect(findClosestLocation(home, [place('b', 9), place('a', 1)])?.name).toBe('b');
});

test('a radius of a mile is 1600 meters; equal distances are sorted by name', () => {
  guess();
  const places = [place('b', 0.9), place('a', 0.8), place('out', 0.996), nowhere];
  const center = { lat: home.latitude, lng: home.longitude };
  expect(names(getLocationsInRadius(center, 1, places))).toEqual(['a', 'b']);
  expect(names(getLocationsInRadius(center, 1, places, false))).toEqual(['b', 'a']);
});

test('in a list sorted by distance the first miss ends the search', () => {
  const places = [place('a', 1), nowhere, place('out', 6), place('b', 2)];
  expect(names(filterLocationsByDistance(places, home, true, 5))).toEqual(['a']);
  expect(names(filterLocationsByDistance(places, home, false, 5))).toEqual(['a', 'b']);
  expect(filterLocationsByDistance(places, {}, true, 5)).toBe(places);
});

test('a ruler serves one unit, and takes the latitude first', () => {
  const distance = (unit: 'miles' | 'kilometers') =>
    getRuler(40, unit).distance([40, -74], [40.1, -74]);
  expect(distance('kilometers') / distance('miles')).toBeCloseTo(1.609344, 6);
  expect(distance('kilometers')).toBeCloseTo(11.1, 1);
});

const places = [place('a', 5), nowhere, place('b', 1), place('c', 30), place('d', 3)];
const index = new GeoSpatialIndex(places);
const region = { ...home, latitudeDelta: 12 / MILES, longitudeDelta: 1 };

test('the index finds positions in its list', () => {
  expect(index.locationsInRegion(region)).toEqual([2, 4, 0]);
  expect(index.locationsInRegion(region, false).sort()).toEqual([0, 2, 4]);
  // The upper third of the region lies more than two miles north of its center.
  expect(index.locationsInRegion(region, true, { top: 1 / 3, bottom: 0 })).toEqual([2]);
  const onTheEdge = { latitude: 40, longitude: -74.5, latitudeDelta: 1, longitudeDelta: 1 };
  expect(index.locationsInRegion(onTheEdge)).toHaveLength(4);
});

test.each<[string, Parameters<GeoSpatialIndex['around']>, number[]]>([
  ['all of them', [home], [2, 4, 0, 3]],
  ['the nearest two', [home, 2], [2, 4]],
  ['none', [home, 0], []],
  ['those within a radius', [home, undefined, 10], [2, 4, 0]],
  ['the nearest of some', [home, 1, undefined, (at) => at !== 2], [4]],
  ['all within more than half the way round the Earth', [home, undefined, 20_000], [2, 4, 0, 3]],
])('around a point: %s', (_, query, found) => {
  expect(index.around(...query)).toEqual(found);
});

test('an empty index finds nothing', () => {
  expect(new GeoSpatialIndex([nowhere]).closest(home)).toBeUndefined();
  expect(new GeoSpatialIndex([]).locationsInRegion(region)).toEqual([]);
});
