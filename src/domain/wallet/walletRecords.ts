import type { VisitedBrand } from '@/store/visitsSlice';
import type { AppSettingsPayload } from '../appSettings';
import type { DayScheduleRecord } from '../hours/schedule';

/** GET /api/v5/current_user/heartbeat */
export type HeartbeatResponse = {
  app_settings?: AppSettingsPayload | null;
  /** Where the server believes the member to be. */
  location?: { latitude: number; longitude: number } | null;
  bills_paid_count: number;
  total_savings: number | string;
  visited_locations_count: number;
  unspent_savings: number | string;
  unspent_savings_percent: number | string;
  visited_brands?: VisitedBrand[] | null;
  cash_balance?: number | string | null;
  accounts: HouseAccountRecord[];
  features?: FeatureRecord[] | null;
  /** Empty for a member without a plan. */
  subscription?: SubscriptionRecord | Record<string, never> | null;
  active_offers?: OfferRecord[] | null;
};

export type HouseAccountRecord = {
  account_id: number;
  name: string;
  /** For a group's account the group's slug. */
  account_type: string;
  balance: number | string;
  selling?: boolean | null;
  group_ids: number[];
};

export type FeatureRecord = {
  slug: string;
  name: string;
  beta?: boolean | null;
  data?: Record<string, unknown> | null;
  active: boolean;
  variant?: string | null;
  self_opt_in?: boolean | null;
};

/** The member's own plan. */
export type SubscriptionRecord = {
  subscription_level_id: number;
  display_name: string;
  /** "freemium" is the free level. */
  subscription_type: string;
  /** "active", "canceled", "canceling", "payment_failed" or another. */
  status: string;
  expired?: boolean | null;
  /** A fraction: 0.05 is 5 percent. */
  credit_back_percent: number | string;
  badge_label?: string | null;
  number_of_free_months?: number | null;
  auto_renew_enabled?: boolean | null;
  trial_expires_at?: string | null;
  title?: string | null;
  description?: string | null;
  stripe_source_id?: number | null;
  billing_interval?: string | null;
  billing_interval_label?: string | null;
  billing_interval_singular?: string | null;
  /** A decimal text, "9.99". */
  amount_to_charge?: string | null;
  lifetime_credit_back_earned?: number | string | null;
  bonus_monthly_savora_pass_balance?: number | string | null;
  campaign_influenced?: boolean | null;
  next_bill_datetime_utc?: string | null;
  /** Seconds since the epoch. */
  current_period_start?: number | null;
};

export type OfferRecord = {
  id: number;
  name: string;
  code: string;
  /** "onboarding", "user_referral", "item_offer", "earned_bonus" or another. */
  type: string;
  details: string;
  claimable: boolean;
  amount: number | string;
  minimum_spend_amount?: number | string | null;
  requires_email_verification?: boolean | null;
  eligible_location_ids?: number[] | null;
  group?: { group_id: number } | null;
  /** "pass" among them marks a pass offer. */
  brand_slugs?: string[] | null;
  how_to_redeem?: string | null;
  claim_details?: ClaimDetailsRecord | null;
  start_at?: string | null;
  end_at?: string | null;
  restrict_to_new_users?: boolean | null;
  /** Unless this is false, the offer holds only for the kinds of order marked below. */
  restrict_by_order_type?: boolean | null;
  restrict_to_dine_in?: boolean | null;
  restrict_to_takeout?: boolean | null;
  restrict_to_delivery?: boolean | null;
  restrict_by_distance?: boolean | null;
  offer_image?: { path: string } | null;
  manually_claimable?: boolean | null;
  manually_claimable_radius?: number | null;
  has_limited_hours?: boolean | null;
  redeemable_days?: string | null;
  redeemable_days_short?: string | null;
  redeemable_days_and_hours?: string | null;
  redeemable_hours_short?: string | null;
  redeemable_hours?: DayScheduleRecord[] | null;
  launch_to_deeplink?: boolean | null;
  deeplink?: string | null;
  expiration?: { mode?: string } | null;
  offer_design_treatment?: string | null;
};

type ClaimDetailsRecord = {
  /** What is left of the claimed offer. */
  balance?: number | string | null;
  offer_claim_id?: number | null;
  status?: string | null;
  expires_at?: string | null;
  notify_count?: number | null;
  valid_from?: string | null;
};

/** POST /api/v5/offers/claim_offer. A refusal can come with the HTTP status 200. */
export type ClaimOfferReply = {
  status: number;
  error?: boolean | null;
  claimed?: boolean | null;
  used?: boolean | null;
  /** Absent from a refusal. */
  offer?: OfferRecord | null;
};
