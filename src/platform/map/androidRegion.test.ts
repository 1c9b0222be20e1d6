import { expect, test } from 'vitest';
import { fromAndroid, toAndroid } from './androidRegion';
import type { MapRegion } from './map.types';
import { project, regionToBoundingBox, unproject } from './mercator';

const screen = { width: 390, height: 761 };
const onGlobe = (longitude: number) => ((((longitude + 180) % 360) + 360) % 360) - 180;

/** What Android's map tells after it was sent to a region, which it fits into the view as a box. */
function tellAfterMove(region: MapRegion): MapRegion {
  const { topLeft, bottomRight } = regionToBoundingBox(region);
  const [from, to] = [project(topLeft), project(bottomRight)];
  const scale = Math.max((to.x - from.x) / screen.width, (to.y - from.y) / screen.height);
  const corner = (side: 1 | -1) =>
    unproject({
      x: (from.x + to.x + side * scale * screen.width) / 2,
      y: (from.y + to.y + side * scale * screen.height) / 2,
    });
  const [north, south] = [corner(-1).latitude, corner(1).latitude];
  const [west, east] = [onGlobe(corner(-1).longitude), onGlobe(corner(1).longitude)];
  return {
    latitude: (north + south) / 2,
    longitude: onGlobe(west <= east ? (west + east) / 2 : (west + east + 360) / 2),
    latitudeDelta: north - south,
    longitudeDelta: east - west,
  };
}

test.each([
  ['a street', 40.73, -73.99, 0.005],
  ['half of North America', 41.2, -80.6, 42],
  ['New Zealand and the ocean to its east', -41.5, 174.8, 30],
])('Android’s map has %s in its middle', (_, latitude, longitude, longitudeDelta) => {
  const region = { latitude, longitude, latitudeDelta: longitudeDelta / 2, longitudeDelta };
  const shown = fromAndroid(tellAfterMove(toAndroid(region)));
  expect(shown.latitude).toBeCloseTo(latitude);
  expect(shown.longitude).toBeCloseTo(longitude);
  expect(shown.longitudeDelta).toBeCloseTo(longitudeDelta);
});
