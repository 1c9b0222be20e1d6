import { expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import { GeoSpatialIndex, type Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { sampleLocation, sampleRegion } from '@/domain/sampleLocation';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { edgesOf, project } from '@/platform/map/mercator';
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
    { mapRef: { current: null }, viewport: screen, forceFit, covered },
  );

test.each<[string, SearchConfig, Location[], More]>([
  ['nothing is filtered', {}, north(1), { forceFit: true }],
  ['three results are in view', { isNew: true }, north(0, 0.01, -0.01, 0.1), {}],
  ['the only result is in view', { isNew: true }, north(0.01), {}],
  ['no result has coordinates', { guide }, [nowhere], {}],
])('the map stays when %s', (_, config, locations, more) => {
  expect(regionFor(config, locations, more)).toBeUndefined();
});

const screen = { width: 390, height: 800 };

/** How far from the top left corner a place shows, as a part of the map's width and height. */
function onMap(shown: Region, place: Coordinates) {
  const { topLeft, bottomRight } = edgesOf(shown);
  const [from, to, at] = [project(topLeft), project(bottomRight), project(place)];
  expect((to.y - from.y) / (to.x - from.x)).toBeCloseTo(screen.height / screen.width);
  return { x: (at.x - from.x) / (to.x - from.x), y: (at.y - from.y) / (to.y - from.y) };
}

const at = (latitude: number, longitude: number) =>
  sampleLocation(latitude, { location: { ...sampleLocation(0).location, latitude, longitude } });
const chicago = at(41.88, -87.63);
const denver = at(39.74, -104.99);
const losAngeles = at(34.05, -118.24);
const miami = at(25.76, -80.19);
const home = at(40.01, -74);

test.each<[string, SearchConfig, Location[], Location[], More]>([
  ['the nearest', { isNew: true }, north(0, -0.03, -0.06, 5), north(0, -0.03, -0.06), {}],
  ['the only match, in another town', { rating: 4.5 }, [chicago], [chicago], {}],
  ['the only match, far in the south', { rating: 4.5 }, [miami], [miami], {}],
  ['the only match, across the country', { rating: 4.5 }, [losAngeles], [losAngeles], {}],
  ['the only match, when all should show', { rating: 4.5 }, [denver], [denver], { forceFit: true }],
  ['a whole guide', { guide }, [...north(0, 1), nowhere], north(0, 1), {}],
  ['all results', { isNew: true }, [home, chicago], [home, chicago], { forceFit: true }],
  [
    'the nearest when no map shows all',
    { guide },
    [home, losAngeles, at(-36.8, 174.7)],
    [home],
    {},
  ],
])('the map moves to %s, between header and sheet', (_, config, locations, visible, more) => {
  for (const covered of [undefined, { top: 0.47, bottom: 0.4 }]) {
    const shown = regionFor(config, locations, { covered, ...more });
    if (!shown) throw new Error('The map stays');
    for (const { location } of visible) {
      const { x, y } = onMap(shown, location as Coordinates);
      expect(Math.abs(x - 0.5)).toBeLessThan(0.401);
      expect(y).toBeGreaterThan((covered?.top ?? 0.35) - 0.001);
      expect(y).toBeLessThan(1.001 - (covered?.bottom ?? 0.35));
    }
  }
});

test('the town of a text shows in the middle, and not too near', () => {
  const shown = regionFor({}, north(1.001), { center: town });
  expect(shown?.longitudeDelta).toBeCloseTo(0.1);
  expect(shown && onMap(shown, town)).toEqual({ x: expect.closeTo(0.5), y: expect.closeTo(0.5) });
});
