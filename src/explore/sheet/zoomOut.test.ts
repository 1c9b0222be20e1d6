import { expect, test } from 'vitest';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { sampleRegion as region, sampleLocation } from '@/domain/sampleLocation';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { proposeZoomOut } from './zoomOut';

function propose(config: SearchConfig, degreesNorth: number[], known = 0) {
  const locations = degreesNorth.map((north, id) => sampleLocation(id, {}, north));
  const index = new GeoSpatialIndex(locations);
  const results = { locations, index, inRegion: 0, known };
  const size = { width: 400, height: 800 };
  const wider = proposeZoomOut({ region, ...config }, results, { size });
  return wider && index.locationsInRegion(wider, false, { top: 0.3, bottom: 0.3 }).length;
}

test.each([
  ['a town away', [2, 2.1]],
  ['straight to the south', [-9, -9.1]],
  ['across an ocean', [-75]],
])('the nearest results come into view between header and sheet, also %s', (_, degreesNorth) => {
  expect(propose({}, degreesNorth)).toBe(degreesNorth.length);
});

test.each<[string, SearchConfig, number[], number]>([
  ['a guide', { sort: 'guide' }, [2, 10], 0],
  ['the widest region', { region: { ...region, longitudeDelta: 180 } }, [2, 10], 0],
  ['results that are all known', {}, [2, 10], 2],
])('nothing is offered for %s', (_, config, degreesNorth, known) => {
  expect(propose(config, degreesNorth, known)).toBeUndefined();
});
