/*
 * Holds the state of one booking as a plain value and works out the next state for each event.
 * startBooking makes the first value and advance makes the later ones without changing the one it
 * was given. Changes to the table go through change, which drops the chosen slot and takes an
 * admitted booking back to picking one. A sent request is kept in the stage, so that its answer
 * can be matched to it.
 */
import type { DateTime } from 'luxon';
import type { SavoraError } from '@/core/api/errors';
import { deepEqual } from '@/core/equality';
import type { Location } from '@/domain/entities';
import { getRecommendedReservationTime, moveToDay, zoneOf } from './reservationTime';
import type { ReservationConfig, ReservationSlot } from './reservationTypes';

/** The booking goes on at a page of the restaurant's service, or the backend has said yes to it. */
export type Outcome = { is: 'link'; url: string } | { is: 'confirmed' };

/**
 * The promise object itself identifies a request, so `sent` and `answered` must carry the same
 * one.
 */
type Request = Promise<Outcome | undefined>;

type Stage =
  | { is: 'location' }
  | { is: 'gate' }
  | { is: 'slot'; error?: SavoraError }
  | { is: 'booking'; request: Request }
  | Outcome
  | { is: 'cancelled' };

type Wishes = Pick<ReservationConfig, 'allergens' | 'occassion' | 'notes'>;

/** A request and its outcome belong to these: they are forgotten when one of them changes. */
type Table = {
  locationId?: number;
  /** In place of the location's public link. */
  reservationLink?: string;
  guests: number;
  /** In the location's zone. */
  dateTime: DateTime;
  slot?: ReservationSlot;
};

export type Booking = Table & { stage: Stage; wishes: Wishes; isTimeChosen: boolean };

type Place = Pick<Location, 'id' | 'location'>;

export type BookingStart = {
  location?: Place;
  slot?: ReservationSlot;
  guests?: number;
  /** ISO 8601. */
  date?: string;
};

export type BookingEvent =
  | { type: 'locationChosen'; location: Place }
  | { type: 'gatePassed'; link?: string }
  | { type: 'guestsChosen'; guests: number }
  | { type: 'timeChosen'; dateTime: DateTime }
  | { type: 'dayChosen'; day: DateTime }
  | { type: 'timePassed'; next: DateTime }
  | { type: 'slotChosen'; slot?: ReservationSlot }
  | { type: 'wished'; wishes: Partial<Wishes> }
  | { type: 'sent'; request: Request }
  | { type: 'answered'; request: Request; outcome?: Outcome; error?: SavoraError }
  | { type: 'linkGiven'; url: string }
  | { type: 'cancelled' };

/**
 * A known location skips the first stage but still has to pass the gate. The time is a
 * recommendation until the member picks one, hence isTimeChosen is false.
 */
export const startBooking = ({ location, slot, guests = 2, date }: BookingStart): Booking => ({
  stage: { is: location ? 'gate' : 'location' },
  locationId: location?.id,
  guests,
  dateTime: getRecommendedReservationTime(zoneOf(location), date),
  isTimeChosen: false,
  slot,
  wishes: { allergens: [] },
});

/**
 * Compares by identity. If the guests change while request A runs, the stage is `slot` again and
 * A's late answer is ignored.
 */
const isWaitingFor = ({ stage }: Booking, request: Request) =>
  stage.is === 'booking' && stage.request === request;

export function advance(booking: Booking, event: BookingEvent): Booking {
  const { stage, dateTime } = booking;
  // Cancelling is final: a late answer or any other event leaves the booking as it is.
  if (stage.is === 'cancelled') return booking;

  switch (event.type) {
    case 'locationChosen': {
      const { id } = event.location;
      if (id === booking.locationId) return booking;
      // The time survives a move within one zone. In another zone it is replaced by that zone's
      // recommended time.
      const zone = zoneOf(event.location);
      return {
        ...booking,
        stage: { is: 'gate' },
        locationId: id,
        reservationLink: undefined,
        slot: undefined,
        dateTime: zone === dateTime.zone.name ? dateTime : getRecommendedReservationTime(zone),
      };
    }
    case 'gatePassed': {
      // Admission comes before the link is compared, because change keeps the stage of a booking
      // still at the gate. With the same link a preselected slot survives; a new link clears it.
      const admitted: Booking =
        stage.is === 'gate' ? { ...booking, stage: { is: 'slot' } } : booking;
      if (event.link === booking.reservationLink) return admitted;
      return change(admitted, { reservationLink: event.link });
    }
    case 'guestsChosen': {
      const guests = Math.max(1, event.guests);
      return guests === booking.guests ? booking : change(booking, { guests });
    }
    case 'timeChosen':
      // Picking the time that is already set still marks it as chosen.
      return { ...changeTime(booking, event.dateTime), isTimeChosen: true };
    case 'timePassed':
      return { ...changeTime(booking, event.next), isTimeChosen: false };
    case 'dayChosen':
      return changeTime(booking, moveToDay(dateTime, event.day, booking.isTimeChosen));
    case 'slotChosen':
      // Compared by content, so an equal slot from a fresh fetch doesn't reset the stage.
      return deepEqual(event.slot, booking.slot) ? booking : change(booking, { slot: event.slot });
    case 'wished':
      return { ...booking, wishes: { ...booking.wishes, ...event.wishes } };
    case 'sent':
      return { ...booking, stage: { is: 'booking', request: event.request } };
    case 'answered':
      if (!isWaitingFor(booking, event.request)) return booking;
      // Without an outcome the member returns to the slots, with the error if there was one. The
      // chosen slot is still set.
      return { ...booking, stage: event.outcome ?? { is: 'slot', error: event.error } };
    case 'linkGiven':
      return { ...booking, stage: { is: 'link', url: event.url } };
    case 'cancelled':
      return { ...booking, stage: { is: 'cancelled' } };
  }
}

/**
 * Compares instants, whatever their zones. A new time is converted to the booking's zone: 19:00 in
 * New York is stored as 16:00 for a booking in Los Angeles.
 */
const changeTime = (booking: Booking, time: DateTime) =>
  time.toMillis() === booking.dateTime.toMillis()
    ? booking
    : change(booking, { dateTime: time.setZone(booking.dateTime.zone) });

/**
 * The order of the spreads matters. `slot: undefined` comes before the new values, so { guests: 4
 * } clears the slot while { slot } sets it. The stage comes last: a running request or an outcome
 * gives way to `slot`, but a booking before or at the gate stays where it is.
 */
function change(booking: Booking, table: Partial<Table>): Booking {
  const { stage } = booking;
  const isAdmitted = stage.is !== 'location' && stage.is !== 'gate';
  return { ...booking, slot: undefined, ...table, stage: isAdmitted ? { is: 'slot' } : stage };
}
