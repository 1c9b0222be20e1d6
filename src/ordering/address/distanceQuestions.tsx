import type { Location } from '@/domain/entities';
import type { Coordinates } from '@/domain/position/ruler';
import { store } from '@/store/store';
import { ask } from '@/ui/alert/ask';
import { SCREEN_WIDTH } from '@/ui/theme';
import { DistancedLocationIcon } from './DistancedLocationIcon';
import { distanceDoubt } from './deliveryProximity';

const doubts = {
  farFromRestaurant: {
    title: 'This location is too far for delivery',
    body: 'You selected a location that is far away from the restaurant.',
  },
  farFromMember: {
    title: 'You’re far from this location',
    body: 'You selected a delivery location that is not nearby, are you sure?',
  },
};

/** "Go back" answers no. */
const askAboutDistance = (words: { title: string; body: string }, yes?: string) =>
  ask({
    ...words,
    icon: <DistancedLocationIcon width={SCREEN_WIDTH / 2} />,
    actions: [
      { text: 'Go back', style: 'cancel' },
      ...(yes ? [{ text: yes, style: 'normal' as const, answer: true }] : []),
    ],
  });

export const confirmDistanceFromLocation = (title: string, body: string, goBackOnly = false) =>
  askAboutDistance({ title, body }, goBackOnly ? undefined : 'Continue');

/** Whether the member wants to pick another address. */
export const rejectAddressBasedOnProximity = () =>
  askAboutDistance(doubts.farFromRestaurant, 'Pick another location');

/** Whether to go on with the address. The member is asked one question at most. */
export async function verifyAddressIsAppropriate(
  pickupLocation: Location,
  address: Partial<Coordinates>,
): Promise<boolean> {
  const doubt = distanceDoubt(address, pickupLocation, store.getState().geolocation.position);
  return !doubt || confirmDistanceFromLocation(doubts[doubt].title, doubts[doubt].body);
}
