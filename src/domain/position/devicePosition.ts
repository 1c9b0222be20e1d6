import { useCallback, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { appStateStore } from '@/core/appState';
import { now } from '@/core/clock';
import { defaultMMKVInstance, useStored, useStoredString } from '@/core/keyValueStores';
import { number, readSaved, record, type TypeOf } from '@/core/shapes';
import { location } from '@/platform/position/location';
import type { Fix } from '@/platform/position/location.types';
import { telemetry } from '@/platform/services/telemetry';
import { device } from '@/platform/system/device';
import { setGeoPosition, setGPSAccessBlocked } from '@/store/geolocationSlice';
import { geoPosition } from '@/store/records/geoPosition';
import { type AppThunk, type RootState, useAppDispatch } from '@/store/store';
import { type Coordinates, getDistance, isLocated } from './ruler';

export const PRECISE_GEOLOCATION_KEY = 'PRECISE_GEOLOCATION_WITH_TIMESTAMP';

/** The latest fix of the device, and when it came. */
const preciseRecord = record({ coordinates: geoPosition, timestamp: number });
export type PreciseGeolocationRecord = TypeOf<typeof preciseRecord>;

/** A position nearer to the stored one than this, in kilometers, doesn't replace it. */
const MOVED = 0.033;

/** So many times in a row the device may fail to find itself before its last fix is given up. */
const PATIENCE = 3;
let timesUnavailable = 0;

/** A start of the app reports no state yet: it stands at the front then. */
const isAtFront = () => (appStateStore.current.status ?? 'active') === 'active';

/** An approximate location is enough. */
export const mayLocate = async () => ['granted', 'limited'].includes(await location.permission());

/** Takes one fix. `onResult` isn't called when none could be asked for. */
export const updateGeoLocation =
  (onResult?: (fix: Fix | null) => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { position, accessBlocked } = getState().geolocation;
    telemetry.marketing.startLocationSupport();

    if (device.platformName === 'android' && device.apiLevel > 23) {
      const isBlocked = !(await mayLocate());
      if (isBlocked !== accessBlocked) dispatch(setGPSAccessBlocked(isBlocked));
      if (isBlocked) {
        if (position) dispatch(setGeoPosition());
        return;
      }
    }
    if (!isAtFront()) return;

    const answer = await location.requestFix();
    if ('failure' in answer) {
      if (answer.failure === 'unavailable') timesUnavailable += 1;
      const isLost =
        (answer.failure === 'denied' && isAtFront()) ||
        (answer.failure === 'unavailable' && timesUnavailable > PATIENCE);
      if (isLost && position) dispatch(setGeoLocation(undefined, Number.POSITIVE_INFINITY));
      onResult?.(null);
      return;
    }

    const { fix } = answer;
    timesUnavailable = 0;
    if (position) {
      dispatch(setGeoLocation(fix, getDistance(position, fix, 'kilometers')));
      telemetry.marketing.setLastKnownLocation(fix);
      onResult?.(fix);
    } else {
      onResult?.(fix);
      dispatch(setGeoLocation(fix, Number.POSITIVE_INFINITY));
    }
  };

/** Stores a fix when the member has moved since the stored one, or drops that without one. */
export const setGeoLocation =
  (fix: Coordinates | null | undefined, movedDistance: number): AppThunk =>
  (dispatch) => {
    const coordinates = fix && {
      latitude: fix.latitude,
      longitude: fix.longitude,
      highAccuracy: true,
    };
    if (movedDistance > MOVED) dispatch(setGeoPosition(coordinates ?? undefined));
    if (coordinates) {
      const record: PreciseGeolocationRecord = { coordinates, timestamp: now() };
      defaultMMKVInstance.set(PRECISE_GEOLOCATION_KEY, JSON.stringify(record));
    } else defaultMMKVInstance.delete(PRECISE_GEOLOCATION_KEY);
  };

/** The position that all distances are measured from. */
export function useGeoLocation() {
  const dispatch = useAppDispatch();
  const { position, inferredPosition, lastUpdatedAt } = useSelector(
    ({ geolocation }: RootState) => geolocation,
  );
  const updatePosition = useCallback(() => {
    const located = new Promise<Fix>((resolve, reject) => {
      dispatch(updateGeoLocation((fix) => (fix ? resolve(fix) : reject())));
    });
    // Few callers wait for it.
    located.catch(() => {});
    return located;
  }, [dispatch]);
  return {
    currentPosition: position ?? inferredPosition,
    updatedAt: lastUpdatedAt,
    updatePosition,
  };
}

function usePreciseRecord() {
  const [text] = useStoredString(defaultMMKVInstance, PRECISE_GEOLOCATION_KEY);
  return useMemo(() => readSaved(text, preciseRecord), [text]);
}

/** The device's own latest fix. */
export function usePreciseGeoLocation() {
  const dispatch = useAppDispatch();
  const record = usePreciseRecord();
  const updatePosition = useCallback(() => void dispatch(updateGeoLocation()), [dispatch]);
  return { currentPosition: record?.coordinates, updatedAt: record?.timestamp, updatePosition };
}

/** In miles, from the device's own latest fix. */
export function usePreciseProximity(
  place: Partial<Coordinates> | null | undefined,
): number | undefined {
  // Most fixes are only newer than the last one, and nothing has to be drawn again for them.
  return useStored(defaultMMKVInstance, PRECISE_GEOLOCATION_KEY, () => {
    const from = readSaved(
      defaultMMKVInstance.getString(PRECISE_GEOLOCATION_KEY),
      preciseRecord,
    )?.coordinates;
    return from && isLocated(place) ? getDistance(from, place, 'miles') : undefined;
  });
}
