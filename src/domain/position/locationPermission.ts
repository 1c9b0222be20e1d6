import { useCallback, useEffect, useState } from 'react';
import { useAppStateStore } from '@/core/appState';
import { now } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { location } from '@/platform/location';
import { store } from '@/store/store';
import { updateGeoLocation } from './devicePosition';

/** When the member last answered the system's question for their location. */
export const REQUESTED_LOCATION_AT = 'permissions.requested-location-at';

/** Nobody answers a dialog so fast, in milliseconds: the system didn't show one. */
const UNSEEN = 300;

/** "unable" when the system asked nothing, since the answer stood already. */
export type LocationAnswer = 'approved' | 'denied' | 'unable';

export async function requestLocationAccess(): Promise<LocationAnswer> {
  const askedAt = now();
  const isAllowed = (await location.requestPermission()) === 'granted';
  if (now() - askedAt <= UNSEEN) return 'unable';
  defaultMMKVInstance.set(REQUESTED_LOCATION_AT, new Date(now()).toISOString());
  if (isAllowed) store.dispatch(updateGeoLocation());
  return isAllowed ? 'approved' : 'denied';
}

/** Asks for the location, in the system settings when the system won't ask any more. */
export async function enableGPSLocation(): Promise<LocationAnswer> {
  const answer = await requestLocationAccess();
  if (answer === 'unable') await location.openSettings();
  return answer;
}

/** An approximate location is enough. Where there is one, the position is brought up to date. */
export async function checkLocationPermission(): Promise<boolean> {
  const isEnabled = ['granted', 'limited'].includes(await location.permission());
  if (isEnabled) store.dispatch(updateGeoLocation());
  return isEnabled;
}

/** Checks again whenever the app comes to the front or leaves it. */
export function useLocationPermission() {
  const [locationEnabled, setLocationEnabled] = useState(false);
  const { status } = useAppStateStore();
  const check = useCallback(async () => {
    const isEnabled = await checkLocationPermission();
    setLocationEnabled(isEnabled);
    return isEnabled;
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the state starts a check.
  useEffect(() => {
    check();
  }, [check, status]);
  return { locationEnabled, checkLocationPermission: check };
}
