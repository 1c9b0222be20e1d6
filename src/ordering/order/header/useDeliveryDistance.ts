import { type Coordinates, getDistance, isLocated } from '@/domain/position/ruler';
import { useSelector } from '@/domain/selectors';

/** A member who is further from the address is asked to check it. */
export const NEARBY_MILES = 0.2;

/** How many miles the member is from the address: 0 when it isn't known where one of them is. */
export function useDeliveryDistance(address: Partial<Coordinates> | undefined) {
  const position = useSelector(({ geolocation }) => geolocation.position);
  const userDistance =
    isLocated(address) && isLocated(position) ? getDistance(address, position, 'miles') : 0;
  return { userDistance, doesAddressRequireAttention: (miles: number) => userDistance > miles };
}
