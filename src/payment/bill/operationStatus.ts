// A search for a bill and a payment can both run on at the server, while the app asks how they stand.
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPIError, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { pollUntilFinal } from '@/core/poll';
import { recordOf, required, textOf } from '@/core/wire';

export type ErrorRecord = { message: string; headline?: string; error_type?: string };

export type OperationStatus<Data> = {
  /** "pending" and "processing" while it runs. "success", "failure" and any other are final. */
  status: string;
  idempotency_key: string;
  operation_id?: number | null;
  /** With "success". */
  data?: Data | null;
  /** With "failure". */
  errors?: ErrorRecord[] | null;
};

type Operations = 'ticket_queries' | 'redemptions';

export type PollOptions = {
  /** Milliseconds between two questions. */
  interval?: number;
  signal?: AbortSignal;
};

const REPLY_LIMIT = 60_000;

export const isRunning = ({ status }: { status: string }) =>
  status === 'pending' || status === 'processing';

/** Throws for a reply that tells no status, which must not pass for a final one. */
export function readStatus<Status extends { status: string }>(body: Status): Status {
  required(textOf(recordOf(body)?.status));
  return body;
}

/** An error reply that names its operation is that operation's status. */
export function statusInFailure<Data>(failure: unknown): OperationStatus<Data> | undefined {
  if (!(failure instanceof SavoraAPIError)) return undefined;
  const body = recordOf(failure.response.data as OperationStatus<Data>);
  // A server's own fault, without a status, doesn't say that the operation has ended.
  const tellsNothing = failure.response.status >= 500 && !body?.status;
  return body?.operation_id && !tellsNothing ? body : undefined;
}

export async function fetchStatus<Data>(operations: Operations, key: string, signal?: AbortSignal) {
  try {
    const path = apiPath`/api/v6/app/${operations}/${key}`;
    const options = { signal, limit: REPLY_LIMIT };
    return readStatus((await SavoraAPI().get<OperationStatus<Data>>(path, options)).data);
  } catch (failure) {
    const status = statusInFailure<Data>(failure);
    if (!status) throw failure;
    return status;
  }
}

/** A failed question counts as "pending" when it may pass; as a rule, when no reply came. */
export function pollStatus<Data>(
  operations: Operations,
  key: string,
  { interval = 1500, signal }: PollOptions,
  mayPass = (failure: unknown): boolean => failure instanceof SavoraError,
) {
  async function ask(): Promise<OperationStatus<Data>> {
    try {
      return await fetchStatus<Data>(operations, key, signal);
    } catch (failure) {
      if (!mayPass(failure)) throw failure;
      return { status: 'pending', idempotency_key: key, operation_id: 0 };
    }
  }
  return pollUntilFinal(ask, { isFinal: (status) => !isRunning(status), interval, signal });
}

export async function finalStatus<Status>(statuses: AsyncIterable<Status>): Promise<Status> {
  let last: Status | undefined;
  for await (const status of statuses) last = status;
  return required(last);
}
