import type { DateTime } from 'luxon';

/** The table that a member asks for. */
export type ReservationConfig = {
  /** In the restaurant's time zone. */
  date: DateTime;
  guests: number;
  allergens: string[];
  occassion?: string;
  notes?: string;
};

/** A free table. Which fields it has depends on the provider that found it. */
export type ReservationSlot = {
  /** "7:30 PM", on the restaurant's clock. */
  time: string;
  /** As the backend wrote it, and wants it back. */
  date?: string;
  price?: string;
  reservationId?: string;
  label?: string;
  /** A page that books this table: the backend needs no request then. */
  bookingUrl?: string;
  /** Resy's kind of table. */
  type?: string;
  /** The address of Resy's widget for this table. */
  token?: string;
};
