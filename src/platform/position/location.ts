import { openScript, type Script } from '../script';
import type { Fix, LocationFailure, LocationPermission, LocationService } from './location.types';

export type LocationScript = Script<LocationPermission> & { fix?: Fix | LocationFailure };

const script = openScript<LocationPermission, LocationScript>('location');

/** For tests: what the phone answers from now on, or the browser itself again. */
export const answerLocation = script.write;

/** How often each operation has been called, for tests. */
export const locationCalls = { requestFix: 0, requestPermission: 0, openSettings: 0 };

const TIMEOUT = 15_000;

const locate = () =>
  new Promise<{ fix: Fix } | { failure: LocationFailure }>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ fix: coords }),
      ({ code }) =>
        resolve({ failure: code === 1 ? 'denied' : code === 2 ? 'unavailable' : 'other' }),
      { enableHighAccuracy: true, timeout: TIMEOUT, maximumAge: 1000 },
    ),
  );

export const location: LocationService = {
  async requestFix() {
    locationCalls.requestFix += 1;
    const { fix } = script.read();
    if (fix) return typeof fix === 'string' ? { failure: fix } : { fix };
    // The browser would ask the member by itself.
    return (await location.permission()) === 'granted' ? locate() : { failure: 'denied' };
  },
  async permission() {
    const { permission } = script.read();
    if (permission) return permission;
    if (typeof navigator === 'undefined' || !navigator.geolocation) return 'unavailable';
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return state === 'granted' ? 'granted' : state === 'denied' ? 'blocked' : 'denied';
  },
  async requestPermission() {
    locationCalls.requestPermission += 1;
    return script.ask(async () => {
      if ((await location.permission()) === 'denied') await locate();
      return location.permission();
    });
  },
  async openSettings() {
    // A page can't open the browser's settings.
    locationCalls.openSettings += 1;
  },
};
