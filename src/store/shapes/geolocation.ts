import { type Fields, flag, number, optional, record } from '@/core/shapes';
import type { GeolocationState } from '../geolocationSlice';
import type { GeoPosition } from '../records/geoPosition';

export const geoPosition = record<GeoPosition>({
  latitude: number,
  longitude: number,
  highAccuracy: flag,
});

export const geolocationFields: Fields<GeolocationState> = {
  accessBlocked: flag,
  position: optional(geoPosition),
  inferredPosition: optional(geoPosition),
  lastUpdatedAt: number,
};
