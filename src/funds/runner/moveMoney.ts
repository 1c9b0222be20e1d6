import {
  failureStatus,
  isRefusal,
  noConnectionError,
  SavoraAPIError,
  SavoraError,
} from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { leastServerTime } from '@/core/api/serverTime';
import { wait } from '@/core/async';
import { now } from '@/core/clock';
import { memberWipe, sessionGuard } from '@/core/session';
import { required } from '@/core/wire';
import { startHeartbeat } from '@/domain/heartbeat';
import { afterSuccess } from './afterSuccess';
import {
  type Attempt,
  areRivals,
  findAttempt,
  findRivals,
  saveAttempt,
  settleAttempt,
  type Trace,
} from './attempts';
import { pressesToEnd } from './moneyLock';
import { findBooking, type TraceSearch } from './traces';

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

/**
 * Paying, buying, ordering or booking something. Its functions throw for a reply that they can't
 * read, and let the client's failures pass as they are: a `SavoraError` has lost the status.
 */
export type MoneyAction<Result> = {
  /** Names the bill, basket or purchase. Another tip or card leaves it the same. */
  subject: string;
  send(request: { key?: string; signal: AbortSignal }): Promise<Result | typeof RUNNING>;
  /** Where the request takes an idempotency key. */
  newKey?: () => string;
  byKey?: {
    /** One question for the key's status. A 404 means that the server never got the request. */
    ask(key: string, signal: AbortSignal): Promise<Result | typeof RUNNING>;
    /** Polls until the end, however long that takes. */
    follow(key: string, signal: AbortSignal): Promise<Result>;
  };
  byTrace?: TraceSearch<Result>;
  /** The id of the record that a success leaves: no other attempt will take it for its own. */
  recordId?(result: Result): number | string | undefined;
};

const REPLY_LIMIT = 60_000;
/** So long after its unclear end a request without a key may still be booked. */
const BOOKING_TIME = 15_000;
/** A press that ends with the phone's share sheet may stay busy for ever. */
const LONGEST_TELLING = 60_000;
/** A press that had to wait longer than this sends nothing. */
const PRESS_LIFETIME = 90_000;

type Run = {
  signOut: AbortController;
  outcome: Promise<unknown>;
  trace?: Trace;
  /** Its outcome is known. It stays under way until the member has been told. */
  isOver?: boolean;
};

const underWay = new Map<string, Run>();
let lastSuccessAt = Number.NEGATIVE_INFINITY;

memberWipe.on(() => {
  for (const { signOut } of underWay.values()) signOut.abort();
  underWay.clear();
  lastSuccessAt = Number.NEGATIVE_INFINITY;
});

/**
 * Sends the action, unless an earlier attempt at its subject turns out to have been booked. Gives
 * the success, or fails with a `SavoraError`. It gives nothing, and nothing is to be shown, when the
 * subject is under way already or the member has signed out meanwhile.
 */
export function moveMoney<Result>(action: MoneyAction<Result>): Promise<Result | undefined> {
  const { subject } = action;
  const other = underWay.get(subject);
  // The press that came first tells the member. Until then this one stays busy.
  if (other) return other.outcome.then(nothing, nothing);

  const signOut = new AbortController();
  const before = [...underWay.values()].filter(({ isOver }) => !isOver);
  const outcome = run(action, before, signOut.signal);
  const current: Run = { signOut, outcome, trace: action.byTrace?.trace };
  underWay.set(subject, current);
  const release = () => {
    if (!signOut.signal.aborted) underWay.delete(subject);
  };
  // A member who has left the page, and hasn't read of the success yet, may well press again.
  const tell = () => SavoraAPI().withTimeout(pressesToEnd(), LONGEST_TELLING);
  const end = () => {
    current.isOver = true;
  };
  outcome.then(end, end);
  outcome.then(tell).then(release, release);
  return outcome;
}

const nothing = () => undefined;

async function run<Result>(action: MoneyAction<Result>, before: Run[], signOut: AbortSignal) {
  try {
    const result = await resumeOrSend(action, before, signOut);
    if (signOut.aborted) return undefined;
    settleAsBooked(action, result);
    return result;
  } catch (failure) {
    if (signOut.aborted) return undefined;
    throw SavoraError.fromUnknown(failure);
  }
}

/**
 * Asks what became of the unsettled attempt at the subject, and sends nothing. Gives its success,
 * which the caller has to show, or nothing when none was booked. It fails when it can't tell.
 */
