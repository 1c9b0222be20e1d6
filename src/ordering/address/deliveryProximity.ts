import { type Coordinates, getDistance, isLocated } from '@/domain/position/ruler';
import type { GeoPosition } from '@/store/records/geoPosition';

const DELIVERY_MILES = 8;
const NEARBY_MILES = 0.2;

type Restaurant = { location: Partial<Coordinates> };

/** No when it isn't known where one of the two is. */
export function isAddressInDeliveryProximity(
  address: Partial<Coordinates> | undefined,
  restaurant: Restaurant | undefined,
): boolean {
  const kitchen = restaurant?.location;
  if (!isLocated(address) || !isLocated(kitchen)) return false;
  return getDistance(address, kitchen, 'miles') <= DELIVERY_MILES;
}

/** What the member should be asked about. Nothing without a precise position of the device. */
export function distanceDoubt(
  address: Partial<Coordinates>,
  restaurant: Restaurant,
  position: Pick<GeoPosition, 'latitude' | 'longitude' | 'highAccuracy'> | null | undefined,
): 'farFromRestaurant' | 'farFromMember' | undefined {
  if (!isLocated(address) || !position?.highAccuracy) return undefined;
  if (!isAddressInDeliveryProximity(address, restaurant)) return 'farFromRestaurant';
  return getDistance(address, position, 'miles') > NEARBY_MILES ? 'farFromMember' : undefined;
}
