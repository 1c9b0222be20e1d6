import { DateTime } from 'luxon';
import type { MemberOffer } from '@/domain/entities';
import { validateItemOffer, validateLimitedDayOffer } from '@/domain/wallet/offers';
import type { Ticket } from '@/store/records/ticket';
import type { Offer } from '@/store/records/wallet';

export type RedemptionType = 'dine-in' | 'takeout' | 'delivery';

export type OfferContext = {
  redemptionType: RedemptionType;
  ticket?: Ticket;
  group?: { passSupported: boolean };
  locationId?: number;
  timeZone?: string;
  isVerified: boolean;
  isNewCheckoutFlow: boolean;
  /** Milliseconds since the epoch. */
  time: number;
};

export type BillOffers = {
  /** Those for this location, the valid ones first. */
  offers: MemberOffer[];
  /** Those that can be applied to this bill now. */
  validOffers: MemberOffer[];
  /** Of all the member's offers, those whose hours hold now or held when the bill was opened. */
  validLimitedDayOfferIds: number[];
};

const FALLBACK_ZONE = 'America/Chicago';

const allowedBy: Record<string, keyof Offer | undefined> = {
  'dine-in': 'validForDineIn',
  takeout: 'validForTakeout',
  delivery: 'validForDelivery',
};

export function validateLimitedRedemptionOffer(offer: Offer, redemptionType: string): boolean {
  const field = allowedBy[redemptionType];
  return field !== undefined && offer[field] === true;
}

export const reachesMinimumSpend = ({ minimumSpend }: Offer, ticket: Ticket | undefined) =>
  (ticket?.currentTransaction.accountAmount.value ?? 0) >= (minimumSpend ?? 0);

/** What the member's available offers are worth at one bill. */
export function offersForBill(available: MemberOffer[], context: OfferContext): BillOffers {
  const { redemptionType, ticket, isVerified } = context;
  const isInItsHours = hoursTest(context);
  const isValid = (offer: MemberOffer) =>
    isInItsHours(offer) &&
    validateLimitedRedemptionOffer(offer, redemptionType) &&
    validateItemOffer(offer, ticket?.itemOffers) &&
    reachesMinimumSpend(offer, ticket) &&
    (isVerified || !offer.requiresEmailVerification);

  const usable = usableOffers(available, context);
  const validOffers = usable.filter(isValid);
  return {
    offers: [...validOffers, ...usable.filter((offer) => !validOffers.includes(offer))],
    validOffers,
    validLimitedDayOfferIds: available.filter(isInItsHours).map(({ id }) => id),
  };
}

function usableOffers(available: MemberOffer[], context: OfferContext): MemberOffer[] {
  const { ticket, group, locationId, isNewCheckoutFlow } = context;
  if (!group || !ticket) return [];
  const countsHere = ({ eligibleLocations, isPassOffer }: MemberOffer) =>
    locationId !== undefined &&
    (eligibleLocations.includes(locationId) || (isPassOffer && group.passSupported));

  return available.filter(countsHere).map((offer) => {
    const item = ticket.itemOffers.find(({ offerId }) => offerId === offer.id);
    if (offer.type === 'item_offer' && item) return { ...offer, amount: item.amount };
    if (offer.type === 'earned_bonus' && !isNewCheckoutFlow)
      return { ...offer, name: `Redeem my ${offer.name}` };
    return offer;
  });
}

function hoursTest({ redemptionType, ticket, timeZone, time }: OfferContext) {
  const present = DateTime.fromMillis(time, { zone: timeZone || FALLBACK_ZONE });
  const opened = ticket?.dateOpened
    ? DateTime.fromISO(ticket.dateOpened, { zone: timeZone || 'local' })
    : undefined;
  // Nobody knows when these guests sat down, so they get an hour's grace.
  const withGrace = !opened && redemptionType === 'dine-in';
  return (offer: MemberOffer) =>
    (opened?.isValid && validateLimitedDayOffer(offer, opened, false)) ||
    validateLimitedDayOffer(offer, present, withGrace);
}
