/*
 * Sample data for what members can buy: subscription levels, prepaid credit and a promotion for
 * it. The levels are the common source for the list on sale and for planAt, which turns one of
 * them into a member's own subscription. Dates are worked out from the time that the caller passes
 * in, so they keep their distance from it.
 */
import type { CashOffersReply, SubscriptionLevelsReply } from '@/domain/wallet/cashCache';
import type { SubscriptionRecord } from '@/domain/wallet/walletRecords';
import type { PurchasePromoRecord } from '@/funds/cash/marketingPromos';

const DAY = 86_400_000;

/**
 * Spread into all levels but the yearly one, which spells out its own interval.
 */
const monthly = {
  status: 'active',
  billing_interval: 'month',
  billing_interval_label: 'monthly',
  billing_interval_singular: 'month',
};

const TERMS =
  'The plan renews by itself until you cancel it.\nYou keep the balance that you have earned.';

/**
 * Amounts and rates come as numbers in some levels and as strings in others, and badge_label can
 * be a text, null or absent, so readers have to handle each form. The yearly price is ten times
 * 9.99, or 99.90; against 119.88 for twelve months that saves 16.7%, which the badge rounds to
 * 17%.
 */
export const levels = {
  free: {
    ...monthly,
    id: 1,
    terms: TERMS,
    display_name: 'Savora Member',
    subscription_type: 'freemium',
    title: 'Earn on every bill',
    description: 'Credit back at every restaurant, for free.',
    number_of_free_months: 0,
    amount_to_charge: '0.00',
    credit_back_percent: 0.05,
    bonus_monthly_savora_pass_balance: 0,
  },
  pass: {
    ...monthly,
    id: 2,
    terms: TERMS,
    display_name: 'Savora Pass',
    subscription_type: 'standard_membership',
    title: 'Twice the credit back',
    description: 'For those who eat out every week.',
    badge_label: 'Most popular',
    number_of_free_months: 1,
    amount_to_charge: '9.99',
    credit_back_percent: '0.1',
    bonus_monthly_savora_pass_balance: '10.00',
  },
  plus: {
    ...monthly,
    id: 3,
    terms: TERMS,
    display_name: 'Savora Pass Plus',
    subscription_type: 'paid_membership',
    title: 'The most credit back',
    description: 'For those whose kitchen is a restaurant.',
    badge_label: null,
    number_of_free_months: 0,
    amount_to_charge: '24.99',
    credit_back_percent: 0.14,
    bonus_monthly_savora_pass_balance: 25,
  },
  checkout: {
    ...monthly,
    id: 4,
    terms: TERMS,
    display_name: 'Savora Pass',
    subscription_type: 'checkout_upsell',
    title: 'Earn more on this bill',
    description: 'Start today and this bill counts already.',
    number_of_free_months: 2,
    amount_to_charge: '9.99',
    credit_back_percent: 0.1,
    bonus_monthly_savora_pass_balance: 10,
  },
  yearly: {
    status: 'active',
    billing_interval: 'year',
    billing_interval_label: 'yearly',
    billing_interval_singular: 'year',
    id: 5,
    terms: TERMS,
    display_name: 'Savora Pass Annual',
    subscription_type: 'paid_membership',
    title: 'A year of Savora Pass',
    description: 'Twelve months for the price of ten.',
    badge_label: 'Save 17%',
    number_of_free_months: 0,
    amount_to_charge: '99.90',
    credit_back_percent: 0.1,
    bonus_monthly_savora_pass_balance: 10,
  },
} satisfies Record<string, SubscriptionLevelsReply['subscription_levels'][number]>;

/**
 * The welcome level is the same object as the one in the list, which follows the order of the keys
 * above.
 */
export const levelsOnSale: SubscriptionLevelsReply = {
  welcome_level: levels.pass,
  subscription_levels: Object.values(levels),
};

/** A member's own plan at one of the levels. */
export function planAt(
  level: (typeof levels)[keyof typeof levels],
  time: number,
  own: Partial<SubscriptionRecord> = {},
): SubscriptionRecord {
  // A plan refers to its level by subscription_level_id, so the id is taken out and passed on
  // under that name. The terms are taken out only to be dropped.
  const { id, terms: _, ...shared } = level;
  // The period starts 12 days ago and the next bill is due in 18 days. The start is in whole
  // seconds, hence the 86_400, while the bill date is an ISO string made from milliseconds. Fields
  // in own come last and override everything.
  return {
    ...shared,
    subscription_level_id: id,
    expired: false,
    auto_renew_enabled: level.subscription_type !== 'freemium',
    lifetime_credit_back_earned: '86.40',
    campaign_influenced: false,
    current_period_start: Math.floor(time / 1000) - 12 * 86_400,
    next_bill_datetime_utc: new Date(time + 18 * DAY).toISOString(),
    ...own,
  };
}

type CashOffer = CashOffersReply['offers'][number] & { visibility: string; code?: string };

/**
 * The bonus follows from the two amounts, so they cannot drift apart: 50 for 70 gives a
 * bonus_amount of '20.00' and a bonus_percent of 40. Rounding also removes floating point residue
 * from the division.
 */
const cashOffer = (
  id: number,
  [pay, get]: [number, number],
  own: Partial<CashOffer> = {},
): CashOffer => ({
  gco_id: id,
  pay_amount: pay,
  get_amount: get.toFixed(2),
  bonus_amount: (get - pay).toFixed(2),
  strike_through_get: null,
  bonus_percent: Math.round((get / pay - 1) * 100),
  display: true,
  visibility: 'default',
  ...own,
});

/** Prepaid credit on sale, valid everywhere. */
export const cashOffers: CashOffer[] = [
  cashOffer(9001, [50, 55]),
  cashOffer(9002, [100, 115]),
  cashOffer(9003, [250, 300], { strike_through_get: '287.50' }),
  cashOffer(9004, [500, 625]),
  cashOffer(9005, [1000, 1300], { display: false, code: 'FEAST' }),
  cashOffer(9011, [25, 35], { visibility: 'onboarding' }),
  cashOffer(9012, [50, 70], { visibility: 'onboarding' }),
  cashOffer(9021, [50, 60], { visibility: 'gift' }),
  cashOffer(9022, [100, 125], { visibility: 'gift' }),
];

/**
 * The 25% in the subheader matches the offer of 625 for 500 and has to change with it. The end
 * date is cut to its first ten characters, the day in UTC.
 */
export const createCashPromotions = (time: number): PurchasePromoRecord[] => [
  {
    id: 61,
    slug: 'bonus-week',
    promotion_name: 'bonus_week',
    app_title: 'Bonus week',
    app_subheader: 'Add funds now and get up to 25% on top.',
    end_date: new Date(time + 5 * DAY).toISOString().slice(0, 10),
    custom_promotion_icon_cloudinary_path: null,
    co_branding_hero_image_url: null,
    co_branding_logo_lockup_url: null,
  },
];
