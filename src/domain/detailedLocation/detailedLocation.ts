import { getHeaderImage, type RemoteImage } from '@/core/images';
import { flagOf, idOf, listOf, numberOf, required, textOf } from '@/core/wire';
import type { Brand, Location } from '../entities';
import {
  applySpecialDays,
  minutesAfterMidnight,
  type OpeningHoursDay,
  type SpecialDay,
} from '../hours/openingHours';
import { type DayScheduleRecord, toDaySchedule } from '../hours/schedule';
import { daysOfWeek } from '../hours/weekdays';
import type {
  DetailedLocationReply,
  ExperienceRecord,
  MenuLink,
  ReservationProviderRecord,
  SpecialDayRecord,
} from './detailedLocationRecords';

type DetailedBrand = Brand & { summary?: string };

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

type ReservationConnection = {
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
  startsAt?: string;
  endsAt?: string;
  images: RemoteImage[];
  price?: number;
  maxPrice?: number;
  specialRequirement?: string;
  brands: string[];
  projectLocationIds: number[];
};

export const isDetailedLocation = (location: Location | undefined): location is DetailedLocation =>
  location !== undefined && 'getOpeningHours' in location;

export const hasOpeningHours = (location: Location | undefined): location is DetailedLocation =>
  isDetailedLocation(location) && location.openingHours.length > 0;

export const convertDetailedBrand = (
  record: DetailedLocationReply['brand'],
  existing: Brand,
): DetailedBrand => ({ ...existing, summary: textOf(record?.summary) });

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
  const openingHours = listOf(record.operating_hours, toDaySchedule);
  const specialDays = listOf(record.special_days, toSpecialDay);
  const connections = listOf(reservations?.providers, toConnection);
  const priorityReservations = textOf(reservations?.priority_reservations_url) || null;
  const priorityReservationsPhone = textOf(reservations?.priority_reservations_phone) || null;

  return {
    ...existing,
    phoneNumber: textOf(record.phone_number),
    openingHours,
    openingMinutes: convertOpeningHoursToOpenMinutes(record.operating_hours),
    getOpeningHours: () =>
      applySpecialDays(specialDays, openingHours, existing.location.timezone || undefined),
    specialDays,
    isAwardWinner: flagOf(designation?.award_winning),
    isHighestRated: flagOf(designation?.highest_rated),
    isMostVisited: flagOf(designation?.most_visited),
    isSecretGem: flagOf(designation?.secret_gem),
    isNewDiscovery: flagOf(designation?.new_discovery),
    checksPaidCount: numberOf(record.checks_paid) ?? 0,
    links: {
      menus: listOf(record.menus, toMenuLink),
      reservations: textOf(reservations?.reservations_url) || null,
      reservationsPhone: textOf(reservations?.reservations_phone) || null,
      priorityReservations,
      priorityReservationsPhone,
      priorityReservationsSupported: Boolean(priorityReservationsPhone || priorityReservations),
    },
    experiences: experiences ? listOf(experiences, convertExperience) : undefined,
    hasMenuHighlights: flagOf(record.menu_highlights),
    reservationConnections: connections,
    integratedReservationsSupported: connections.length > 0,
    getBrand: () => brand,
  };
}

const toSpecialDay = (record: SpecialDayRecord): SpecialDay => ({
  date: required(textOf(record.date)),
  label: textOf(record.label) ?? '',
  status: textOf(record.status) ?? '',
});

const toMenuLink = ({ type, url }: MenuLink): MenuLink => ({
  type: textOf(type) ?? '',
  url: required(textOf(url)),
});

const toConnection = ({
  name,
  is_live,
  connection_id: id,
}: ReservationProviderRecord): ReservationConnection => ({
  name: textOf(name) ?? '',
  isLive: flagOf(is_live),
  connectionId: typeof id === 'string' ? id : idOf(id),
});

const convertExperience = (record: ExperienceRecord): BrandExperience => ({
  id: idOf(record.id),
  slug: textOf(record.slug) ?? '',
  title: textOf(record.title) ?? '',
  description: textOf(record.description) ?? '',
  status: textOf(record.status) ?? '',
  bookingPhone: textOf(record.booking_phone) ?? '',
  bookingUrl: textOf(record.booking_url) ?? '',
  startsAt: textOf(record.starts_at),
  endsAt: textOf(record.ends_at),
  images: listOf(record.images, ({ path }) => getHeaderImage(textOf(path))),
  price: numberOf(record.price),
  maxPrice: numberOf(record.price_max),
  specialRequirement: textOf(record.special_requirement),
  brands: listOf(record.brands, textOf),
  projectLocationIds: listOf(record.project_location_ids, numberOf),
});

/** All seven days, Monday first. One that the server leaves out has no times. */
export function convertOpeningHoursToOpenMinutes(
  hours: DayScheduleRecord[] | null | undefined,
): OpeningMinutesDay[] {
  const days = listOf(hours, toDaySchedule);
  return daysOfWeek.map((day) => ({
    day,
    timeRanges: listOf(days.find((entry) => entry.day === day)?.timeRanges, ({ start, end }) => ({
      start: required(numberOf(minutesAfterMidnight(start))),
      end: required(numberOf(minutesAfterMidnight(end))),
    })),
  }));
}
