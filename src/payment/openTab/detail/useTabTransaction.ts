import { queryOptions, skipToken, useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import type { Money } from '@/core/money';
import { firstReadOf } from '@/core/queryCache';
import {
  type TabError,
  type TabReply,
  toTabErrors,
  transformOpenTabTransaction,
} from '@/payment/history/openTabTransaction';
import type { Ticket } from '@/store/records/ticket';
import type { RecordId, TabStatus } from '@/store/records/transaction';
import { TAB_TRANSACTION_QUERY_KEY } from '../openTabService';
import { createTicketFromTab } from '../transformTab';

type TabState = { ticket: Ticket; tipAmount: Money; status: TabStatus; errors: TabError[] };

export async function fetchTab(id: RecordId, signal?: AbortSignal): Promise<TabState> {
  const { data } = await SavoraAPI().get<TabReply>(apiPath`/api/v5/history/transactions/${id}`, {
    params: { record_type: 'inbound_payment' },
    signal,
  });
  const tab = transformOpenTabTransaction(data.transaction);
  return {
    ticket: createTicketFromTab(tab),
    tipAmount: tab.tip,
    status: tab.status,
    errors: data.errors ? toTabErrors(data.errors) : tab.errors,
  };
}

export const tabQuery = (id: RecordId | undefined) =>
  queryOptions({
    queryKey: [TAB_TRANSACTION_QUERY_KEY, id],
    queryFn: id === undefined ? skipToken : ({ signal }) => fetchTab(id, signal),
  });

type TabOptions = {
  transactionId?: RecordId;
  initialTicket?: Ticket;
  initialTipAmount?: Money;
  initialStatus?: TabStatus;
  /** Milliseconds. */
  pollInterval?: number;
  enabled?: boolean;
};

/** Follows a tab until it is settled. Until it has been read, the initial values stand for it. */
export function useTabTransaction({ pollInterval = 15_000, enabled, ...known }: TabOptions) {
  const query = useQuery({
    ...tabQuery(known.transactionId),
    enabled: enabled !== false,
    refetchInterval: ({ state }) => state.data?.status !== 'settled' && pollInterval,
  });
  const { data, isLoading, isRefetching, error, refetch } = query;
  return {
    ticket: data?.ticket ?? known.initialTicket,
    tipAmount: data?.tipAmount ?? known.initialTipAmount,
    status: data?.status ?? known.initialStatus ?? 'open',
    errors: data?.errors ?? [],
    isLoading,
    isRefetching,
    error,
    firstRead: known.transactionId === undefined ? undefined : firstReadOf(query),
    async refetch() {
      if (known.transactionId !== undefined) await refetch();
    },
  };
}
