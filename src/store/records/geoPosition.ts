export type GeoPosition = {
  latitude: number;
  longitude: number;
  /** False when the server only inferred where the member is. */
  highAccuracy: boolean;
};
