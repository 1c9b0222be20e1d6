import { DateTime } from 'luxon';
import type { OfferRecord } from '@/domain/wallet/walletRecords';
import type { Place } from '../data/city';
import type { Member } from '../data/members';
import type { Backend } from '../state';
import { cents } from './ledger';
import { Refused } from './Refused';

export type Visit = {
  place: Place;
  /** The cents that offer, discount and balance may cover. */
  byAccount: number;
  orderType?: 'dine_in' | 'takeout' | 'delivery';
  /** By the offer's id, the cents of the dishes that it is made for. */
  dishes?: Record<number, number>;
  /** How long the bill has been open, where the register tells. */
  openMinutes?: number;
};

/** The first-visit discount has no record. */
type Claim = { label: string; cents: number; offer?: OfferRecord };

const refusals = {
  param_offer_claim_id: 'We could not find this offer in your account.',
  ico_expired: 'This offer has been used or has expired.',
  ico_location: 'This offer isn’t valid at this restaurant.',
  ico_minimum_spend: 'Your bill is below the minimum for this offer.',
  ico_order_type: 'This offer isn’t valid for this kind of order.',
  ico_hours: 'This offer isn’t valid at this time.',
  ico_item: 'The dish for this offer isn’t on your bill.',
  ico_email: 'Please confirm your e-mail address to use this offer.',
};

export const offerRefusal = (type: keyof typeof refusals) =>
  new Refused(422, ['Offer not applied', refusals[type], type]);

/** Prepaid cash and the network's own offers count there. */
export const takesCash = ({ brand }: Place) => !brand.sold_out && !brand.loyalty;

/** What a claim is worth at this visit. One that doesn't hold is refused. */
export function checkClaim(backend: Backend, member: Member, id: number, visit: Visit): Claim {
  if (id < 0) return checkFirstVisit(member, -id, visit);
  const offer = member.offers.find(({ claim_details }) => claim_details?.offer_claim_id === id);
  if (!offer?.claim_details) throw offerRefusal('param_offer_claim_id');

  const { status, expires_at, balance } = offer.claim_details;
  const { place, orderType = 'dine_in' } = visit;
  const dish = offer.type === 'item_offer' ? visit.dishes?.[offer.id] : Number.POSITIVE_INFINITY;
  const isEverywhere = offer.brand_slugs?.includes('pass') && takesCash(place);
  const today = DateTime.fromMillis(backend.now()).startOf('day').toMillis();

  if (status !== 'active' || Date.parse(expires_at ?? '') < today)
    throw offerRefusal('ico_expired');
  if (!isEverywhere && !offer.eligible_location_ids?.includes(place.record.id))
    throw offerRefusal('ico_location');
  if (visit.byAccount < cents(offer.minimum_spend_amount)) throw offerRefusal('ico_minimum_spend');
  if (offer.restrict_by_order_type !== false && !offer[`restrict_to_${orderType}`])
    throw offerRefusal('ico_order_type');
  if (!isInItsHours(offer, visit, backend.now())) throw offerRefusal('ico_hours');
  if (dish === undefined) throw offerRefusal('ico_item');
  if (offer.requires_email_verification && !member.user.email_verified_at)
    throw offerRefusal('ico_email');
  return { label: offer.name, cents: Math.min(cents(balance), dish, visit.byAccount), offer };
}

/** The app names this discount by its dollars, with a minus. */
function checkFirstVisit({ wallet }: Member, worth: number, { place, byAccount }: Visit): Claim {
  const { first_visit_offer: offer, slug, name } = place.brand;
  if (!offer || cents(offer.amount) !== cents(worth)) throw offerRefusal('param_offer_claim_id');
  if (wallet.visited_brands?.some(({ brand, visits }) => brand === slug && visits > 0))
    throw offerRefusal('ico_expired');
  if (byAccount < cents(offer.min_spend)) throw offerRefusal('ico_minimum_spend');
  return { label: `${name} First Visit`, cents: Math.min(cents(worth), byAccount) };
}

/** Now, or when the bill was opened; where that isn't known, an hour before or after will do. */
function isInItsHours({ redeemable_hours: days }: OfferRecord, visit: Visit, time: number) {
  if (!days?.length) return true;
  const { place, openMinutes, orderType = 'dine_in' } = visit;
  const grace = orderType === 'dine_in' ? [60, -60] : [];
  return [0, ...(openMinutes ? [openMinutes] : grace)].some((minutes) => {
    const moment = DateTime.fromMillis(time - minutes * 60_000, { zone: place.city.timezone });
    const clock = moment.toFormat('HH:mm');
    const weekday = moment.setLocale('en-US').toFormat('cccc').toUpperCase();
    const ranges = days.find(({ day }) => day === weekday)?.time_ranges ?? [];
    return ranges.some(({ start, end }) => start <= clock && (clock < end || end <= start));
  });
}
