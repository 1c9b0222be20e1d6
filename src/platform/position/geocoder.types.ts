export type Point = { latitude: number; longitude: number };

/** Who is asked: a phone asks the maps service if the app has a key for it, a browser the backend. */
export type GeocodingService = { key?: string; backend: string };

/**
 * Finds the place that a text names: a postal code, a city, an address. Nothing when no such place
 * is known; throws when nobody could be asked.
 */
export type Geocode = (text: string, service: GeocodingService) => Promise<Point | undefined>;
