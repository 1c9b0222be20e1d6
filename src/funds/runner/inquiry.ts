import { failureStatus, noConnectionError, SavoraAPIError, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { wait } from '@/core/async';
import { required } from '@/core/wire';
import { type Attempt, leastTimeSinceBegin, leastTimeSinceEnd, noteArrived } from './attempts';
import { findBooking, type ReadBookings } from './traces';

/** The server has the request, and is still at work on it. */
export const RUNNING = Symbol('running');

/** Thrown for a final "no" that doesn't come as a status of 4xx. The caller gets the reason. */
export class Refusal extends Error {
  reason: unknown;

  constructor(reason: unknown) {
    super('Refused');
    this.reason = reason;
  }
}

/** How the server is asked what became of a request. */
export type Questions<Result> = {
  /** Where the request has an idempotency key. */
  byKey?: {
    /** One question for the key's status. A 404 means that the server never got the request. */
    ask(key: string, signal: AbortSignal): Promise<Result | typeof RUNNING>;
    /** Polls until the end, however long that takes. Absent for whoever asks again and again. */
    follow?(key: string, signal: AbortSignal): Promise<Result>;
    /** The member knows the end: what else is kept under the key can go. */
    forget?(key: string): void;
  };
  read?: ReadBookings<Result>;
};

export type Fate<Result> =
  | { is: 'booked'; result: Result; recordId?: string }
  | { is: 'refused'; error: SavoraError; wasRunning?: boolean }
  | { is: 'running' }
  | { is: 'unclear'; error: SavoraError }
  | { is: 'not found' };

/** For one answer, in milliseconds. */
const LONGEST_WAIT = 60_000;
/** For the status of a key, which is a short answer. */
const STATUS_LIMIT = 20_000;
/** So long after its unclear end a request without a key may still be booked. */
export const BOOKING_TIME = 15_000;

/** Also for a question that is turned down: that says nothing of the request that it asks for. */
export function failed(failure: unknown): Extract<Fate<never>, { error: SavoraError }> {
  if (failure instanceof Refusal)
    return { is: 'refused', error: SavoraError.fromUnknown(failure.reason) };
  // What else is thrown comes from a reply that can't be read, and would tell the member nothing.
  const hasWords = failure instanceof SavoraAPIError || failure instanceof SavoraError;
  return {
    is: 'unclear',
    error: hasWords ? SavoraError.fromUnknown(failure) : noConnectionError(),
  };
}

/** Follows a payment that is still running. */
export async function followToEnd<Result>(
  { byKey }: Questions<Result>,
  attempt: Attempt,
  answer: Result | typeof RUNNING,
  limit = LONGEST_WAIT,
): Promise<Fate<Result>> {
  if (answer !== RUNNING) return { is: 'booked', result: answer };
  noteArrived(attempt);
  const follow = byKey?.follow;
  if (!follow) return { is: 'running' };
  try {
    const result = await inTime((signal) => follow(required(attempt.key), signal), limit);
    return { is: 'booked', result };
  } catch (failure) {
    if (failure instanceof SavoraError && failure.type === 'connection_timeout')
      return { is: 'running' };
    const fate = failed(failure);
    return fate.is === 'refused' ? { ...fate, wasRunning: true } : fate;
  }
}

/** Asks the server what became of an attempt. */
export async function inquire<Result>(
  questions: Questions<Result>,
  attempt: Attempt,
): Promise<Fate<Result>> {
  const { byKey, read } = questions;
  const { key } = attempt;
  try {
    if (key && byKey) {
      const answer = await inTime((signal) => byKey.ask(key, signal), STATUS_LIMIT);
      return await followToEnd(questions, attempt, answer);
    }
    const age = leastTimeSinceBegin(attempt);
    // The whole history of some members takes long on a slow line.
    const booking = read && findBooking(attempt, await inTime(read, LONGEST_WAIT), age);
    if (!booking) return { is: 'not found' };
    return { is: 'booked', result: required(booking.toResult)(), recordId: booking.made?.id };
  } catch (failure) {
    return key && failureStatus(failure) === 404 ? { is: 'not found' } : failed(failure);
  }
}

/** Its "not found" can be relied on: the request may have been on its way until some time after its end. */
export async function inquireForGood<Result>(
  questions: Questions<Result>,
  attempt: Attempt,
): Promise<Fate<Result>> {
  const untilSure = BOOKING_TIME - leastTimeSinceEnd(attempt);
  const fate = await inquire(questions, attempt);
  const isAskable = attempt.key || questions.read;
  if (fate.is !== 'not found' || !isAskable || untilSure <= 0) return fate;
  // After a sign-out the request may still be under way.
  await wait(BOOKING_TIME - leastTimeSinceEnd(attempt));
  return inquire(questions, attempt);
}

/** For whoever would send the same again: under one key only one of the two is booked. */
export const inquireBeforeResend: typeof inquireForGood = (questions, attempt) =>
  (attempt.key ? inquire : inquireForGood)(questions, attempt);

/** A request that is given up is broken off, so that it can't go out long after the press. */
export async function inTime<Answer>(
  ask: (signal: AbortSignal) => Promise<Answer>,
  limit: number,
): Promise<Answer> {
  const request = new AbortController();
  try {
    return await SavoraAPI().withTimeout(ask(request.signal), limit);
  } finally {
    request.abort();
  }
}
