import type { DateTime } from 'luxon';
import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Brand, BrandGroup } from '@/domain/entities';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import type { Reservation } from '../reservations/useReservation';

export type BookingPages = {
  SelectLocation: object;
  BookingSlot: object;
  BookingSlotConfirmation: object;
  SevenroomsBookingNotes: object;
  SevenroomsBookingSuccess: object;
  ExternalBookingComplete: object;
};

/** What the modal hands to each of its pages. */
export type BookingShared = {
  group: BrandGroup;
  brand?: Brand;
  reservation: Reservation;
  /** True when the member may book there, false after an alert that says why not. Fails on a cancel. */
  continueWithLocation: (location: DetailedLocation) => Promise<boolean>;
  closeModal: () => void;
  onChange?: (dateTime: DateTime, guests: number) => void;
};

export type BookingPageProps = BookingShared & PagerPageProps<BookingPages>;
