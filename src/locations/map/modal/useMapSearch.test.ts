import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import type { MapHandle } from '@/platform/map/map.types';
import { useMapSearch } from './useMapSearch';

const { locations, places } = vi.hoisted(() => {
  const milesNorth = (miles: number) => ({ latitude: 40 + miles / 69, longitude: -75 });
  const place = (name: string, city: string, location: object) => ({
    name,
    location: { ...location, city, cityState: `${city}, PA` },
  });
  const places: Record<string, object> = {
    'Milltown, PA': milesNorth(0),
    'Oakton, PA': milesNorth(0),
    '19100': milesNorth(0),
  };
  const locations = [
    place('Noodle Bar', 'Milltown', milesNorth(0.5)),
    place('Taco Stand', 'Milltown', milesNorth(20)),
    place('Noodle Hut', 'Farville', milesNorth(28)),
    place('Ghost Kitchen', 'Nowhere', {}),
  ];
  return { locations, places };
});

vi.mock('@/domain/storeHooks', () => ({ getAllLocations: () => locations }));
vi.mock('@/domain/position/devicePosition', () => ({
  useGeoLocation: () => ({ updatePosition() {} }),
}));
vi.mock('@/platform/position/geocoder', () => ({
  geocode: async (text: string) => places[text] ?? Promise.reject(new Error('No answer')),
}));
vi.mock('@/platform/position/places', () => ({
  places: {
    kind: 'service',
    predict: async (text: string) => (text === 'Lighthouse' ? [{ placeId: 'lighthouse' }] : []),
    viewportOf: async () => ({ latitudeNE: 11, latitudeSW: 9, longitudeNE: 21, longitudeSW: 19 }),
  },
}));

async function search(text: string) {
  const { latest } = renderHook(useMapSearch, undefined);
  const map = {
    animateToRegion: vi.fn<MapHandle['animateToRegion']>(),
    fitToCoordinates: vi.fn<MapHandle['fitToCoordinates']>(),
    getSize: vi.fn(),
    awaitSize: vi.fn(),
    coordinateForPoint: vi.fn(),
  };
  latest().mapRef.current = map;
  act(() => latest().setQuery(text));
  await act(() => latest().performSearch());
  return { ...latest(), map };
}

test.each([
  ['a name shows only those that bear it', 'noodle', 2, 2],
  ['a town of ours is 25 miles', 'Milltown, PA', 2, 4],
  ['another town is 30 miles', 'Oakton, PA', 3, 4],
  ['a postal code is one mile', '19100', 1, 4],
  ['a town that can’t be placed is its restaurants', 'Farville', 1, 1],
  ['what has no coordinates moves nothing', 'ghost', undefined, 1],
  ['nothing found changes nothing', 'zzz', undefined, 4],
])('%s', async (_, text, fitted, shown) => {
  const { map, results } = await search(text);
  expect(map.fitToCoordinates.mock.lastCall?.[0].length).toBe(fitted);
  expect(map.animateToRegion).not.toHaveBeenCalled();
  expect(results).toHaveLength(shown);
});

test('any other place is moved to', async () => {
  const { map } = await search('Lighthouse');
  const region = { latitude: 10, longitude: 20, latitudeDelta: 1, longitudeDelta: 1 };
  expect(map.animateToRegion).toHaveBeenCalledWith(region, 500);
});
