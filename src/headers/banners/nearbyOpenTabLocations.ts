import { cachedSelector } from '@/domain/cachedSelector';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { isLocated } from '@/domain/position/ruler';
import { selectAllLocations, useSelector } from '@/domain/selectors';

/** So near that the member is taken to be there, in miles. */
const AT_THE_DOOR = 0.3;

const selectNearbyOpenTabLocations = cachedSelector(
  [selectAllLocations, ({ geolocation }) => geolocation.position],
  (locations, position) =>
    locations.filter(
      ({ openTabSupported, location }) =>
        openTabSupported &&
        position?.highAccuracy &&
        isLocated(position) &&
        isLocated(location) &&
        GeoSpatialIndex.distance(position, location) <= AT_THE_DOOR,
    ),
);

/** Where the member could open a tab right now. A guessed position is never near enough. */
export function useNearbyOpenTabLocations() {
  const locations = useSelector(selectNearbyOpenTabLocations);
  return {
    nearbyOpenTabLocations: locations,
    hasNearbyOpenTabLocations: locations.length > 0,
    closestOpenTabLocation: locations[0],
    hasExactlyOneNearbyOpenTabLocation: locations.length === 1,
  };
}