export async function findEarlierSuccess<Result>(action: MoneyAction<Result>, signal: AbortSignal) {
  const earlier = findAttempt(action.subject);
  if (!earlier) return undefined;
  const isCurrent = sessionGuard();
  const fate = await inquireForGood(action, earlier, signal);
  // A press that has come in between finds the attempt as it was, and tells the end itself.
  if (signal.aborted || !isCurrent() || underWay.has(action.subject)) throw noConnectionError();
  if (fate.is === 'unclear') throw fate.error;
  if (fate.is !== 'booked') return undefined;
  settleAsBooked(action, fate.result);
  return fate.result;
}

function settleAsBooked<Result>({ subject, recordId }: MoneyAction<Result>, result?: Result) {
  afterSuccess(() => settleAttempt(subject, result === undefined ? undefined : recordId?.(result)));
  lastSuccessAt = now();
}

type Fate<Result> =
  | { is: 'booked'; result: Result }
  | { is: 'refused'; error: SavoraError; wasRunning?: boolean }
  | { is: 'unclear'; error: SavoraError }
  | { is: 'not found' };

/** `before` holds what was under way at the press. */
async function resumeOrSend<Result>(
  action: MoneyAction<Result>,
  before: Run[],
  signOut: AbortSignal,
) {
  const { subject, byTrace } = action;
  const pressedAt = now();
  const earlier = findAttempt(subject);
  const fate = earlier && (await inquireForGood(action, earlier, signOut));
  if (signOut.aborted) return undefined;
  if (fate?.is === 'booked') return fate.result;
  if (fate?.is === 'unclear') throw noConnectionError();
  if (fate?.is === 'refused' && fate.wasRunning) {
    // The press may be long ago by now. The error's type would blame the card chosen since.
    settleAttempt(subject);
    throw new SavoraError(fate.error.message, fate.error.title);
  }

  await ensureNoRival(action, before, signOut);
  const knownIds = await readKnownIds(action, signOut);
  if (signOut.aborted) return undefined;
  // The phone may have slept meanwhile, and the member has long since paid in another way.
  if (now() - pressedAt > PRESS_LIFETIME) throw noConnectionError();
  const missing = fate?.is === 'not found' ? earlier : undefined;
  // The earlier request may still arrive: under one key only one of the two is booked.
  const key = missing?.key ?? action.newKey?.();
  const times = { beganAt: now(), notBefore: leastServerTime() };
  const attempt = { subject, ...times, key, trace: byTrace?.trace, knownIds };
  return send(action, attempt, missing, signOut);
}

/** `missing` is the attempt before this one, which the server hasn't seen so far. */
async function send<Result>(
  action: MoneyAction<Result>,
  attempt: Attempt,
  missing: Attempt | undefined,
  signOut: AbortSignal,
) {
  saveAttempt(attempt);
  let fate = await inTime((signal) => action.send({ key: attempt.key, signal }), signOut).then(
    (answer) => followToEnd(action, attempt, answer, signOut),
    failedRequest,
  );
  if (fate.is === 'refused' && !fate.wasRunning && missing && !signOut.aborted) {
    // Its late arrival may be the very reason: the bill is closed by now, or the key is in use.
    saveAttempt(missing);
    const told = await inquire(action, missing, signOut);
    if (told.is === 'unclear') throw fate.error;
    if (told.is === 'booked') fate = told;
  }
  if (fate.is === 'unclear' && !signOut.aborted) {
    saveAttempt({ ...attempt, endedAt: now() });
    const told = await inquire(action, attempt, signOut);
    if (told.is === 'not found') throw fate.error;
    fate = told;
  }
  if (signOut.aborted) return undefined;
  if (fate.is === 'booked') return fate.result;
  if (fate.is !== 'refused') throw noConnectionError();
  settleAttempt(action.subject);
  throw fate.error;
}

function failedRequest(failure: unknown): Fate<never> {
  if (!isRefusal(failure)) return failed(failure);
  return { is: 'refused', error: SavoraError.fromUnknown(failure) };
}

/** Also for a question that is turned down: that says nothing of the request that it asks for. */
function failed(failure: unknown): Extract<Fate<never>, { error: SavoraError }> {
  if (failure instanceof Refusal)
    return { is: 'refused', error: SavoraError.fromUnknown(failure.reason) };
  // What else is thrown comes from a reply that can't be read, and would tell the member nothing.
  const hasWords = failure instanceof SavoraAPIError || failure instanceof SavoraError;
  return {
    is: 'unclear',
    error: hasWords ? SavoraError.fromUnknown(failure) : noConnectionError(),
  };
}

