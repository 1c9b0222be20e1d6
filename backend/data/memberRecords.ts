/** GET /api/v5/current_user */
export type UserRecord = {
  id: number;
  first_name: string;
  last_name: string;
  email: string;
  location: { country: string };
  /** What the app sends as its bearer token. */
  token: string;
  phone_number: string;
  profile_picture?: { path: string } | null;
  referral_code: string;
  details: { ga_identifier: string };
  subscriber_id: string;
  device_tokens?: unknown[];
  has_opted_out_push_notifications?: boolean;
  member_since: string;
  email_verified_at?: string | null;
  referral?: { get: number; give: number; min_spend: number; expiration: string } | null;
  dietary_restrictions?: string[];
  birthday?: string | null;
};

export type UserAddressRecord = {
  id: number;
  address_tag: string | null;
  address_line1: string;
  address_line2: string | null;
  city: string;
  state: string;
  country: string;
  postal_code: string;
  latitude: number;
  longitude: number;
  delivery_instructions?: { delivery_method: string; details: string } | null;
  last_selected_at: string;
};

/** GET /api/v3/current_user/stripe_sources.json */
export type CreditCardRecord = {
  id: number;
  nickname: string | null;
  zip: string | null;
  last_four: string;
  brand: string;
  exp_month: number | string;
  exp_year: string;
  created_at: string;
  updated_at: string;
};

/** A rail of the home feed: GET /api/v5/current_user/home is a list of them. */
export type RailRecord = {
  name: string;
  type: string;
  show_day_part_filter?: boolean;
  tag_ids?: number[];
  sort_rule?: string[];
  filter_rule?: string[];
  location_ids?: number[] | null;
};
