import { DateTime } from 'luxon';
import { cachedSelector } from '@/domain/cachedSelector';
import type { Brand, MemberOffer } from '@/domain/entities';
import { selectBrandFinder, useSelector } from '@/domain/selectors';
import { getBrand } from '@/domain/storeHooks';
import { selectValidOffers } from '@/domain/wallet/offerSelectors';

type FindBrand = (slug: string) => Brand | undefined;

/** An offer that can be used at any dinner, at a restaurant where a table can be booked. */
function shouldShowBookingAssistantForOffer(offer: MemberOffer, findBrand: FindBrand): boolean {
  const [slug] = offer.brandSlugs ?? [];
  if (offer.type === 'first_visit_offer' || !offer.validForDineIn || !slug) return false;
  if (offer.redeemableDetails || offer.shoulderHours) return false;
  const brand = findBrand(slug);
  return brand !== undefined && brand.reservationLocations.length > 0 && !!brand.getGroup();
}

const endOf = ({ expiresAt }: MemberOffer) => expiresAt?.getTime() ?? Number.POSITIVE_INFINITY;

/** Of all that fit, the one that expires first. */
export const pickBookingOffer = (
  offers: MemberOffer[],
  findBrand: FindBrand,
): MemberOffer | undefined =>
  offers
    .filter((offer) => shouldShowBookingAssistantForOffer(offer, findBrand))
    .reduce<MemberOffer | undefined>(
      (first, offer) => (first && endOf(first) <= endOf(offer) ? first : offer),
      undefined,
    );

const selectBookingOffer = cachedSelector([selectValidOffers, selectBrandFinder], pickBookingOffer);

/** The offer that the member is invited to book a table for, and the restaurant. */
export function useBookingAssistant() {
  const onboardingOffer = useSelector(selectBookingOffer);
  return { onboardingOffer, brand: getBrand(onboardingOffer?.brandSlugs?.[0]) };
}

/** Holds the time at which the invitation last opened. */
export const LAST_SEEN_KEY = 'marketing.booking-assistant-last-seen';

/** Seven days of the calendar, whatever the clocks do meanwhile. */
export const wasSeenRecently = (lastSeenAt: number | undefined, time: number): boolean =>
  !!lastSeenAt && DateTime.fromMillis(lastSeenAt).plus({ days: 7 }).toMillis() > time;
