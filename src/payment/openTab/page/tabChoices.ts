import { savedCardOf } from '@/funds/cards/savedCardOf';
import type { PaymentMethod } from '@/store/records/user';
import type { Offer } from '@/store/records/wallet';

/** The phone's wallet backs no tab until it has given a card that the server knows. */
export const tabCardOf = ({ paymentMethod }: { paymentMethod?: PaymentMethod }) =>
  savedCardOf(paymentMethod);

type TabOffer = Pick<Offer, 'type' | 'validForDineIn' | 'eligibleLocations' | 'isPassOffer'>;

/** Whether one of these valid offers could pay a tab there. Cash back is a choice of its own. */
export function hasRewardsForTab(offers: TabOffer[], locationId: number, takesPass = false) {
  const eligible = offers.filter(
    ({ validForDineIn, eligibleLocations, isPassOffer }) =>
      validForDineIn && (eligibleLocations.includes(locationId) || (isPassOffer && takesPass)),
  );
  return eligible.length > 1 || eligible.some(({ type }) => type !== 'earned_bonus');
}
