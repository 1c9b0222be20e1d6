import { expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { sampleLocation, sampleRegion } from '@/domain/sampleLocation';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { CoveredParts } from '../map/mapLayout';
import { regionForResults } from './regionForResults';

const region = { ...sampleRegion, latitudeDelta: 0.1, longitudeDelta: 0.1 };
const north = (...degrees: number[]) => degrees.map((one, id) => sampleLocation(id, {}, one));
const nowhere = sampleLocation(99, {
  location: { ...sampleLocation(99).location, latitude: undefined },
});
const guide = { id: 1, name: '', slug: '' };
const town = { latitude: 41, longitude: -74 };

type More = { forceFit?: boolean; center?: Coordinates; covered?: CoveredParts };

const regionFor = (
  config: SearchConfig,
  locations: Location[],
  { forceFit = false, center, covered }: More,
) =>
  regionForResults(
    { ...config, region },
    { locations, index: new GeoSpatialIndex(locations), center },
    { mapRef: { current: null }, viewport: { width: 400, height: 800 }, forceFit, covered },
  );

test.each<[string, SearchConfig, Location[], More]>([
  ['nothing is filtered', {}, north(1), { forceFit: true }],
  ['three results are in view', { isNew: true }, north(0, 0.01, -0.01, 0.1), {}],
  ['the only result is in view', { isNew: true }, north(0.01), {}],
  ['no result has coordinates', { guide }, [nowhere], {}],
])('the map stays when %s', (_, config, locations, more) => {
  expect(regionFor(config, locations, more)).toBeUndefined();
});

test.each<[string, SearchConfig, Location[], More, number, number]>([
  ['the nearest, clear of the sheet', { isNew: true }, north(0, -0.03, -0.06, 5), {}, 40, 0.4],
  ['far results when none is near', { isNew: true }, north(1.5), {}, 40, 10],
  ['a whole guide', { guide }, [...north(0, 1), nowhere], {}, 40.5, 5.008333],
  [
    'all results when forced',
    { isNew: true },
    north(0, 0, 0, 1),
    { forceFit: true },
    40.5,
    5.008333,
  ],
  ['the town of a text, not too near', {}, north(1.001), { center: town }, 41, 0.1],
])('the map moves to %s', (_, config, locations, more, latitude, latitudeDelta) => {
  expect(regionFor(config, locations, more)).toMatchObject({
    latitude: expect.closeTo(latitude, 5),
    latitudeDelta: expect.closeTo(latitudeDelta, 5),
  });
});

test.each([
  ['a little to the north', 0.04, false],
  ['far in the south', -2, false],
  ['anywhere, when all show', 0.7, true],
])('a banner that covers much of the map leaves the only result in view: %s', (_, at, forceFit) => {
  const covered = { top: 0.47, bottom: 0.4 };
  const shown = regionFor({ isNew: true }, north(at), { forceFit, covered });
  const fromTop =
    shown && (shown.latitude + shown.latitudeDelta / 2 - (40 + at)) / shown.latitudeDelta;
  expect(fromTop).toBeGreaterThan(covered.top - 1e-6);
  expect(fromTop).toBeLessThan(1 - covered.bottom + 1e-6);
});
