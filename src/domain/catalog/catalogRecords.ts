import type { CheckAverage } from '@/store/records/catalog';
import type { CreditOptionRecord } from '../wallet/creditOption';

/** GET /api/v6/app/locations */
export type CatalogReply = {
  tags?: TagRecord[] | null;
  groups: GroupRecord[];
  brands: BrandRecord[];
  locations: LocationRecord[];
};

export type TagRecord = {
  id: number;
  name: string;
  slug: string;
  category?: string | null;
  /** Six hex digits, with or without "#". */
  color?: string | null;
  /** An address, or a picture on the CDN. */
  icon?: string | { path: string } | null;
};

export type TagReferenceRecord = { id: number; feat?: boolean | null };

/** Paths on the CDN. */
export type BrandingRecord = {
  hero_image?: string | null;
  hero_video?: string | null;
  logo_image?: { dark_mode?: string | null; light_mode?: string | null } | null;
  gallery?: { images?: string[] | null } | null;
};

export type GroupRecord = {
  id: number;
  name: string;
  group_slug: string;
  branding?: BrandingRecord | null;
  sold_out?: boolean | null;
  loyalty?: boolean | null;
  brand_slugs: string[];
  gcos?: CreditOptionRecord[] | null;
};

export type BrandRecord = {
  id: number;
  slug: string;
  group_id: number;
  name: string;
  /** The visibility mask. */
  vm?: number | null;
  location_ids: number[];
  sold_out?: boolean | null;
  loyalty?: boolean | null;
  branding?: BrandingRecord | null;
  tags?: TagReferenceRecord[] | null;
  /** The pacing status, 0 to 4. */
  ps?: number | null;
  check_average?: CheckAverage | null;
  first_visit_offer?: {
    amount?: number | string | null;
    min_spend?: number | string | null;
  } | null;
  /** Credit-back rates as fractions, Sunday first. */
  pbs?: number[] | null;
};

type DayPartsRecord = {
  breakfast?: boolean | null;
  brunch?: boolean | null;
  lunch?: boolean | null;
  dinner?: boolean | null;
  nightlife?: boolean | null;
  happy_hour?: boolean | null;
  late_night?: boolean | null;
};

export type AddressRecord = {
  street?: string | null;
  city?: string | null;
  zip_code?: string | null;
  country_code?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  state_code?: string | null;
  timezone?: string | null;
};

export type LocationRecord = {
  id: number;
  name: string;
  brand_slug: string;
  group_id: number;
  tags?: TagReferenceRecord[] | null;
  vm?: number | null;
  ps?: number | null;
  rating?: number | null;
  /** The ranking. */
  rr?: number | null;
  pop_scr_a?: number | null;
  pop_scr_b?: number | null;
  review_count?: number | null;
  day_parts: DayPartsRecord;
  address: AddressRecord;
  wifi?: { ssid?: string; password?: string } | null;
  pickup?: boolean | null;
  delivery?: boolean | null;
  integrated_menu?: boolean | null;
  menu?: boolean | null;
  reservation?: boolean | null;
  loyalty?: boolean | null;
  sold_out?: boolean | null;
  checkout?: boolean | null;
  open_tab?: boolean | null;
  /** Seven letters, Sunday first, "1" for open. */
  open_days?: string | null;
  pbs?: number[] | null;
};

/** GET /api/v5/checkout_help */
export type CheckoutHelpReply = { pos_helps: PosHelpRecord[] | Record<string, PosHelpRecord> };

export type PosHelpRecord = {
  id: number;
  text: string;
  image: string;
  image_text: string;
  header_text: string;
  button_action: string;
  terminal_type: string;
  pos_provider_id: number;
};
