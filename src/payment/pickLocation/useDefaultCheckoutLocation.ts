import type { Location } from '@/domain/entities';
import { useGeoLocation } from '@/domain/position/devicePosition';
import { useLocationProximity } from '@/domain/position/proximityHooks';

/** Miles. */
export const EXTREMELY_CLOSE_LOCATION_PROXIMITY = 0.3;

const isExtremelyClose = (distance?: { value: number }) =>
  distance !== undefined && distance.value <= EXTREMELY_CLOSE_LOCATION_PROXIMITY;

/** Whether the member is most likely sitting in the first of these locations, the nearest. */
export function useDefaultCheckoutLocation(closestLocation?: Location, second?: Location) {
  const { currentPosition } = useGeoLocation();
  const hasExtremelyCloseLocation = isExtremelyClose(useLocationProximity(closestLocation));
  const hasSeveralExtremelyCloseLocations = isExtremelyClose(useLocationProximity(second));
  return {
    closestLocation,
    hasExtremelyCloseLocation,
    hasSeveralExtremelyCloseLocations,
    highlightClosestLocation:
      currentPosition?.highAccuracy === true &&
      hasExtremelyCloseLocation &&
      !hasSeveralExtremelyCloseLocations,
  };
}