async function followToEnd<Result>(
  { byKey }: MoneyAction<Result>,
  { key }: Attempt,
  answer: Result | typeof RUNNING,
  signOut: AbortSignal,
): Promise<Fate<Result>> {
  if (answer !== RUNNING) return { is: 'booked', result: answer };
  try {
    return { is: 'booked', result: await required(byKey).follow(required(key), signOut) };
  } catch (failure) {
    const fate = failed(failure);
    return fate.is === 'refused' ? { ...fate, wasRunning: true } : fate;
  }
}

/** Asks the server what became of an attempt. */
async function inquire<Result>(
  action: MoneyAction<Result>,
  attempt: Attempt,
  signOut: AbortSignal,
): Promise<Fate<Result>> {
  const { byKey, byTrace } = action;
  const { key } = attempt;
  try {
    if (key && byKey) {
      const answer = await inTime((signal) => byKey.ask(key, signal), signOut);
      return await followToEnd(action, attempt, answer, signOut);
    }
    const askedAt = now();
    const booking = byTrace && findBooking(attempt, await inTime(byTrace.read, signOut), askedAt);
    return booking ? { is: 'booked', result: booking.toResult() } : { is: 'not found' };
  } catch (failure) {
    return key && failureStatus(failure) === 404 ? { is: 'not found' } : failed(failure);
  }
}

/** Its "not found" can be relied on. */
async function inquireForGood<Result>(
  action: MoneyAction<Result>,
  attempt: Attempt,
  signOut: AbortSignal,
): Promise<Fate<Result>> {
  const endedAt = Math.min(attempt.endedAt ?? attempt.beganAt + REPLY_LIMIT, now());
  const isEarly = !attempt.key && action.byTrace && now() < endedAt + BOOKING_TIME;
  const fate = await inquire(action, attempt, signOut);
  if (fate.is !== 'not found' || !isEarly) return fate;
  await wait(Math.min(endedAt + BOOKING_TIME - now(), BOOKING_TIME));
  return inquire(action, attempt, signOut);
}

/**
 * A member who has changed the amount, the basket or the recipient after an unclear end doesn't want
 * both. Fails when the other one was booked, and when that can't be told.
 */
async function ensureNoRival<Result>(
  action: MoneyAction<Result>,
  before: Run[],
  signOut: AbortSignal,
) {
  const { subject, byTrace } = action;
  if (!byTrace) return;
  // Only the later press waits for the earlier one: else both might wait for ever.
  for (const { trace, outcome } of before)
    if (trace && areRivals(trace, byTrace.trace) && (await outcome.catch(nothing)) !== undefined)
      throw rivalBooked(trace);
  for (const rival of findRivals(subject, byTrace.trace)) {
    const fate = await inquireForGood(action, rival, signOut);
    if (signOut.aborted) return;
    if (fate.is === 'unclear') throw noConnectionError();
    if (fate.is !== 'booked') continue;
    settleAsBooked({ ...action, subject: rival.subject }, fate.result);
    // The balance on the page is still the one from before it.
    startHeartbeat();
    throw rivalBooked(byTrace.trace);
  }
}

const rivalNames: Record<string, string> = { bill: 'payment', 'top-up': 'purchase' };

const rivalBooked = ({ kind }: Trace) =>
  new SavoraError(
    'You’ll find it in your history. Nothing was charged for this one: if you want it too, please try again.',
    `Your earlier ${rivalNames[kind] ?? kind} went through`,
  );

/**
 * The server's clock is known only roughly. So right after a success the records are noted
 * beforehand, and that success can't be taken for the next one.
 */
async function readKnownIds({ byTrace, newKey }: MoneyAction<unknown>, signOut: AbortSignal) {
  if (!byTrace || newKey || now() - lastSuccessAt > REPLY_LIMIT) return [];
  const known = await inTime(byTrace.read, signOut).catch(() => undefined);
  return known?.bookings.flatMap(({ made }) => made?.id ?? []) ?? [];
}

/** A request that is given up is broken off, so that it can't go out long after the press. */
async function inTime<Answer>(ask: (signal: AbortSignal) => Promise<Answer>, signOut: AbortSignal) {
  if (signOut.aborted) throw new Error('The member has signed out');
  const request = new AbortController();
  try {
    return await SavoraAPI().withTimeout(ask(request.signal), REPLY_LIMIT);
  } finally {
    request.abort();
  }
}
