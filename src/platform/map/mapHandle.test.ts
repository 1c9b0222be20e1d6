import { expect, test, vi } from 'vitest';
import { createMapHandle, type ReadyMap } from './mapHandle';

const city = { latitude: 40, longitude: -75, latitudeDelta: 0.1, longitudeDelta: 0.1 };
const options = { edgePadding: { top: 100, bottom: 50, left: 250, right: 250 }, animated: true };

const readyMap = () => ({
  size: { width: 400, height: 800 },
  moveTo: vi.fn<ReadyMap['moveTo']>(),
  fit: vi.fn<ReadyMap['fit']>(),
  coordinateForPoint: async () => city,
});

test('of the moves before the map is ready the last is made, once', () => {
  const { handle, connect } = createMapHandle();
  const map = readyMap();
  handle.fitToCoordinates([city], options);
  handle.animateToRegion(city, 100);
  connect(map);
  connect(map);
  expect(map.moveTo.mock.calls).toEqual([[city, 100]]);
  expect(map.fit).not.toHaveBeenCalled();
});

test('what would bring a phone’s map down never reaches it', () => {
  const { handle, connect } = createMapHandle();
  const map = readyMap();
  connect(map);
  handle.animateToRegion({ ...city, latitudeDelta: NaN });
  handle.animateToRegion({ ...city, latitudeDelta: -1 });
  handle.animateToRegion({ ...city, latitude: 95 });
  handle.fitToCoordinates([], options);
  expect(map.moveTo).not.toHaveBeenCalled();
  expect(map.fit).not.toHaveBeenCalled();

  handle.fitToCoordinates([city], options);
  const [box, padding] = map.fit.mock.lastCall ?? [];
  expect(padding).toEqual({ top: 100, bottom: 50, left: 150, right: 150 });
  expect(box?.topLeft.latitude).toBeGreaterThan(city.latitude);
});
