import type { DateTime } from 'luxon';
import { useEffect } from 'react';
import { hasBegun, isOver } from '../reservations/reservationTime';
import type { Reservation } from '../reservations/useReservation';

/**
 * On a page that was left open, a time and a table that have passed go, and the page starts anew with the
 * `next` time. What is still to come stays.
 */
export function useComingTime(
  reservation: Reservation,
  next: (zone: string) => DateTime,
  isActive = true,
) {
  const { dateTime, slot, locationTimeZone, startAnew, setSlot, stage } = reservation;
  const isTimeOver = isOver(dateTime);
  const isSlotOver = slot !== undefined && hasBegun(slot, dateTime.zone);
  useEffect(() => {
    // A table that is being booked keeps its answer.
    if (!isActive || stage === 'booking') return;
    if (isTimeOver) startAnew(next(locationTimeZone));
    else if (isSlotOver) setSlot();
  });
}
