import type { Context, Hono } from 'hono';
import type {
  BookingReply,
  SlotsReply,
} from '@/restaurant/reservations/providers/IntegratedReservationProvider';
import { connectionOf, freeTimes, pageOf, toSlotRecord } from '../data/reservations';
import type { Backend } from '../state';
import { forMember, found, refuse } from './replies';

const PATH = '/api/v5/projects/:groupId/reservations';

/** Tables at the restaurants whose booking system is connected. */
export function addReservationRoutes(app: Hono, backend: Backend) {
  function search(c: Context) {
    const { reservation_connection_id: id, party_size, selected_date_time = '' } = c.req.query();
    const place = backend.restaurants.places.get(Number(id));
    const isConnected =
      place && connectionOf(place) && String(place.record.group_id) === c.req.param('groupId');
    const connected = found(isConnected ? place : undefined);
    const guests = Number(party_size);
    const { origin } = new URL(c.req.url);
    const slots = freeTimes(connected, selected_date_time, guests, backend.now()).map((time) =>
      toSlotRecord(connected, time, origin),
    );
    return { place: connected, guests, origin, slots };
  }

  app.get(
    PATH,
    // The booking systems promise no order.
    forMember(backend, (c) =>
      c.json({ available_reservations: search(c).slots.reverse() } satisfies SlotsReply),
    ),
  );

  // There is always another table: a request that comes twice books two.
  app.post(
    PATH,
    forMember(backend, (c, { user }) => {
      const { place, guests, origin, slots } = search(c);
      const slot = slots.find(
        ({ reservation_id }) => reservation_id === c.req.query('offering_id'),
      );
      if (!slot)
        return refuse(c, 422, ['Table taken', 'This time is no longer available.', 'unavailable']);
      backend.state.bookings.push({
        member: user.id,
        locationId: place.record.id,
        time: slot.available_date_time,
        guests,
        notes: c.req.query('notes'),
      });
      const service = connectionOf(place) === 'tock' ? 'tock' : 'checkout';
      return c.json({ booking_url: pageOf(origin, service, place) } satisfies BookingReply);
    }),
  );
}
