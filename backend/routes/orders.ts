import type { Hono } from 'hono';
import type { TicketQueryReply } from '@/payment/bill/ticketLocation';
import type { Backend } from '../state';
import { forMember } from './replies';

/** What the member has ordered, opened and earned. */
export function addOrderRoutes(app: Hono, backend: Backend) {
  app.get(
    '/api/v5/pos/tickets/query',
    forMember(backend, (c) => {
      const { external_location_id, ticket_number } = c.req.query();
      const found = backend.state.bills.filter(
        (bill) =>
          bill.external_location_id === external_location_id &&
          bill.ticket_number === ticket_number,
      );
      return c.json(found.map(({ lid }) => ({ lid })) satisfies TicketQueryReply);
    }),
  );

  app.get(
    '/api/v5/current_user/credit_back',
    forMember(backend, (c, { creditBack }) => c.json(creditBack)),
  );

  app.get(
    '/api/v5/newsfeed_tiles',
    forMember(backend, (c) => c.json(backend.state.newsTiles)),
  );
}
