/*
 * Creates a fixed set of offers whose dates are relative to the given time and whose locations are
 * looked up by brand. One helper supplies the defaults of an offer and another the details of a
 * claim. An offer that is built without claim details, such as the pizza one, is one the member
 * hasn't claimed yet.
 */
import type { OfferRecord } from '@/domain/wallet/walletRecords';
import type { Restaurants } from './city';

const DAY = 86_400_000;

/**
 * The fields that have no default below, so the compiler makes each offer state them.
 */
type Essentials = Pick<OfferRecord, 'id' | 'name' | 'type' | 'details' | 'amount'>;

export function createOffers({ locations, groups }: Restaurants, time: number) {
  // Negative days lie in the past: the default window opens 20 days before the given time and
  // closes 40 days after it.
  const at = (days: number) => new Date(time + days * DAY).toISOString();
  // A brand with several locations yields all their ids, in the order of the locations and not of
  // the slugs. A slug that matches nothing adds nothing and raises no error.
  const branches = (slugs: string[]) =>
    locations.filter((location) => slugs.includes(location.brand_slug)).map(({ id }) => id);
  // The offer's own fields are spread last so that they win over the defaults: 507 would get the
  // code OFFER507, but its own DINNER15 replaces it. Without brand slugs the list of eligible
  // locations is empty.
  const offer = (own: Essentials & Partial<OfferRecord>): OfferRecord => ({
    code: `OFFER${own.id}`,
    claimable: true,
    minimum_spend_amount: null,
    requires_email_verification: false,
    eligible_location_ids: own.brand_slugs ? branches(own.brand_slugs) : [],
    how_to_redeem: 'Pay your bill in the app. The offer comes off by itself.',
    start_at: at(-20),
    end_at: at(40),
    restrict_to_new_users: false,
    restrict_by_order_type: false,
    restrict_by_distance: false,
    manually_claimable: false,
    has_limited_hours: false,
    launch_to_deeplink: false,
    expiration: { mode: 'set_date' },
    ...own,
  });
  // Claim ids are the offer id plus 10,000, so offer 501 has claim 10501 and the two ranges don't
  // meet. The used offer spreads this result first and sets its status afterwards, since the
  // status here is active.
  const claimed = (id: number, balance: number | string, days = 12) => ({
    balance,
    offer_claim_id: id + 10_000,
    status: 'active',
    expires_at: at(days),
    notify_count: 1,
    valid_from: at(-2),
  });

  // Amounts and balances come both as numbers and as strings, such as 10 and '12.35', so code that
  // reads them must accept either. The oyster offer falls back to group 1 if no group has the name
  // it looks for.
  return {
    welcome: offer({
      id: 501,
      name: 'Welcome to Savora',
      type: 'onboarding',
      details: '$10 off your first bill of $25 or more, at any restaurant.',
      amount: 10,
      minimum_spend_amount: '25.00',
      brand_slugs: ['pass'],
      restrict_to_new_users: true,
      offer_image: { path: 'pasta/welcome.png' },
      claim_details: claimed(501, '10.00', 30),
    }),
    creditBack: offer({
      id: 502,
      name: 'Credit back',
      type: 'earned_bonus',
      details: 'What you have earned on your bills.',
      amount: '12.35',
      brand_slugs: ['pass'],
      claim_details: claimed(502, '12.35', 90),
    }),
    oysters: offer({
      id: 503,
      name: 'Oyster hour at Blue Heron',
      type: 'item_offer',
      details: '$15 off when you come before seven.',
      amount: '15.00',
      minimum_spend_amount: 60,
      brand_slugs: ['blue-heron'],
      group: { group_id: groups.find(({ name }) => name === 'Blue Heron')?.id ?? 1 },
      offer_image: { path: 'oysters/offer.png' },
      restrict_by_order_type: true,
      restrict_to_dine_in: true,
      restrict_by_distance: true,
      has_limited_hours: true,
      redeemable_days: 'Monday, Tuesday, Wednesday and Thursday',
      redeemable_days_short: 'Mon, Tue, Wed, Thu',
      redeemable_days_and_hours: 'Mon, Tue, Wed, Thu 5 PM - 7 PM',
      redeemable_hours_short: '5 PM - 7 PM',
      redeemable_hours: ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY'].map((day) => ({
        day,
        time_ranges: [{ start: '17:00', end: '19:00' }],
      })),
      claim_details: claimed(503, 15, 5),
    }),
    pizza: offer({
      id: 504,
      name: '$8 off at Ember Pizza',
      type: 'group_offer',
      details: 'For your next pizza night, here or to take home.',
      amount: 8,
      minimum_spend_amount: '30.00',
      brand_slugs: ['ember-pizza'],
      offer_image: { path: 'pizza/offer.png' },
    }),
    pass: offer({
      id: 505,
      name: 'Pass dinner',
      type: 'group_offer',
      details: '$20 off for members with a Savora Pass.',
      amount: '20.00',
      minimum_spend_amount: '80.00',
      brand_slugs: ['pass', 'osteria-lucia', 'juniper-and-rye'],
      claim_details: claimed(505, '20.00', 9),
    }),
    /** Listed for nobody: any member can claim it who knows the code. */
    byCode: offer({
      id: 507,
      code: 'DINNER15',
      name: '$15 off dinner',
      type: 'group_offer',
      details: '$15 off a bill of $50 or more, at any restaurant.',
      amount: 15,
      minimum_spend_amount: '50.00',
      brand_slugs: ['pass'],
    }),
    used: offer({
      id: 506,
      name: 'Sunny Side breakfast',
      type: 'group_offer',
      details: '$5 off breakfast.',
      amount: 5,
      brand_slugs: ['sunny-side'],
      claim_details: { ...claimed(506, '0.00'), status: 'used' },
    }),
  };
}
