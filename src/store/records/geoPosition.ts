import { flag, number, record, type TypeOf } from '@/core/shapes';

export const geoPosition = record({
  latitude: number,
  longitude: number,
  /** False when the server only inferred where the member is. */
  highAccuracy: flag,
});

export type GeoPosition = TypeOf<typeof geoPosition>;
