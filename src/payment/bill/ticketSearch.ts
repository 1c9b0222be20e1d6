import { isRefusal, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { unlessAborted } from '@/core/poll';
import { listOf, numberOf, recordOf, required, requiredListOf, textOf } from '@/core/wire';
import type { Ticket } from '@/store/records/ticket';
import { finalStatus, type OperationStatus, type PollOptions, pollStatus } from './operationStatus';
import { type TicketRecord, transformTicket } from './transformTicket';

export type TicketSearchParams = {
  ticket_id?: number | string;
  ticket_number?: string;
  table_number?: string;
  location_id?: number;
  /** The dollars that the member wants to pay of a split bill. */
  pay_amount?: number | null;
  /** The slug of the connection to the point of sale. */
  pos?: string;
};

export type TicketQueryStatus = OperationStatus<TicketRecord[]>;

const QUERY_PATH = '/api/v5/pos/tickets/query';

const withoutNull = (params: TicketSearchParams) => ({
  ...params,
  pay_amount: params.pay_amount ?? undefined,
});

const toTicket = (record: TicketRecord) => transformTicket(required(recordOf(record)));

/** Gives the key under which the query runs. */
export async function postTicketQuery(params: TicketSearchParams): Promise<string> {
  const path = '/api/v6/app/ticket_queries';
  const { data } = await SavoraAPI().post<{ idempotency_key: string }>(path, withoutNull(params));
  return required(textOf(data.idempotency_key));
}

export const pollTicketQueryStatus = (key: string, options: PollOptions = {}) =>
  pollStatus<TicketRecord[]>('ticket_queries', key, options);

async function searchAtOnce(params: TicketSearchParams, signal: AbortSignal) {
  const options = { params: withoutNull(params), signal };
  const { data } = await SavoraAPI().get<TicketRecord[]>(QUERY_PATH, options);
  return requiredListOf(data, toTicket);
}

async function searchByQuery(params: TicketSearchParams, signal: AbortSignal) {
  const key = await postTicketQuery(params);
  const { status, data, errors } = await finalStatus(pollTicketQueryStatus(key, { signal }));
  if (status !== 'success') throw SavoraError.fromUnknown(errors);
  return listOf(data, toTicket);
}

/** Asks the point of sale for its bills. A search that is cancelled fails with an "AbortError". */
export const searchTickets = (
  params: TicketSearchParams,
  { isAsync, signal }: { isAsync: boolean; signal: AbortSignal },
): Promise<Ticket[]> =>
  unlessAborted(() => (isAsync ? searchByQuery : searchAtOnce)(params, signal), signal);

/**
 * Finds where a bill is open, from what the restaurant's own terminal calls the place and the bill.
 * Nothing when the server knows no such bill.
 */
export async function getLocationIdForTicket(
  externalLocationId: string,
  ticketNumber: string,
): Promise<number | undefined> {
  try {
    const { data } = await SavoraAPI().get<TicketRecord[]>(QUERY_PATH, {
      params: { external_location_id: externalLocationId, ticket_number: ticketNumber },
    });
    return numberOf(data?.[0]?.lid);
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
}
