/*
 * Looks up free tables at Resy and turns each into a link to its booking widget. fetchSlots takes
 * the venue from the provider's link, find sends the request, and widgetLink builds the address
 * that is stored as the slot's token. reserveSlot therefore has nothing to send and just returns
 * that token.
 */
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { config } from '@/core/config';
import { listOf, required, textOf } from '@/core/wire';
import { formatTime, readTime } from '../reservationTime';
import type { ReservationConfig, ReservationSlot } from '../reservationTypes';
import { queryText } from './queryText';
import { mentions, ReserverationProvider, SLOTS_LIMIT } from './ReserverationProvider';

type ResySlotRecord = { date: { start: string }; config: { type: string; token: string } };

export type ResyReply = { results: { venues: { slots?: ResySlotRecord[] }[] } };

/**
 * Shared by the request and the widget links, so that both name the same day, party and venue.
 */
type Search = { day: string; seats: number; venueId: string };

/** Asks Resy itself for free tables; each is booked in its widget. */
export class ResyProvider extends ReserverationProvider {
  readonly kind = 'resy';
  override isWidgetBased = true;
  override embedWidget = true;
  override supportsSlots = true;

  /**
   * The match is case-sensitive, and a link without a venue is not accepted.
   */
  static override supportsURL(link: string) {
    return mentions(link, config.RESY_WIDGET_HOST) && link.includes('venueId=');
  }

  override async fetchSlots({ date, guests }: ReservationConfig): Promise<ReservationSlot[]> {
    const named = new URL(required(this.link)).searchParams.get('venueId');
    // The parameter can hold an encoded "#": venueId=7%23/venues/7 reads as "7#/venues/7", of
    // which "7" is kept.
    const [venueId = ''] = required(named).split('#');
    // The day is taken in the date's own zone. 22:00 on 6 March in Los Angeles stays 6 March,
    // although it is the 7th in UTC.
    const search = { day: date.toFormat('yyyy-MM-dd'), seats: guests, venueId };
    const reply = await SavoraAPI().withTimeout(find(search), SLOTS_LIMIT);
    // find gives null for an empty body, which counts as no free tables.
    if (!reply) return [];

    return listOf(required(reply.results.venues[0]).slots, (record) => {
      // Resy's start has no offset, as in "2026-03-06 19:30:00", so it is read in the zone of the
      // wished date.
      const start = readTime(record.date.start, date.zone);
      if (!start.isValid) return undefined;
      return {
        time: formatTime(start),
        type: textOf(record.config.type),
        token: widgetLink(search, required(textOf(record.config.token))),
      };
    });
  }

  override async reserveSlot(slot: ReservationSlot) {
    return slot.token;
  }
}

/** Not through our client, whose headers hold the member's token. */
async function find({ day, seats, venueId }: Search): Promise<ResyReply | null> {
  const query = queryText({ day, lat: 0, long: 0, party_size: seats, venue_id: venueId });
  const response = await fetch(`${config.RESY_API_HOST}/4/find?${query}`, {
    headers: { Authorization: `api_key="${config.RESY_API_KEY}"` },
    credentials: 'omit',
  });
  // fetch doesn't reject on an error status, so the check has to be made here.
  if (!response.ok) throw new Error(`Resy answered with status ${response.status}`);
  const body = await response.text();
  // JSON.parse would throw on an empty text.
  return body ? JSON.parse(body) : null;
}

/**
 * The party appears twice. For 6 March and 4 guests the query holds it encoded as a whole,
 * date%3D2026-03-06%26seats%3D4, and the part after "#" holds it plain, followed by the table's
 * own token.
 */
function widgetLink({ day, seats, venueId }: Search, tableConfigId: string) {
  const party = queryText({ date: day, seats });
  const venue = queryText({ src: `${config.RESY_DOMAIN}-venue-details`, venueId });
  const page = `/venues/${venueId}?${party}&${queryText({ tableConfigId })}`;
  return `${config.RESY_WIDGET_HOST}/?${encodeURIComponent(party)}&${venue}#${page}`;
}
