import { cachedSelector, once } from '../cachedSelector';
import type { Location } from '../entities';
import { selectLocationFinder } from '../selectors';
import { GeoSpatialIndex } from './GeoSpatialIndex';
import { chunkDistances, isInDenseCity, type LocationProximity } from './LocationProximityCache';
import { type Coordinates, isLocated } from './ruler';

/** A proximity without its label, which takes long for thousands, and with the exact miles. */
type Distance = Pick<LocationProximity, 'value' | 'chunkedValue'> & { miles: number };

/** Gives nothing for a location without coordinates. */
export type DistanceTable = (location: Location) => Distance | undefined;

/** Works out each distance once, when it is first asked for. */
export const distancesFrom = (position: Coordinates & { highAccuracy: boolean }): DistanceTable =>
  once(({ location: address }: Location) => {
    if (!isLocated(address)) return undefined;
    const miles = GeoSpatialIndex.distance(position, address);
    const chunkedValue = chunkDistances(miles, isInDenseCity(address));
    return { miles, chunkedValue, value: position.highAccuracy ? miles : chunkedValue };
  });

/** One table for all lists, or none without a position. A new catalog starts a new one. */
export const selectDistances = cachedSelector(
  [({ geolocation }) => geolocation.position, selectLocationFinder],
  (position) => (isLocated(position) ? distancesFrom(position) : undefined),
);
