/*
 * Runs the hook against fake maps that turn points into coordinates by simple arithmetic, so the
 * expected ids can be worked out by hand. The cases share one area and override at most one
 * property of it. The map answers through promises, so the results are read only after an empty
 * act has let them settle.
 */
import { act } from 'react';
import { expect, test } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import type { Offset } from '@/platform/map/map.types';
import { createMapHandle } from '@/platform/map/mapHandle';
import { INITIAL_MAP } from './mapRegions';
import type { MapFeature } from './markers/markerIndex';
import { useVisibleLocationIds } from './useVisibleLocationIds';

/**
 * GeoJSON puts the longitude first, the reverse of this helper's arguments.
 */
const marker = (latitude: number, longitude: number, ...locationIds: number[]): MapFeature => ({
  type: 'Feature',
  properties: { locationIds },
  geometry: { type: 'Point', coordinates: [longitude, latitude] },
});

const size = { width: 40, height: 80 };

/** A degree a point, with the north at 80 and the west at 0. */
const upright = {
  awaitSize: async () => size,
  coordinateForPoint: async ({ x, y }: Offset) => ({ latitude: 80 - y, longitude: x }),
};
/**
 * At latitude 50 y is 30, so x from -5 to 45 gives longitudes 25 to 75: 44 and 46 are in, 20 is
 * out.
 */
const slanted = {
  ...upright,
  coordinateForPoint: async ({ x, y }: Offset) => ({ latitude: 80 - y, longitude: x + y }),
};
const failing = { ...upright, coordinateForPoint: () => Promise.reject(new Error('No map')) };

/**
 * Rows 10 to 60 stay uncovered, which is latitude 70 down to 20, and the sides reach from
 * longitude -5 to 45. So 75 and 15 are hidden, 44 is in and 46 is out.
 */
const area = {
  mapRef: { current: upright },
  enabled: true,
  region: INITIAL_MAP.US,
  topPadding: 10,
  bottomPadding: 20,
  features: [
    marker(50, 20, 1, 2),
    marker(75, 20, 3),
    marker(15, 20, 4),
    marker(50, 44, 5),
    marker(50, 46, 6),
  ],
};

test.each([
  ['between header and sheet, and just beyond the sides', {}, [1, 2, 5]],
  ['on a turned map', { mapRef: { current: slanted } }, [5, 6]],
  ['while switched off', { enabled: false }, []],
  ['without a region', { region: undefined }, []],
  ['without a map', { mapRef: { current: null } }, []],
  ['when the map fails', { mapRef: { current: failing } }, []],
  ['when all is covered', { bottomPadding: 75 }, []],
])('what is visible %s', async (_, change, ids) => {
  const { latest } = renderHook(useVisibleLocationIds, { ...area, ...change });
  await act(async () => {});
  expect(latest().locationIds).toEqual(ids);
  // The probe lies on marker 5, which is in each result that isn't empty.
  expect(latest().isCoordinateInBounds({ latitude: 50, longitude: 44 })).toBe(ids.length > 0);
});

test('a map that gets ready after header and sheet is measured then, without a move', async () => {
  const { handle, connect } = createMapHandle();
  const { latest } = renderHook(useVisibleLocationIds, { ...area, mapRef: { current: handle } });
  await act(async () => {});
  await act(async () => connect({ ...upright, size, moveTo() {}, fit() {} }));
  expect(latest().locationIds).toEqual([1, 2, 5]);
});
