import type { Coordinates } from '@/domain/position/ruler';
import type { Address } from '@/store/records/user';
import { isAddressInDeliveryProximity } from '../address/deliveryProximity';

export type EntryFacts = {
  /** The member's feature flag. */
  mayDeliver: boolean;
  /** The location has a menu for it, and is open until the courier comes. */
  deliveryAvailable: boolean;
  requestedPickupDate?: Date;
  location?: { location: Partial<Coordinates> };
  deliveryAddress?: Address;
  savedAddresses: Address[];
  /** Between the member and the location. */
  miles?: number;
};

type EntryDecision = { isDelivery: boolean; presetAddress?: Address; warnsOfDistance?: boolean };

const FAR_MILES = 25;

/** How an order begins when the member comes to an open location's menu. */
export function entryDecision(facts: EntryFacts): EntryDecision {
  const { mayDeliver, deliveryAvailable, requestedPickupDate, miles = 0 } = facts;
  if (!mayDeliver || !deliveryAvailable || requestedPickupDate)
    return { isDelivery: false, warnsOfDistance: miles >= FAR_MILES };

  const [first] = facts.savedAddresses;
  const presets = !facts.deliveryAddress && isAddressInDeliveryProximity(first, facts.location);
  return { isDelivery: true, presetAddress: presets ? first : undefined };
}
