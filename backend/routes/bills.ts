import type { Hono } from 'hono';
import type { TicketQueryStatus } from '@/payment/bill/ticketSearch';
import type { TicketRecord } from '@/payment/bill/transformTicket';
import { locationRate } from '../books/creditBack';
import { booksOf, cents } from '../books/ledger';
import { billsAt, isOpen, openBill, placeOf, portionOf, toTicketRecord } from '../books/register';
import type { Member } from '../data/members';
import { externalIdOf, paymentSetupOf } from '../data/paymentSetups';
import type { Backend } from '../state';
import { nextStatus, unknownKey } from './operations';
import { forMember } from './replies';

type Search = Record<string, string | number | undefined>;

/** How a location takes payments, and the bills in its register. */
export function addBillRoutes(app: Hono, backend: Backend) {
  function findBills(member: Member, search: Search): TicketRecord[] {
    const { ticket_id, ticket_number, table_number, external_location_id, pay_amount } = search;
    const places = [...backend.restaurants.places.values()];
    const place = external_location_id
      ? places.find((one) => externalIdOf(one) === external_location_id)
      : placeOf(backend, search.location_id);
    if (!place) return [];

    const bills = ticket_id
      ? [openBill(backend, place, ticket_id)]
      : billsAt(backend, place).filter(
          (bill) =>
            isOpen(bill) &&
            (!ticket_number || bill.number === ticket_number) &&
            (!table_number || bill.table === table_number),
        );
    const wanted = pay_amount === undefined ? undefined : cents(pay_amount);
    return bills.map((bill) => toTicketRecord(backend, member, bill, portionOf(bill, wanted)));
  }

  app.get('/api/v6/app/locations/:id/payment', (c) => {
    const place = placeOf(backend, c.req.param('id'));
    return c.json(paymentSetupOf(place, locationRate(backend, place), backend.now()));
  });

  app.get(
    '/api/v5/pos/tickets/query',
    forMember(backend, (c, member) => c.json(findBills(member, c.req.query()))),
  );

  app.post(
    '/api/v6/app/ticket_queries',
    forMember(backend, async (c, member) => {
      const data = findBills(member, await c.req.json<Search>());
      const id = booksOf(backend, member).nextId();
      const named = { idempotency_key: `query-${id}`, operation_id: id };
      const end: TicketQueryStatus = { ...named, status: 'success', data };
      const { ticketQueries, steps } = backend.state;
      ticketQueries[named.idempotency_key] = { steps: [...steps.search], end };
      return c.json(named, 202);
    }),
  );

  app.get(
    '/api/v6/app/ticket_queries/:key',
    forMember(backend, (c) => {
      const { ticketQueries } = backend.state;
      const key = c.req.param('key') ?? '';
      const query = ticketQueries[key];
      if (!query) throw unknownKey();
      // A page that keeps its bill fresh asks every few seconds, so answered queries don't stay.
      if (query.steps.length === 0) delete ticketQueries[key];
      return c.json(nextStatus(query));
    }),
  );
}
