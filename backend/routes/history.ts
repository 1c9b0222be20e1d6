import type { Hono } from 'hono';
import type { OrderHistoryReply } from '@/payment/history/activeOrdersQuery';
import type { HistoryReply, HistoryTransactionReply } from '@/payment/history/historyRecords';
import type { TabReply } from '@/payment/history/openTabTransaction';
import type { Backend } from '../state';
import { forMember, Refused } from './replies';

function find<Entry extends { id: number | string }>(entries: Entry[], id?: string): Entry {
  const entry = entries.find((one) => String(one.id) === id);
  if (!entry) throw new Refused(404, ['Not found', 'There is no such record.', 'not_found']);
  return entry;
}

/** What the member has paid, ordered, given and opened. */
export function addHistoryRoutes(app: Hono, backend: Backend) {
  app.get(
    '/api/v5/current_user/history',
    forMember(backend, (c, { ledger }) =>
      c.json({ transactions: ledger.history } satisfies HistoryReply),
    ),
  );

  app.get(
    '/api/v5/current_user/order_history',
    forMember(backend, (c, { ledger, tabs }) =>
      c.json({ transactions: ledger.history, tabs } satisfies OrderHistoryReply),
    ),
  );

  app.get(
    '/api/v5/history/transactions/:id',
    forMember(backend, (c, { ledger, tabs }) => {
      const id = c.req.param('id');
      if ((c.req.query('record_type') ?? c.req.query('recordType')) !== 'inbound_payment')
        return c.json({ transaction: find(ledger.history, id) } satisfies HistoryTransactionReply);
      const tab = find(tabs, id);
      return c.json({ transaction: tab, errors: tab.errors } satisfies TabReply);
    }),
  );
}
