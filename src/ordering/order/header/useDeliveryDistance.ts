import { type Coordinates, getDistance, isLocated } from '@/domain/position/ruler';
import { useSelector } from '@/domain/selectors';

/** How many miles the member is from the address: 0 when it isn't known where one of them is. */
export function useDeliveryDistance(address: Partial<Coordinates> | undefined) {
  const position = useSelector(({ geolocation }) => geolocation.position);
  const userDistance =
    isLocated(address) && isLocated(position) ? getDistance(address, position, 'miles') : 0;
  return { userDistance, doesAddressRequireAttention: (miles: number) => userDistance > miles };
}
