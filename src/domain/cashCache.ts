import type { CreditOptionRecord } from './creditOption';

/** GET /api/v5/subscription_levels */
export type SubscriptionLevelsReply = {
  welcome_level?: SubscriptionLevelRecord | null;
  subscription_levels: SubscriptionLevelRecord[];
};

/** A membership level on sale. */
export type SubscriptionLevelRecord = {
  id: number;
  terms?: string | null;
  display_name: string;
  /** "standard_membership", "checkout_upsell", "big_balance_upsell", "freemium" or another. */
  subscription_type: string;
  title: string;
  status: string;
  description: string;
  badge_label?: string | null;
  number_of_free_months: number;
  min_balance?: number | string | null;
  billing_interval: string;
  billing_interval_label: string;
  billing_interval_singular: string;
  /** A decimal text, "9.99". */
  amount_to_charge: string;
  /** A fraction: 0.1 is 10 percent. */
  credit_back_percent: number | string;
  bonus_monthly_savora_pass_balance: number | string;
};

/** GET /api/v5/savora_cash/offers */
export type CashOffersReply = { offers: CreditOptionRecord[] };
