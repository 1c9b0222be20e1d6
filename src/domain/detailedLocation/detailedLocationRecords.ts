import type { DayScheduleRecord } from '../hours/schedule';

/** GET /api/v6/app/locations/<id>: what only a restaurant's own page needs. */
export type DetailedLocationReply = {
  location: DetailedLocationRecord;
  brand?: { summary?: string | null };
  group?: unknown;
};

export type DetailedLocationRecord = {
  phone_number?: string | null;
  operating_hours?: DayScheduleRecord[] | null;
  special_days?: SpecialDayRecord[] | null;
  designation?: DesignationRecord | null;
  checks_paid?: number | null;
  menus?: MenuLink[] | null;
  menu_highlights?: boolean | null;
  reservations?: ReservationsRecord | null;
  experiences?: ExperienceRecord[] | null;
};

/** `date` is "2025-12-24", `status` "confirmed" or another. */
export type SpecialDayRecord = { date: string; label: string; status: string };

type DesignationRecord = {
  award_winning?: boolean;
  highest_rated?: boolean;
  most_visited?: boolean;
  secret_gem?: boolean;
  new_discovery?: boolean;
};

/** `type` is the label that the member reads. */
export type MenuLink = { type: string; url: string };

type ReservationsRecord = {
  reservations_url?: string | null;
  reservations_phone?: string | null;
  priority_reservations_url?: string | null;
  priority_reservations_phone?: string | null;
  providers?: ReservationProviderRecord[] | null;
};

/** The booking system that the restaurant is connected to, such as "tock". */
export type ReservationProviderRecord = {
  name: string;
  is_live: boolean;
  connection_id: number | string;
};

/** An event or special offering that can be booked. Empty texts mean none. */
export type ExperienceRecord = {
  id: number;
  slug: string;
  title: string;
  description: string;
  status: string;
  booking_phone: string;
  booking_url: string;
  starts_at?: string | null;
  ends_at?: string | null;
  images: { path: string }[];
  /** Dollars a guest; 0 for no price. */
  price?: number | null;
  price_max?: number | null;
  special_requirement?: string | null;
  brands: string[];
  project_location_ids: number[];
};
