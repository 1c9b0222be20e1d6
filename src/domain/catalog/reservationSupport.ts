import type { RawLocation } from '@/store/records/catalog';

/** Whether a table can be booked there. */
export const hasReservationSupport = (
  location: Pick<RawLocation, 'reservationsSupported'> | null | undefined,
): boolean => location?.reservationsSupported ?? false;
