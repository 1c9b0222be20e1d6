import { afterEach, beforeEach, expect, test } from 'vitest';
import { appStateStore } from '@/core/appState';
import { setClock } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { answerLocation, locationCalls } from '@/platform/position/location';
import type { Fix, LocationFailure } from '@/platform/position/location.types';
import { telemetryCalls } from '@/platform/services/telemetry';
import { setInferredPosition } from '@/store/geolocationSlice';
import { setupStore, store, syncStore } from '@/store/store';
import { PRECISE_GEOLOCATION_KEY, updateGeoLocation } from './devicePosition';

const home = { latitude: 40.7, longitude: -74 };
const inferred = { latitude: 41, longitude: -74, highAccuracy: false };
/** So many meters to the north. */
const north = (meters: number) => ({ ...home, latitude: home.latitude + meters / 111_200 });

const appStore = store;
const slice = () => store.getState().geolocation;
const record = () => JSON.parse(defaultMMKVInstance.getString(PRECISE_GEOLOCATION_KEY) ?? 'null');

async function locate(fix: Fix | LocationFailure) {
  answerLocation({ permission: 'granted', fix });
  let result: Fix | null | undefined;
  await store.dispatch(
    updateGeoLocation((given) => {
      result = given;
    }),
  );
  return result;
}

beforeEach(() => {
  syncStore(setupStore());
  appStateStore.setState('active');
  telemetryCalls.length = 0;
});

afterEach(() => {
  setClock();
  answerLocation();
  defaultMMKVInstance.clearAll();
  syncStore(appStore);
});

test('the stored position follows a member who moves, its record every fix', async () => {
  setClock(1000);
  expect(await locate(home)).toEqual(home);
  expect(slice().position).toEqual({ ...home, highAccuracy: true });
  const reported = () =>
    telemetryCalls.filter(([operation]) => operation === 'marketing.setLastKnownLocation');
  expect(reported()).toHaveLength(0);

  setClock(2000);
  await locate(north(20));
  expect(slice()).toMatchObject({ position: home, lastUpdatedAt: 1000 });
  expect(record()).toEqual({ coordinates: { ...north(20), highAccuracy: true }, timestamp: 2000 });

  await locate(north(40));
  expect(slice()).toMatchObject({ position: north(40), lastUpdatedAt: 2000 });
  expect(reported()).toHaveLength(2);
});

test('a device that no longer finds itself is given three chances', async () => {
  store.dispatch(setInferredPosition(inferred));
  await locate(home);
  const fail = async (times: number) => {
    for (let time = 0; time < times; time += 1) expect(await locate('unavailable')).toBeNull();
  };
  await fail(3);
  await locate(home);
  await fail(3);
  expect(slice().position).toMatchObject(home);
  await fail(1);
  expect(slice().position).toEqual(inferred);
  expect(record()).toBeNull();
});

test.each<[string, LocationFailure, 'active' | 'background', boolean]>([
  ['refused while the app is used', 'denied', 'active', true],
  ['refused once the app is left', 'denied', 'background', false],
  ['too slow', 'other', 'active', false],
])('a fix that is %s', async (_, failure, status, isDropped) => {
  store.dispatch(setInferredPosition(inferred));
  await locate(home);
  const located = locate(failure);
  appStateStore.setState(status);
  await located;
  expect(slice().position?.highAccuracy).toBe(!isDropped);
});

test('without the permission or behind other apps no fix is asked for, and an approximate one is taken', async () => {
  store.dispatch(setInferredPosition(inferred));
  await locate(home);
  const asked = locationCalls.requestFix;

  appStateStore.setState('background');
  expect(await locate(north(50))).toBeUndefined();
  appStateStore.setState('active');
  answerLocation({ permission: 'denied', fix: north(50) });
  await store.dispatch(updateGeoLocation());
  expect(locationCalls.requestFix).toBe(asked);
  expect(slice()).toMatchObject({ accessBlocked: true, position: inferred });
  expect(record()).not.toBeNull();

  answerLocation({ permission: 'limited', fix: home });
  await store.dispatch(updateGeoLocation());
  expect(slice()).toMatchObject({ accessBlocked: false, position: home });
});
