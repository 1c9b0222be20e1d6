import type { LocationAddress, RawLocation } from '@/store/records/catalog';
import type { DistanceUnit } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { GeoSpatialIndex } from './GeoSpatialIndex';
import { type Coordinates, isLocated } from './ruler';

/** How far the member is from a place. */
export type LocationProximity = {
  /** In miles; banded while only the server's guess of the member's position is known. */
  value: number;
  chunkedValue: number;
  label: string;
  highAccuracy: boolean;
};

/** The upper end of the distance's band. Dense cities have a narrow first one. */
export function chunkDistances(miles: number, hasSmallBand = false): number {
  const bands = hasSmallBand ? [2, 15, 45, 75] : [15, 45, 75];
  return bands.find((end) => miles < end) ?? miles;
}

export function distanceLabel(distance: number, highAccuracy: boolean, unit: DistanceUnit): string {
  const word = unit === 'miles' ? 'mi' : 'km';
  const limit = highAccuracy ? undefined : [30, 50, 75, 100].find((end) => distance < end);
  if (limit) return `< ${limit} ${word}`;
  const digits = distance < 1 ? 2 : distance < 10 ? 1 : 0;
  return `${Number(distance.toFixed(digits))} ${word}`;
}

/** Where restaurants are so close together that a few miles are far. */
export const isInDenseCity = (address: Partial<LocationAddress> | undefined): boolean =>
  address?.stateCode === 'NY' || address?.city === 'Washington';

/** About a meter. */
const rounded = (degrees: number) => Math.round(degrees * 100_000) / 100_000;

/** Remembers the distances from the member's position until that changes. */
export class LocationProximityCache {
  cache = new Map<string, number>();
  lastUserLocation?: Coordinates;

  toCoordinates(
    place: Partial<Coordinates> | null | undefined,
    hasSmallBand = false,
  ): LocationProximity | undefined {
    const { geolocation, settings } = store.getState();
    const { position } = geolocation;
    if (!isLocated(position) || !isLocated(place)) return undefined;
    this.invalidateCacheIfNeeded(position);
    const key = this.getCacheKey(position, place);
    let distance = this.cache.get(key);
    if (distance === undefined) {
      distance = GeoSpatialIndex.distance(position, place);
      this.cache.set(key, distance);
    }
    const { highAccuracy } = position;
    const chunkedValue = chunkDistances(distance, hasSmallBand);
    return {
      value: highAccuracy ? distance : chunkedValue,
      chunkedValue,
      label: distanceLabel(distance, highAccuracy, settings.distanceUnit),
      highAccuracy,
    };
  }

  toLocation(place: Pick<RawLocation, 'location'> | null | undefined) {
    const address = place?.location;
    return this.toCoordinates(address, isInDenseCity(address));
  }

  getCacheKey(from: Coordinates, to: Coordinates): string {
    const [start, end] = [from, to].map(
      ({ latitude, longitude }) => `${rounded(latitude)},${rounded(longitude)}`,
    );
    return `${start}-${end}`;
  }

  invalidateCacheIfNeeded(position: Coordinates) {
    const { latitude, longitude } = this.lastUserLocation ?? {};
    if (latitude === position.latitude && longitude === position.longitude) return;
    this.cache.clear();
    this.lastUserLocation = { ...position };
  }
}

/** Serves the whole app. */
export const locationProximityCache = new LocationProximityCache();
