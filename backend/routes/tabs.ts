import type { Hono } from 'hono';
import { DateTime } from 'luxon';
import type { OpenTabRecord } from '@/payment/history/openTabTransaction';
import { modeOf, toHeldBillRecord } from '../books/heldBills';
import { booksOf } from '../books/ledger';
import { Refused } from '../books/Refused';
import { placeOf } from '../books/register';
import type { Member } from '../data/members';
import { type Tab, tabCodeOf } from '../data/tabs';
import type { Backend } from '../state';
import { forMember, found } from './replies';

export const toTabRecord = (tab: Tab, { user }: Member): OpenTabRecord => ({
  ...toHeldBillRecord(tab),
  record_type: 'inbound_payment',
  code: tab.number,
  status: tab.status,
  user_id: user.id,
  apply_best_offer: tab.mode === 'offer',
  force_overspend: tab.mode === 'overspend',
  offer_claim_id: null,
  date: DateTime.fromISO(tab.createdAt).toFormat('h:mm a  M/dd/yy'),
  errors: tab.errors ?? null,
});

/** The member's side of a tab. The staff's is in `staff.ts`. */
export function addTabRoutes(app: Hono, backend: Backend) {
  // Each call opens a tab, also beside another one at the same bar.
  app.get(
    '/api/v5/inbound_payments/transactions/',
    forMember(backend, (c, member) => {
      const { location_id, user_id, charge_stripe_source_id, payment_mode } = c.req.query();
      if (Number(user_id) !== member.user.id)
        throw new Refused(403, ['Uh Oh', 'A tab can only be opened for yourself.', 'forbidden']);
      const { record } = placeOf(backend, location_id);
      if (!record.open_tab)
        throw new Refused(422, ['Uh Oh', 'This restaurant keeps no tabs.', 'param_location']);
      const books = booksOf(backend, member);
      const id = books.nextId();
      const tab: Tab = {
        id,
        number: tabCodeOf(id),
        status: 'created',
        locationId: record.id,
        cardId: books.checkCard(charge_stripe_source_id).id,
        mode: modeOf(payment_mode),
        lines: [],
        createdAt: new Date(backend.now()).toISOString(),
      };
      member.tabs.unshift(tab);
      return c.json(toTabRecord(tab, member));
    }),
  );

  app.patch(
    '/api/v5/inbound_payments/transactions/:id',
    forMember(backend, async (c, member) => {
      const { charge_stripe_source_id } = await c.req.json<{ charge_stripe_source_id: number }>();
      const tab = found(member.tabs.find(({ id }) => String(id) === c.req.param('id')));
      if (tab.status === 'settled')
        throw new Refused(422, ['Tab closed', 'This tab has been paid already.', 'tab_settled']);
      tab.cardId = booksOf(backend, member).checkCard(charge_stripe_source_id).id;
      if (tab.status === 'stripe_error_no_holds') {
        tab.status = 'open';
        tab.errors = [];
      }
      return c.json(toTabRecord(tab, member));
    }),
  );
}
