import { getHeaderImage, type RemoteImage } from '@/core/images';
import type { Brand, Location } from '../entities';
import {
  applySpecialDays,
  minutesAfterMidnight,
  type OpeningHoursDay,
  type SpecialDay,
} from '../hours/openingHours';
import { daysOfWeek } from '../hours/weekdays';
import type {
  DetailedLocationReply,
  ExperienceRecord,
  MenuLink,
  OperatingHoursRecord,
  ReservationProviderRecord,
} from './detailedLocationRecords';

export type DetailedBrand = Brand & { summary?: string };

/** A location with all that its own page shows. */
export type DetailedLocation = Omit<Location, 'getBrand'> & {
  phoneNumber?: string;
  openingHours: OpeningHoursDay[];
  openingMinutes: OpeningMinutesDay[];
  /** The week from today on, with this week's special days marked. */
  getOpeningHours: () => OpeningHoursDay[];
  specialDays: SpecialDay[];
  isAwardWinner: boolean;
  isHighestRated: boolean;
  isMostVisited: boolean;
  isSecretGem: boolean;
  isNewDiscovery: boolean;
  /** How many bills members have paid there. */
  checksPaidCount: number;
  links: {
    menus: MenuLink[];
    reservations: string | null;
    reservationsPhone: string | null;
    priorityReservations: string | null;
    priorityReservationsPhone: string | null;
    priorityReservationsSupported: boolean;
  };
  experiences?: BrandExperience[];
  hasMenuHighlights: boolean;
  reservationConnections: ReservationConnection[];
  integratedReservationsSupported: boolean;
  getBrand: () => DetailedBrand;
};

/** Minutes after midnight. A range that ends before it starts runs into the next day. */
export type OpeningMinutesDay = { day: string; timeRanges: { start: number; end: number }[] };

export type ReservationConnection = {
  name: string;
  isLive: boolean;
  connectionId: ReservationProviderRecord['connection_id'];
};

/** An event or special offering that can be booked. */
export type BrandExperience = {
  id: number;
  slug: string;
  title: string;
  description: string;
  status: string;
  bookingPhone: string;
  bookingUrl: string;
  startsAt?: string | null;
  endsAt?: string | null;
  images: RemoteImage[];
  price?: number | null;
  maxPrice?: number | null;
  specialRequirement?: string | null;
  brands: string[];
  projectLocationIds: number[];
};

export const convertDetailedBrand = (
  { summary }: DetailedLocationReply['brand'],
  existing: Brand,
): DetailedBrand => ({ ...existing, summary: summary ?? undefined });

/** Lays the server's details over what the catalog knows. */
export function convertDetailedLocation(
  reply: DetailedLocationReply,
  existing: Location | undefined,
): DetailedLocation {
  const existingBrand = existing?.getBrand();
  if (!existing || !existingBrand)
    throw new Error('Existing location and brand required for select');
  const brand = convertDetailedBrand(reply.brand, existingBrand);
  const record = reply.location;
  const { designation, reservations, experiences } = record;
  const hours = record.operating_hours ?? [];
  const openingHours = hours.map(({ day, time_ranges }) => ({ day, timeRanges: time_ranges }));
  const specialDays = record.special_days ?? [];
  const providers = reservations?.providers ?? [];
  const priorityReservations = reservations?.priority_reservations_url || null;
  const priorityReservationsPhone = reservations?.priority_reservations_phone || null;

  return {
    ...existing,
    phoneNumber: record.phone_number ?? undefined,
    openingHours,
    openingMinutes: convertOpeningHoursToOpenMinutes(hours),
    getOpeningHours: () => applySpecialDays(specialDays, openingHours),
    specialDays,
    isAwardWinner: designation?.award_winning ?? false,
    isHighestRated: designation?.highest_rated ?? false,
    isMostVisited: designation?.most_visited ?? false,
    isSecretGem: designation?.secret_gem ?? false,
    isNewDiscovery: designation?.new_discovery ?? false,
    checksPaidCount: record.checks_paid ?? 0,
    links: {
      menus: record.menus ?? [],
      reservations: reservations?.reservations_url || null,
      reservationsPhone: reservations?.reservations_phone || null,
      priorityReservations,
      priorityReservationsPhone,
      priorityReservationsSupported: Boolean(priorityReservationsPhone || priorityReservations),
    },
    experiences: experiences?.map(convertExperience),
    hasMenuHighlights: record.menu_highlights ?? false,
    reservationConnections: providers.map(({ name, is_live, connection_id }) => ({
      name,
      isLive: is_live,
      connectionId: connection_id,
    })),
    integratedReservationsSupported: providers.length > 0,
    getBrand: () => brand,
  };
}

const convertExperience = (record: ExperienceRecord): BrandExperience => ({
  id: record.id,
  slug: record.slug,
  title: record.title,
  description: record.description,
  status: record.status,
  bookingPhone: record.booking_phone,
  bookingUrl: record.booking_url,
  startsAt: record.starts_at,
  endsAt: record.ends_at,
  images: record.images.flatMap(({ path }) => getHeaderImage(path) ?? []),
  price: record.price,
  maxPrice: record.price_max,
  specialRequirement: record.special_requirement,
  brands: record.brands,
  projectLocationIds: record.project_location_ids,
});

/** All seven days, Monday first. One that the server leaves out has no times. */
export const convertOpeningHoursToOpenMinutes = (
  hours: OperatingHoursRecord[],
): OpeningMinutesDay[] =>
  daysOfWeek.map((day) => ({
    day,
    timeRanges: (hours.find((entry) => entry.day === day)?.time_ranges ?? []).map(
      ({ start, end }) => ({
        start: minutesAfterMidnight(start),
        end: minutesAfterMidnight(end),
      }),
    ),
  }));
