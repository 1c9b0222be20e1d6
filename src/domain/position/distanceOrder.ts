import { distance as kilometersBetween } from 'geokdbush';
import type { RawLocation } from '@/store/records/catalog';
import { store } from '@/store/store';
import { byName } from '../catalog/nameOrder';
import { GeoSpatialIndex } from './GeoSpatialIndex';
import { chunkDistances, isInDenseCity } from './LocationProximityCache';
import { type Coordinates, getDistance, isLocated } from './ruler';

type Place = Pick<RawLocation, 'location' | 'name'>;

/** Works out each distance once. What has none comes last. */
function sortByDistance<T extends Place>(
  places: T[],
  distanceTo: (place: T) => number | undefined,
  atSameDistance: (one: T, other: T) => number = () => 0,
): T[] {
  return places
    .map((place) => ({ place, distance: distanceTo(place) ?? Number.POSITIVE_INFINITY }))
    .sort((one, other) =>
      one.distance === other.distance
        ? atSameDistance(one.place, other.place)
        : one.distance - other.distance,
    )
    .map(({ place }) => place);
}

/** As `locationProximityCache` has it. That makes a label as well, which takes long for thousands. */
function milesFromMember() {
  const { position } = store.getState().geolocation;
  return ({ location }: Place) => {
    if (!isLocated(position) || !isLocated(location)) return undefined;
    const miles = GeoSpatialIndex.distance(position, location);
    return position.highAccuracy ? miles : chunkDistances(miles, isInDenseCity(location));
  };
}

const milesFrom = (center: Coordinates) => (place: Place) => {
  const { latitude, longitude } = place.location;
  if (latitude === undefined || longitude === undefined) return undefined;
  return getDistance(center, { latitude, longitude }, 'miles');
};

/** Nearest to the member first. */
export const sortLocationsArray = <T extends Place>(locations: T[] | null | undefined): T[] =>
  sortByDistance(locations ?? [], milesFromMember());

/** The nearest to the member, or the first one while no distance is known. */
export function findClosestLocation<T extends Place>(
  position: Partial<Coordinates> | null | undefined,
  locations: T[] | null | undefined,
): T | undefined {
  let closest = locations?.[0];
  if (!locations || !isLocated(position)) return closest;
  const distanceTo = milesFromMember();
  let least = Number.POSITIVE_INFINITY;
  for (const place of locations) {
    const miles = distanceTo(place);
    if (miles === undefined || miles >= least) continue;
    closest = place;
    least = miles;
  }
  return closest;
}

/** What lies within so many miles of the center. The order is that of the member's own distance. */
export function getLocationsInRadius<T extends Place>(
  center: { lat: number; lng: number },
  miles: number,
  locations: T[],
  sorted = true,
): T[] {
  const found = locations.filter(({ location }) => {
    if (!isLocated(location)) return false;
    const { latitude, longitude } = location;
    return kilometersBetween(center.lng, center.lat, longitude, latitude) < miles * 1.6;
  });
  return sorted ? sortByDistance(found, milesFromMember(), byName) : found;
}

export const sortLocationsAroundCenter = <T extends Place>(
  locations: T[],
  center: Coordinates,
): T[] => sortByDistance(locations, milesFrom(center), byName);

/** Those at most so many miles from the center. In a sorted list the first miss ends the search. */
export function filterLocationsByDistance<T extends Place>(
  locations: T[],
  { latitude, longitude }: Partial<Coordinates>,
  stopAtFirstMiss: boolean | undefined,
  limit: number,
): T[] {
  if (latitude === undefined || longitude === undefined) return locations;
  const distanceTo = milesFrom({ latitude, longitude });
  const found: T[] = [];
  for (const place of locations) {
    const miles = distanceTo(place);
    if (miles === undefined) continue;
    if (miles <= limit) found.push(place);
    else if (stopAtFirstMiss ?? true) break;
  }
  return found;
}
