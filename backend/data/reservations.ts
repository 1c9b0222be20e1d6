/*
 * Covers how a place takes reservations, from its contact details to its free tables. wayOf
 * assigns each location one way of booking, from which connectionOf and reservationsOf derive
 * their answers. For a wished time, freeTimes lists the open slots, and toSlotRecord turns a slot
 * into a record.
 */
import { DateTime } from 'luxon';
import type { DetailedLocationReply } from '@/domain/detailedLocation/detailedLocationRecords';
import type { SlotRecord } from '@/restaurant/reservations/providers/IntegratedReservationProvider';
import { createRandom } from '../random';
import type { Place } from './city';
import { weekOf } from './hours';

/** A table that was asked for through the backend. */
export type TableBooking = {
  member: number;
  locationId: number;
  time: string;
  guests: number;
  notes?: string;
};

/**
 * Case matters in these two lists: tock is a connection with an id, while Tock is a link to a
 * page. The switch in reservationsOf treats them differently.
 */
const connections = ['sevenroom', 'opentable', 'tock'] as const;
const links = ['Resy', 'Tock', 'Tablz', 'OpenTable', 'SevenRooms', 'own site'] as const;

type Way = (typeof connections)[number] | (typeof links)[number] | 'phone' | 'priority' | 'none';

/** By brand, for its locations in turn. */
const knownWays: Record<string, Way[]> = {
  'osteria-lucia': ['sevenroom'],
  'blue-heron': ['opentable'],
  'juniper-and-rye': ['tock'],
  'iron-and-ember': ['sevenroom', 'Resy', 'none'],
  'trattoria-fiorella': ['sevenroom'],
  'ember-pizza': ['Resy'],
  'baan-basil': ['Tock'],
  'saffron-house': ['Tablz'],
  'casa-marisol': ['OpenTable'],
  'olive-and-thyme': ['SevenRooms'],
  'fern-and-fork': ['own site'],
  'smoke-bbq': ['phone'],
  'bar-paloma': ['priority'],
};

/**
 * The location's position within its brand picks the way, and the remainder starts the list over:
 * with three ways, the fourth location gets the first again. Brands not listed draw by a seed from
 * their slug, and only from connections and links, so never phone or priority.
 */
function wayOf({ record, brand }: Place): Way {
  if (!record.reservation) return 'none';
  const known = knownWays[brand.slug];
  const way = known?.[brand.location_ids.indexOf(record.id) % known.length];
  return way ?? createRandom(`${brand.slug}/reservations`).pick([...connections, ...links]);
}

/**
 * Undefined for a place that is reached by link, by phone or not at all.
 */
export const connectionOf = (place: Place) => connections.find((name) => name === wayOf(place));

/** The local page that stands in for a service. */
export const pageOf = (origin: string, service: string, { record }: Place) =>
  `${origin}/outside/${service}/?venueId=${record.id}`;

/** A location's connection has the location's own id. */
export function reservationsOf(
  place: Place,
  phone: string,
  origin: string,
): DetailedLocationReply['location']['reservations'] {
  const { id } = place.record;
  const link = (reservations_url: string) => ({ reservations_url });
  const way = wayOf(place);
  switch (way) {
    case 'sevenroom':
      return {
        reservations_phone: phone,
        providers: [{ name: way, is_live: true, connection_id: id }],
      };
    case 'opentable':
    case 'tock':
      return { providers: [{ name: way, is_live: true, connection_id: id }] };
    case 'Resy':
    case 'Tock':
    case 'SevenRooms':
      return link(pageOf(origin, way.toLowerCase(), place));
    case 'Tablz': {
      // The brand becomes a subdomain here, so only the port is taken over from the origin.
      const host = `http://${place.brand.slug}.tablz.localhost:${new URL(origin).port}`;
      return link(pageOf(host, 'tablz', place));
    }
    case 'OpenTable':
      return link(`${origin}/outside/opentable/restref/client/?rid=${id}`);
    case 'own site':
      return { ...link(pageOf(origin, 'restaurant', place)), reservations_phone: phone };
    case 'phone':
      return { reservations_phone: phone };
    case 'priority':
      return {
        ...link(pageOf(origin, 'restaurant', place)),
        reservations_phone: phone,
        priority_reservations_url: pageOf(origin, 'priority', place),
      };
    case 'none':
      return {};
  }
}

/**
 * A party of ten still gets times; eleven gets an empty list.
 */
const LARGEST_PARTY = 10;

/** Each half hour from one hour before the wish to three after it, while the kitchen is open. */
export function freeTimes(place: Place, wish: string, guests: number, now: number): DateTime[] {
  const wished = DateTime.fromISO(wish, { zone: place.city.timezone });
  if (!wished.isValid || guests > LARGEST_PARTY) return [];
  // The wish is rounded down to its half hour and then moved back by one hour. A wish for 19:10
  // gives 18:00 to 22:00, one for 19:40 gives 18:30 to 22:30, nine steps in both cases.
  const first = wished.startOf('hour').plus({ minutes: wished.minute < 30 ? -60 : -30 });
  return Array.from({ length: 9 }, (_, step) => first.plus({ minutes: 30 * step })).filter(
    (time) => time.toMillis() > now && isServing(place, time),
  );
}

function isServing(place: Place, time: DateTime) {
  const clock = time.toFormat('HH:mm');
  // The locale is fixed so that the name matches the English day keys whatever the machine's
  // language.
  const weekday = time.toFormat('EEEE', { locale: 'en-US' }).toUpperCase();
  const ranges = weekOf(place).find(({ day }) => day === weekday)?.time_ranges ?? [];
  // Times compare as HH:mm text, and the closing time itself no longer counts. An end before the
  // start means closing after midnight: with 11:00 to 02:00, 23:30 passes although it is not below
  // the end.
  return ranges.some(({ start, end }) => start <= clock && (clock < end || end < start));
}

/** At nine there is the chef's counter, which is paid for in advance, on the service's own page. */
export function toSlotRecord(place: Place, time: DateTime, origin: string): SlotRecord {
  // The hour is read in the zone that the time carries, which freeTimes sets to the city's.
  const isCounter = time.hour === 21 && time.minute === 0;
  return {
    available_date_time: String(time.toISO({ suppressMilliseconds: true })),
    reservation_id: `${place.record.id}-${time.toFormat('yyyyMMddHHmm')}`,
    price: isCounter ? 120 : 0,
    label: isCounter ? '' : time.minute === 0 ? 'Dining Room' : 'Patio',
    experience: isCounter ? 'Chef’s Counter' : null,
    booking_url: isCounter ? pageOf(origin, 'counter', place) : null,
  };
}
