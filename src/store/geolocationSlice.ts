import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { now } from '@/core/clock';
import { deepEqual } from '@/core/equality';
import { flag, number, optional, type RecordOf } from '@/core/shapes';
import { type GeoPosition, geoPosition } from './records/geoPosition';

export const geolocationFields = {
  accessBlocked: flag,
  /** The latest fix of the device, else the inferred position. */
  position: optional(geoPosition),
  inferredPosition: optional(geoPosition),
  lastUpdatedAt: number,
};

export type GeolocationState = RecordOf<typeof geolocationFields>;

const initialState: GeolocationState = { accessBlocked: false, lastUpdatedAt: 0 };

export const geoLocationSlice = createSlice({
  name: 'geolocation',
  initialState,
  reducers: {
    /** Without a fix the inferred position takes its place, if there is one. */
    setGeoPosition(state, { payload }: PayloadAction<GeoPosition | undefined>) {
      const position = payload?.highAccuracy ? payload : state.inferredPosition;
      if (!position || deepEqual(state.position, position)) return;
      state.position = position;
      state.lastUpdatedAt = now();
    },
    setInferredPosition(state, { payload }: PayloadAction<GeoPosition>) {
      state.lastUpdatedAt = now();
      state.inferredPosition = payload;
      state.position ??= payload;
    },
    setGPSAccessBlocked(state, { payload }: PayloadAction<boolean>) {
      state.accessBlocked = payload;
    },
  },
});

export const { setGeoPosition, setInferredPosition, setGPSAccessBlocked } =
  geoLocationSlice.actions;
export const geoLocationReducer = geoLocationSlice.reducer;
