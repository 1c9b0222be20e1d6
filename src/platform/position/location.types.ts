export type Fix = {
  latitude: number;
  longitude: number;
  altitude?: number | null;
  accuracy?: number | null;
  altitudeAccuracy?: number | null;
};

export type LocationFailure = 'denied' | 'unavailable' | 'other';

/** "limited" is an approximate position; "blocked" means that the system won't ask again. */
export type LocationPermission = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

/** The device's position, for as long as the app is in use. */
export type LocationService = {
  /** One precise fix within 15 seconds. The member is never asked for the permission here. */
  requestFix(): Promise<{ fix: Fix } | { failure: LocationFailure }>;
  permission(): Promise<LocationPermission>;
  /** Asks the member, when the system still lets the app ask. */
  requestPermission(): Promise<LocationPermission>;
  /** Opens the app's page in the system settings. */
  openSettings(): Promise<void>;
};
