import { expect, test } from 'vitest';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { sampleLocation } from '@/domain/sampleLocation';
import { edgesOf, project } from '@/platform/map/mercator';
import { UNDER_BANNER } from '../map/mapLayout';
import { regionAroundMember } from './homeRegion';

const at = (latitude: number, longitude: number) => ({ latitude, longitude });
const [seattle, denver, london] = [at(47.6, -122.33), at(39.74, -104.99), at(51.5, -0.12)];
const [sanFrancisco, austin] = [at(37.76, -122.42), at(30.25, -97.75)];

const places = [sanFrancisco, sanFrancisco, austin].map((location, id) =>
  sampleLocation(id, { location: location as never }),
);

test.each([
  ['to the south', seattle, [seattle, sanFrancisco]],
  ['all around', denver, [denver, sanFrancisco, austin]],
  ['across an ocean', london, undefined],
])('from out of town the restaurants %s show between header and sheet', (_, member, shown) => {
  const region = regionAroundMember(member, places, new GeoSpatialIndex(places));
  expect(region === undefined).toBe(shown === undefined);
  if (!region || !shown) return;
  const { topLeft, bottomRight } = edgesOf(region);
  const [top, bottom] = [project(topLeft).y, project(bottomRight).y];
  for (const place of shown) {
    const fromTop = (project(place).y - top) / (bottom - top);
    expect(fromTop).toBeGreaterThan(UNDER_BANNER.top - 0.001);
    expect(fromTop).toBeLessThan(1.001 - UNDER_BANNER.bottom);
  }
});
