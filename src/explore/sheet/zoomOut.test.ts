import { expect, test } from 'vitest';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { sampleRegion as region, sampleLocation } from '@/domain/sampleLocation';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { proposeZoomOut } from './zoomOut';

function propose(config: SearchConfig, degreesNorth: number[], known = 0) {
  const locations = degreesNorth.map((north, id) => sampleLocation(id, {}, north));
  const index = new GeoSpatialIndex(locations);
  const results = { locations, index, listed: 0, inRegion: 0, known };
  return proposeZoomOut({ region, ...config }, results, { width: 400, height: 800 });
}

test('the wider region holds the nearest results, in the screen’s shape', () => {
  expect(propose({}, [2, 10])).toEqual({ ...region, latitudeDelta: 20, longitudeDelta: 10 });
});

test.each<[string, SearchConfig, number[], number]>([
  ['a guide', { sort: 'guide' }, [2, 10], 0],
  ['the widest region', { region: { ...region, longitudeDelta: 180 } }, [2, 10], 0],
  ['results that are all known', {}, [2, 10], 2],
  ['results that header or sheet would cover', {}, [9, 10], 0],
])('nothing is offered for %s', (_, config, degreesNorth, known) => {
  expect(propose(config, degreesNorth, known)).toBeUndefined();
});
