import { expect, test } from 'vitest';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { sampleLocation } from '@/domain/sampleLocation';
import { edgesOf, project } from '@/platform/map/mercator';
import { coveredAtOpening } from '../map/mapLayout';
import { regionAroundMember } from './homeRegion';

const at = (latitude: number, longitude: number) => ({ latitude, longitude });
const [seattle, denver, london] = [at(47.6, -122.33), at(39.74, -104.99), at(51.5, -0.12)];
const [sanFrancisco, austin] = [at(37.76, -122.42), at(30.25, -97.75)];
const [uptown, eastOfAustin] = [at(30.264, -97.75), at(30.25, -97.6)];

const places = [sanFrancisco, sanFrancisco, austin].map((location, id) =>
  sampleLocation(id, { location: location as never }),
);

test.each([
  ['from some streets to the north', uptown, [uptown, austin]],
  ['from straight to the east', eastOfAustin, [eastOfAustin, austin]],
  ['from a town to the north', seattle, [seattle, sanFrancisco]],
  ['from among them', denver, [denver, sanFrancisco, austin]],
  ['from across an ocean', london, undefined],
])('%s the nearest restaurants show between header and sheet', (_, member, shown) => {
  const covered = coveredAtOpening(844, { top: 47, bottom: 34 });
  if (!covered) throw new Error('All is covered');
  const region = regionAroundMember(member, places, new GeoSpatialIndex(places), covered);
  expect(region === undefined).toBe(shown === undefined);
  if (!region || !shown) return;
  const { topLeft, bottomRight } = edgesOf(region);
  const [top, bottom] = [project(topLeft).y, project(bottomRight).y];
  for (const place of shown) {
    const fromTop = (project(place).y - top) / (bottom - top);
    expect(fromTop).toBeGreaterThan(covered.top - 0.001);
    expect(fromTop).toBeLessThan(1.001 - covered.bottom);
  }
});
