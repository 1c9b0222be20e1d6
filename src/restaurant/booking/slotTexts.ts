import type { DateTime } from 'luxon';
import { countLabel } from '@/domain/labels';
import { readTime } from '../reservations/reservationTime';
import type { ReservationSlot } from '../reservations/reservationTypes';
import type { Reservation } from '../reservations/useReservation';

/** When a slot begins, on the restaurant's clock. */
export const startOf = (slot: ReservationSlot, { dateTime }: Reservation): DateTime =>
  slot.date ? readTime(slot.date, dateTime.zone) : dateTime;

export const partyLine = (guests: number) => countLabel(guests, 'Guest');

/** "Fri, Mar 7 2025, 7:30 PM - Patio" */
export function slotLine(slot: ReservationSlot, reservation: Reservation): string {
  const line = `${startOf(slot, reservation).toFormat('EEE, MMM d yyyy')}, ${slot.time}`;
  return slot.label ? `${line} - ${slot.label}` : line;
}
