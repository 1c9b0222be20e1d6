import { flag, number, record, type TypeOf } from '@/core/shapes';

export const geoPosition = record({
  latitude: number,
  longitude: number,
  /** False when the server only inferred where the member is. */
  highAccuracy: flag,
});

export interface GeoPosition extends TypeOf<typeof geoPosition> {}
