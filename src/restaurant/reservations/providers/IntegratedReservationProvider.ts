/*
 * Finds and reserves tables through the backend's reservations endpoint. fetchSlots asks for the
 * free tables around a wished time, turns each record into a slot and sorts them by start.
 * reserveSlot later takes one of these slots and gives the address where the booking goes on, if
 * there is one. Both calls name the same group and live connection, which the base class reads
 * from the location.
 */
import { apiPath } from '@/core/api/apiPath';
import { isRefusal } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { listOf, required, textOf } from '@/core/wire';
import { formatTime, readTime } from '../reservationTime';
import type { ReservationConfig, ReservationSlot } from '../reservationTypes';
import { queryText } from './queryText';
import { ReserverationProvider, SLOTS_LIMIT } from './ReserverationProvider';

export type SlotRecord = {
  available_date_time: string;
  price: number | string | null;
  reservation_id: number | string;
  label: string | null;
  experience: string | null;
  booking_url: string | null;
};

/**
 * The records are unchecked wire data; toTimedSlot reads their fields.
 */
export type SlotsReply = { available_reservations: SlotRecord[] };

export type BookingReply = { booking_url?: string | null };

/** Books through the backend, which is connected to the restaurant's booking system. */
export class IntegratedReservationProvider extends ReserverationProvider {
  readonly kind = 'integrated';
  override isWidgetBased = true;
  override embedWidget = true;

  /**
   * The base method throws, so it has to be overridden. No link leads to this provider.
   */
  static override supportsURL() {
    return false;
  }

  /** Earliest first. A refusal reads as no free table. */
  override async fetchSlots({ date, guests }: ReservationConfig): Promise<ReservationSlot[]> {
    // The same zone serves for writing the wished time and for reading the replies.
    const zone = this.timeZone ?? 'local';
    const query = queryText({
      party_size: guests,
      reservation_connection_id: this.reservationConnectionId,
    });
    // Sent as the restaurant's wall-clock time without an offset: 22:00 in Los Angeles becomes
    // 2026-03-06T22:00:00.000.
    const time = date.setZone(zone).toISO({ includeOffset: false });
    try {
      const path = `${this.path()}?${query}&selected_date_time=${time}`;
      const { data } = await SavoraAPI().get<SlotsReply>(path, { limit: SLOTS_LIMIT });
      return listOf(data.available_reservations, (record) => toTimedSlot(record, zone))
        .sort((one, other) => one.start - other.start)
        .map(({ slot }) => slot);
    } catch (failure) {
      // Other failures go on to the caller, which can then tell them from a full house.
      if (isRefusal(failure)) return [];
      throw failure;
    }
  }

  override async reserveSlot(
    slot: ReservationSlot,
    { notes, guests }: ReservationConfig,
    signal?: AbortSignal,
  ) {
    // A slot that came with its own booking page needs no request.
    if (slot.bookingUrl) return slot.bookingUrl;
    // Everything travels in the query, and the body stays empty. `slot.date` goes back exactly as
    // the backend wrote it.
    const query = queryText({
      notes,
      offering_id: slot.reservationId,
      party_size: guests,
      price: slot.price,
      reservation_connection_id: this.reservationConnectionId,
      selected_date_time: slot.date,
    });
    const { data } = await SavoraAPI().post<BookingReply | null>(
      `${this.path()}?${query}`,
      undefined,
      { signal },
    );
    // The reply may be null or lack an address. An empty text also becomes undefined, which means
    // that there is no page to open.
    return textOf(data?.booking_url) || undefined;
  }

  private path() {
    // groupId is unset when the provider was made without a location, so neither call can work
    // then.
    return apiPath`/api/v5/projects/${required(this.groupId)}/reservations`;
  }
}

/**
 * Pairs the slot with its start in milliseconds, which only the sorting uses. The shown time
 * wouldn't do: as text, "10:00 PM" comes before "7:30 PM". A date that can't be read gives
 * undefined instead of a slot.
 */
function toTimedSlot(record: SlotRecord, zone: string) {
  const date = required(textOf(record.available_date_time));
  const start = readTime(date, zone);
  if (!start.isValid) return undefined;
  // An empty label falls back to the experience, and then to undefined.
  const slot: ReservationSlot = {
    date,
    time: formatTime(start),
    price: textOf(record.price),
    reservationId: textOf(record.reservation_id),
    label: textOf(record.label) || textOf(record.experience) || undefined,
    bookingUrl: textOf(record.booking_url) || undefined,
  };
  return { start: start.toMillis(), slot };
}
