import type { DateTime } from 'luxon';
import { leastServerTime } from '@/core/api/serverTime';
import { currentTime, now } from '@/core/clock';
import type { RawBrand } from '@/store/records/catalog';
import type { Offer } from '@/store/records/wallet';
import { store } from '@/store/store';
import type { MemberOffer } from '../entities';
import { scheduleIsActive } from '../hours/schedule';

export const firstVisitLabel = ({
  firstVisitOfferAmount: amount = 0,
  firstVisitOfferMinSpend: minimumSpend,
}: Pick<RawBrand, 'firstVisitOfferAmount' | 'firstVisitOfferMinSpend'>) =>
  minimumSpend ? `$${amount} off $${minimumSpend}+` : `$${amount} off`;

/** Stands for the discount that a brand gives at the member's first visit. */
export function createFirstVisitOffer(brand: RawBrand): MemberOffer {
  const amount = brand.firstVisitOfferAmount ?? 0;
  const minimumSpend = brand.firstVisitOfferMinSpend ?? 0;
  return {
    id: -brand.id,
    type: 'first_visit_offer',
    name: `${brand.name} First Visit`,
    brandSlugs: [brand.slug],
    eligibleLocations: brand.location_ids,
    amount,
    minimumSpend,
    amountLabel: firstVisitLabel(brand),
    claimId: -amount,
    isPassOffer: false,
    code: '',
    howToRedeem: '',
    details: 'Just visit and pay with Savora',
    claimable: true,
    status: 'active',
    startAt: now(),
    validForDineIn: true,
    validForTakeout: true,
    validForDelivery: true,
    requiresEmailVerification: false,
    manualClaimable: false,
    requiresProximity: false,
    manuallyClaimableRadius: 30,
    dismissed: false,
  };
}

type Judged = Pick<
  Offer | MemberOffer,
  'id' | 'notifyCount' | 'expiresAt' | 'redeemableDaysAndHoursLabel'
>;

/** Judged by the wallet as it is now. A dismissed offer is still valid. */
export function offerIsValid(offer: Judged) {
  const { disabledOffers, dismissedOffers } = store.getState().wallet;
  const offerDisabled = offer.id in disabledOffers;
  const offerExpiryValid = !offer.expiresAt || !endedBeforeToday(offer.expiresAt);
  return {
    offerDisabled,
    offerDismissed: dismissedOffers[offer.id] === (offer.notifyCount ?? 1),
    offerExpiryValid,
    isLimitedDayOffer: Boolean(offer.redeemableDaysAndHoursLabel),
    isValid: !offerDisabled && offerExpiryValid,
  };
}

function endedBeforeToday(end: Date | string) {
  const time = new Date(end).getTime();
  return time < now() && time < currentTime().startOf('day').toMillis();
}

/** The moment is one in the location's time zone. With grace an hour before and after counts too. */
export function validateLimitedDayOffer(
  { redeemableHours }: Pick<Offer, 'redeemableHours'>,
  moment: DateTime,
  withGrace = true,
): boolean {
  if (!redeemableHours?.length) return true;
  const widening = withGrace ? { start: 1, end: 1 } : {};
  return scheduleIsActive(moment, redeemableHours, widening);
}

/** An offer for a dish needs that dish on the bill. */
export const validateItemOffer = (
  { id, type }: Pick<Offer, 'id' | 'type'>,
  items: { offerId?: number }[] = [],
): boolean => type !== 'item_offer' || items.some(({ offerId }) => offerId === id);

/** What was claimed just now has started, also when the phone's clock is slow. */
export const hasStarted = ({ validFrom }: Pick<Offer, 'validFrom'>): boolean =>
  !validFrom || new Date(validFrom).getTime() < Math.max(now(), leastServerTime() ?? 0);

type OfferFilter = {
  /** Only offers of certain restaurants. */
  requireBrand: boolean;
  onlyValidFromPast: boolean;
  /** Without what the network itself gives back. */
  excludeSystemOffers: boolean;
  excludeFirstVisit: boolean;
};

const systemOffers = ['Savora Cash Back', 'Earned Bonus Reward', 'Savora Referral Reward'];

export const filterOffers = (
  offers: MemberOffer[],
  { requireBrand, onlyValidFromPast, excludeSystemOffers, excludeFirstVisit }: OfferFilter,
): MemberOffer[] =>
  offers.filter((offer) => {
    if (requireBrand && !offer.brandSlugs?.length) return false;
    if (onlyValidFromPast && !hasStarted(offer)) return false;
    if (excludeFirstVisit && offer.type === 'first_visit_offer') return false;
    const isSystemOffer = systemOffers.includes(offer.name) || offer.type === 'earned_bonus';
    return !(excludeSystemOffers && isSystemOffer);
  });
