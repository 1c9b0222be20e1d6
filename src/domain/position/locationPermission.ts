import { useCallback, useEffect, useState } from 'react';
import { useAppStateStore } from '@/core/appState';
import { location } from '@/platform/position/location';
import type { LocationPermission } from '@/platform/position/location.types';
import { device } from '@/platform/system/device';
import { store } from '@/store/store';
import { askPermission, type PermissionAnswer } from '../askPermission';
import { mayLocate, updateGeoLocation } from './devicePosition';

/** When the member last answered the system's question for their location. */
export const REQUESTED_LOCATION_AT = 'permissions.requested-location-at';

/** On Apple's phones an approximate location is a permission like any other. */
const allowed: LocationPermission[] =
  device.platformName === 'ios' ? ['granted', 'limited'] : ['granted'];

export async function requestLocationAccess(): Promise<PermissionAnswer> {
  const answer = await askPermission({
    ask: async () => allowed.includes(await location.requestPermission()),
    unseen: 300,
    key: REQUESTED_LOCATION_AT,
  });
  if (answer === 'approved') store.dispatch(updateGeoLocation());
  return answer;
}

/** Asks for the location, in the system settings when the system won't ask any more. */
export async function enableGPSLocation(): Promise<PermissionAnswer> {
  const answer = await requestLocationAccess();
  if (answer === 'unable') await location.openSettings();
  return answer;
}

/** Where the app may locate the member, their position is brought up to date. */
export async function checkLocationPermission(): Promise<boolean> {
  const isEnabled = await mayLocate();
  if (isEnabled) store.dispatch(updateGeoLocation());
  return isEnabled;
}

/** Checks again whenever the app comes to the front or leaves it. */
export function useLocationPermission() {
  const [locationEnabled, setLocationEnabled] = useState(false);
  const { timestamp } = useAppStateStore();
  const check = useCallback(async () => {
    const isEnabled = await checkLocationPermission();
    setLocationEnabled(isEnabled);
    return isEnabled;
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each report of the state starts a check.
  useEffect(() => {
    check();
  }, [check, timestamp]);
  return { locationEnabled, checkLocationPermission: check };
}
