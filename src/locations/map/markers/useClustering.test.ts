import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import type { Location } from '@/domain/entities';
import { regionAround } from '../mapRegions';
import { type MapMovement, useMapMovement } from '../useMapMovement';
import { useClustering } from './useClustering';

const place = (id: number, latitude?: number, longitude?: number) =>
  ({ id, location: { latitude, longitude } }) as Location;

// Two neighbours, one across town, one in another town, and one that is nowhere.
const locations = [
  place(1, 40, -75),
  place(2, 40.0005, -75),
  place(3, 40.05, -75),
  place(4, 42, -71),
  place(5),
];
const center = { latitude: 40, longitude: -75 };
const [street, town, country] = [
  regionAround(center, 0.002),
  regionAround(center, 0.2),
  regionAround(center, 20),
];

type Props = Pick<MapMovement, 'onRegionChange'> & { locations: Location[]; enabled?: boolean };

function showMap(props: Props) {
  vi.useFakeTimers();
  const { latest, render } = renderHook(({ locations, enabled, onRegionChange }: Props) => {
    const clustering = useClustering(locations, { enabled });
    return {
      clustering,
      view: useMapMovement({ clustering, initialRegion: town, onRegionChange }),
    };
  }, props);
  const markers = () =>
    latest()
      .clustering.features.map(({ properties }) => [...properties.locationIds].sort().join('+'))
      .sort();
  return { latest, render, markers };
}

const pass = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));

afterEach(() => void vi.useRealTimers());

test.each([
  ['a street', street, ['1', '2']],
  ['the town', town, ['1+2', '3']],
  ['the country', country, ['1+2+3', '4']],
])('the markers of %s', (_, region, expected) => {
  const map = showMap({ locations });
  map.latest().view.onRegionChangeComplete(region);
  pass(200);
  expect(map.markers()).toEqual(expected);
});

test('without clustering each location that is somewhere has its pin', () => {
  expect(showMap({ locations, enabled: false }).markers()).toEqual(['1', '2', '3', '4']);
});

test('other locations show without a move of the map', () => {
  const map = showMap({ locations });
  map.render({ locations: locations.slice(1) });
  expect(map.markers()).toEqual(['2', '3']);
});

test('a moving map keeps its markers until it is still', () => {
  const map = showMap({ locations });
  for (const region of [country, street]) {
    act(() => map.latest().view.onRegionChange(region));
    pass(249);
    expect(map.markers()).toEqual(['1+2', '3']);
  }
  pass(1);
  expect(map.markers()).toEqual(['1', '2']);
});

test('a lone pin has its label, except while the map zooms out', () => {
  const map = showMap({ locations });
  const labelsAfter = (region: typeof town) => {
    act(() => map.latest().view.onRegionChange(region));
    return map.latest().clustering.nonOverlappingMarkers;
  };
  expect(labelsAfter(town)).toEqual([3]);
  expect(labelsAfter({ ...town, longitude: -75.01 })).toEqual([3]);
  expect(labelsAfter(country)).toEqual([]);
});

test('the owner hears of the latest region only', () => {
  const onRegionChange = vi.fn();
  const { view } = showMap({ locations, onRegionChange }).latest();
  view.onRegionChangeComplete(country);
  view.onRegionChangeComplete(street);
  pass(1000);
  expect(onRegionChange.mock.calls).toEqual([[street]]);
});
