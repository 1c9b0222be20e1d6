import { type RefObject, useCallback, useEffect } from 'react';
import { apiPath } from '@/core/api/apiPath';
import { noConnectionError, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { moneyOf, recordOf } from '@/core/wire';
import { type TicketRecord, transformTicket } from '@/payment/bill/transformTicket';
import type { OrderTransactionPayload } from './orderPayload';
import type { Order, OrderEvent } from './orderState';

const REFRESH_INTERVAL = 30_000;
/** Ends before the next refresh takes over: else a server that hangs would never show as a failure. */
const REPLY_LIMIT = 25_000;

async function calculateTicket(
  locationId: number,
  payload: OrderTransactionPayload,
  limit: number,
) {
  const path = apiPath`/api/v5/pos/orders/${locationId}/calculate`;
  const { data } = await SavoraAPI().post<TicketRecord>(path, payload, { limit });
  // A reply without an amount would show as an order that costs nothing.
  if (!moneyOf(recordOf(data)?.bill_amount)) throw noConnectionError();
  return transformTicket(data);
}

type Source = {
  revision: number;
  /** The chosen address is among the member's own. */
  hasAddress: boolean;
  latest: RefObject<Order>;
  dispatch: (event: OrderEvent) => void;
  getTransactionPayload: () => OrderTransactionPayload;
};

/** Has the server price the order after each change, and again every half minute. */
export function useDraftTicket(source: Source) {
  const { revision, hasAddress, latest, dispatch, getTransactionPayload } = source;

  /** Gives the ticket that holds then: after a failure it is the one from before. */
  const createDraftTicket = useCallback(
    async (limit = REPLY_LIMIT) => {
      const { state, items } = latest.current;
      if (state.locationId === undefined || items.length === 0) return undefined;
      dispatch({ type: 'calculationStarted' });
      const { run } = latest.current.draft;
      const result = await calculateTicket(state.locationId, getTransactionPayload(), limit).then(
        (ticket) => ({ ticket }),
        (failure) => ({ error: SavoraError.fromUnknown(failure) }),
      );
      dispatch({ type: 'calculationEnded', run, result });
      return 'ticket' in result ? result.ticket : latest.current.draft.ticket;
    },
    [latest, dispatch, getTransactionPayload],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: it starts over with each change of the order.
  useEffect(() => {
    if (latest.current.items.length === 0) return undefined;
    dispatch({ type: 'ticketCleared' });
    createDraftTicket();
    // A press may be waiting for one that is under way, and its answer is to show.
    const refresh = () => latest.current.draft.loading || createDraftTicket();
    const timer = setInterval(refresh, REFRESH_INTERVAL);
    return () => clearInterval(timer);
  }, [revision, hasAddress]);

  return createDraftTicket;
}
