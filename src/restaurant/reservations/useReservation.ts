import { skipToken, useQuery } from '@tanstack/react-query';
import type { DateTime } from 'luxon';
import { useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useTracking } from '@/core/events/tracking';
import { useCurrentTime } from '@/core/hooks/useCurrentTime';
import { useDebounce } from '@/core/hooks/useDebounce';
import { useRefState } from '@/core/hooks/useRefState';
import { firstReadOf } from '@/core/queryCache';
import { useDetailedLocationSuspense } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Brand, Location } from '@/domain/entities';
import {
  advance,
  type Booking,
  type BookingEvent,
  type BookingStart,
  type Outcome,
  startBooking,
} from './booking';
import { useReservationProvider } from './providers/useReservationProvider';
import { hasBegun, timeLabel } from './reservationTime';
import type { ReservationConfig, ReservationSlot } from './reservationTypes';
import { forgetRequest, reserveTable } from './reserveTable';
import { useBookingGate } from './useBookingGate';

export type Reservation = ReturnType<typeof useReservation>;

const NO_SLOTS: ReservationSlot[] = [];

const configOf = ({ dateTime, guests, wishes }: Booking): ReservationConfig => ({
  date: dateTime,
  guests,
  ...wishes,
});

/** One attempt to book a table. Its screen waits for the location's details. */
export function useReservation({ brand, ...start }: BookingStart & { brand?: Brand }) {
  const { log } = useTracking();
  const [first] = useState(() => startBooking(start));
  const [booking, setBooking, latest] = useRefState(first);
  const tell = (event: BookingEvent) => setBooking((before) => advance(before, event));

  // The free tables begin while the screen is at rest.
  useCurrentTime();
  const { stage, guests, dateTime, wishes } = booking;
  const { location } = useDetailedLocationSuspense(booking.locationId);
  const link = booking.reservationLink ?? location?.links.reservations ?? undefined;
  const provider = useReservationProvider(location, link);
  const config = configOf(booking);
  const slots = useQuery({
    queryKey: ['slots', location?.id, config, provider?.kind],
    queryFn: location && provider ? () => provider.fetchSlots(config) : skipToken,
    staleTime: 10_000,
    // The member is told of a failure, and tries again by a press.
    retry: false,
    networkMode: 'always',
    refetchOnReconnect: true,
  });

  /**
   * What has become of the chosen slot. It is sent only when that isn't known or being asked
   * already. Gives nothing when the member has chosen another table meanwhile.
   */
  async function bookSlot(): Promise<Outcome | undefined> {
    const { stage: before, slot } = latest.current;
    if (!slot || !provider || before.is === 'cancelled') return undefined;
    if (before.is === 'link' || before.is === 'confirmed') return before;

    const request =
      before.is === 'booking'
        ? before.request
        : reserveTable(provider, slot, configOf(latest.current));
    tell({ type: 'sent', request });
    try {
      const outcome = await request;
      tell({ type: 'answered', request, outcome });
      if (!outcome || latest.current.stage !== outcome) return undefined;
      // A page tells the member itself how it stands with the table.
      if (outcome.is === 'confirmed') forgetRequest(request);
      return outcome;
    } catch (failure) {
      tell({ type: 'answered', request, error: SavoraError.fromUnknown(failure) });
      throw failure;
    }
  }

  async function reserveSlot(): Promise<boolean> {
    if (!(await bookSlot())) return false;
    log('click_reserve', {
      project_location_id: location?.id,
      brand_id: brand?.id,
      tap_target: first.slot ? 'global_reservation_banner' : 'availability_search',
    });
    return true;
  }

  const setGuests = (count: number) => tell({ type: 'guestsChosen', guests: count });

  return {
    loading: slots.isLoading,
    /** Nobody knows whether a table is free. */
    failedSlots: slots.error ? firstReadOf(slots) : undefined,
    location,
    setLocation: (chosen: Pick<Location, 'id' | 'location'>) =>
      tell({ type: 'locationChosen', location: chosen }),
    link,
    locationTimeZone: dateTime.zone.name,
    guests,
    incrementGuests: () => setGuests(latest.current.guests + 1),
    decrementGuests: () => setGuests(latest.current.guests - 1),
    setGuests,
    dateTime,
    /** By the member, and not only its day. */
    isTimeChosen: booking.isTimeChosen,
    setDate: (chosen: DateTime) => tell({ type: 'timeChosen', dateTime: chosen }),
    setDay: (day: DateTime) => tell({ type: 'dayChosen', day }),
    /** In place of a time that has passed. */
    startAnew: (next: DateTime) => tell({ type: 'timePassed', next }),
    time: timeLabel(dateTime),
    allergens: wishes.allergens,
    setAllergens: (allergens: string[]) => tell({ type: 'wished', wishes: { allergens } }),
    occassion: wishes.occassion,
    setOccassion: (occassion?: string) => tell({ type: 'wished', wishes: { occassion } }),
    notes: wishes.notes,
    setNotes: (notes: string) => tell({ type: 'wished', wishes: { notes } }),
    slot: booking.slot,
    slots: (slots.data ?? NO_SLOTS).filter((slot) => !hasBegun(slot, dateTime.zone)),
    setSlot: (slot?: ReservationSlot) => tell({ type: 'slotChosen', slot }),
    updateSlots: useDebounce(() => slots.refetch(), 25),
    reserveSlot,
    reservationError: stage.is === 'slot' ? stage.error : undefined,
    bookingUrl: stage.is === 'link' ? stage.url : undefined,
    setBookingUrl: (url: string) => tell({ type: 'linkGiven', url }),
    reservationLink: link,
    setReservationLink: (chosen?: string) => tell({ type: 'gatePassed', link: chosen }),
    shouldContinueWithLocation: useBookingGate(brand),
    provider,
    config,
    stage: stage.is,
    bookSlot,
    cancel: () => tell({ type: 'cancelled' }),
  };
}
