import type { Hono } from 'hono';
import type { OrderHistoryReply } from '@/payment/history/activeOrdersQuery';
import type { HistoryReply, HistoryTransactionReply } from '@/payment/history/historyRecords';
import type { TabReply } from '@/payment/history/openTabTransaction';
import type { Backend } from '../state';
import { forMember, found } from './replies';
import { toTabRecord } from './tabs';

/** The list of orders reaches back so many entries of the history. */
const RECENT = 100;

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
    forMember(backend, (c, member) =>
      c.json({
        transactions: member.ledger.history.slice(0, RECENT),
        tabs: member.tabs.map((tab) => toTabRecord(tab, member)),
      } satisfies OrderHistoryReply),
    ),
  );

  app.get(
    '/api/v5/history/transactions/:id',
    forMember(backend, (c, member) => {
      const isAsked = ({ id }: { id: number | string }) => String(id) === c.req.param('id');
      if ((c.req.query('record_type') ?? c.req.query('recordType')) === 'inbound_payment') {
        const tab = toTabRecord(found(member.tabs.find(isAsked)), member);
        return c.json({ transaction: tab, errors: tab.errors } satisfies TabReply);
      }
      const transaction = found(member.ledger.history.find(isAsked));
      return c.json({ transaction } satisfies HistoryTransactionReply);
    }),
  );
}
