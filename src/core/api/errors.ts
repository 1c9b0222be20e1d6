import { config } from '../config';
import type { News } from '../whenRead';
import { textOf } from '../wire';

const NO_CONNECTION =
  'We could not connect to Savora servers, please check your internet connection.';

/** A server's own words for a failure. */
type ErrorObject = { message: string; headline?: string; error_type?: string; time?: unknown };

/** What came back, and nothing of what was sent: a request carries the member's token. */
export type Reply<T = unknown> = {
  status: number;
  /** The empty text when the body was empty. */
  data: T;
  /** By their names in lower case. `date` tells the server's time. */
  headers: Record<string, string>;
};

/** The app's error, in words for the member. */
export class SavoraError extends Error {
  title = 'Uh Oh';
  /** A short name that callers test, such as "no_connection". */
  type = 'unknown';
  /** As a rule the server's error object. */
  raw?: unknown;
  time?: unknown;
  /** Of its alert. News that stop a press may be good, or neither good nor bad. */
  look?: 'error' | 'success' = 'error';
  /** For news that must not get lost: called with the modal in which the member can read the error. */
  onShown?: (news?: News) => void;

  constructor(message?: string, title?: string, type?: string, raw?: unknown) {
    super(message);
    if (title) this.title = title;
    if (type) this.type = type;
    if (raw) this.raw = raw;
  }

  static fromErrorObject(error: ErrorObject): SavoraError {
    const made = new SavoraError(
      textOf(error.message),
      textOf(error.headline),
      textOf(error.error_type),
      error,
    );
    made.time = error.time;
    return made;
  }

  /** Turns anything that was thrown into an error that can be shown. */
  static fromUnknown(value: unknown, fallback = 'Unknown Error Occurred'): SavoraError {
    if (value instanceof SavoraError) return value;
    const item = Array.isArray(value) ? value[0] : value;
    if (typeof item === 'string') return new SavoraError(item);
    if (!isRecord(item)) return new SavoraError(fallback);

    if ('response' in item && item.response == null)
      return new SavoraError(NO_CONNECTION, 'Potential Network Issue', 'no_connection');
    const reply = isRecord(item.response) ? item.response : {};
    if (typeof reply.status === 'number' && reply.status >= 500)
      return new SavoraError(
        `We're having a system issue on our end. Wait a moment and try again - if this problem persists, contact ${config.SUPPORT_EMAIL}`,
        'Server Error',
        'server_error',
      );
    const told = fromReplyBody(reply.data);
    if (told) return told;

    if (item instanceof Error) return new SavoraError(item.message);
    if ('message' in item) return SavoraError.fromErrorObject(item as ErrorObject);
    return new SavoraError(fallback);
  }
}

/** A reply with a failing status. Callers branch on `response.status`. */
export class SavoraAPIError extends Error {
  override name = 'SavoraAPIError';
  response: Reply;

  constructor({ status, data, headers }: Reply) {
    super(`Request failed with status ${status}`);
    this.response = { status, data, headers };
  }
}

export const noConnectionError = () => new SavoraError(NO_CONNECTION, '', 'no_connection');

/** The status of the reply that a failure carries, if any. */
export const failureStatus = (failure: unknown): number | undefined =>
  failure instanceof SavoraAPIError ? failure.response.status : undefined;

/** The server has said no. After any other failure, it is open what it knows or did. */
export function isRefusal(failure: unknown): boolean {
  const status = failureStatus(failure) ?? 0;
  return status >= 400 && status < 500;
}

/** Nobody knows what the server made of the request. For failures that have lost their status. */
export const isUnanswered = (failure: unknown): boolean =>
  ['no_connection', 'connection_timeout', 'server_error'].includes(
    SavoraError.fromUnknown(failure).type,
  );

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

function fromReplyBody(body: unknown): SavoraError | undefined {
  if (!isRecord(body)) return undefined;
  const errors = Array.isArray(body.errors) && body.errors[0] != null ? body.errors : undefined;
  for (const member of [errors, body.error_messages, body.error, body.purchase_errors]) {
    const error = parseErrorData(member);
    if (error) return error;
  }
  return undefined;
}

/** A member of an error body: a text, a list, or a record of lists by field. */
export function parseErrorData(member: unknown): SavoraError | undefined {
  let entry = isRecord(member) ? Object.values(member)[0] : member;
  if (Array.isArray(entry)) entry = entry[0];
  if (typeof entry === 'string') return new SavoraError(entry, '', entry);
  if (isRecord(entry) && typeof entry.message === 'string')
    return SavoraError.fromErrorObject(entry as ErrorObject);
  return undefined;
}
