// Money moves once. An attempt is a request that moves money. It is saved before it is sent. When its end is
// unclear, the server is asked what became of it: at once, before a press sends the same again, and then without
// one. It is forgotten when it was refused, or when the member has read of its success: after four hours at most.
//
//   moneyLock.ts  lets one press of a page through
//   moveMoney.ts  sends a press's request, unless an earlier attempt stands in its way
//   attempts.ts   keeps the attempts on the device
//   inquiry.ts    asks what became of one: by its idempotency key, or by the record that it has left
//   traces.ts     finds that record among the server's
//   untold.ts     asks on without a press, and tells the member the end
//   messages.ts   has the words for an attempt whose end isn't known yet, or belongs to another press

import { isRefusal, noConnectionError, SavoraError } from '@/core/api/errors';
import { leastServerTime } from '@/core/api/serverTime';
import { stopwatch } from '@/core/clock';
import { memberWipe, sessionGuard } from '@/core/session';
import type { News } from '@/core/whenRead';
import { textOf } from '@/core/wire';
import { startHeartbeat } from '@/domain/heartbeat';
import { isOffline } from '@/domain/networkMonitor';
import { afterSuccess } from './afterSuccess';
import {
  type Attempt,
  areRivals,
  attemptLeft,
  beginAttempt,
  claimRecord,
  findAgain,
  findAttempt,
  findRivals,
  forgetAttempt,
  isBeingRead,
  isSoonAfterUnnamed,
  type MoneyKind,
  mostTimeSinceBegin,
  noteAwaited,
  noteEnd,
  noteUnnamedSuccess,
  onceRead,
  REPLY_LIMIT,
  type Trace,
} from './attempts';
import {
  type Fate,
  failed,
  followToEnd,
  inquire,
  inquireBeforeResend,
  inquireForGood,
  inTime,
  type Patience,
  type Questions,
  type RUNNING,
} from './inquiry';
import { earlierStillRuns, earlierWentThrough, stillChecking } from './messages';
import { mayBe, type TraceSearch } from './traces';

/**
 * Paying, buying, ordering or booking something. Its functions throw for a reply that they can't
 * read, and let the client's failures pass as they are: a `SavoraError` has lost the status.
 */
export type MoneyAction<Result> = Pick<Questions<Result>, 'byKey'> & {
  /** Names the bill, basket or purchase. Another tip or card leaves it the same. */
  subject: string;
  /**
   * Awaited just before it is sent, once all earlier attempts are settled: fails when the member would pay
   * otherwise than the page says.
   */
  ensureAsShown?(): Promise<unknown>;
  send(request: { key?: string; signal: AbortSignal }): Promise<Result | typeof RUNNING>;
  /** Where the request takes an idempotency key. */
  newKey?: () => string;
  byTrace?: TraceSearch<Result>;
  /**
   * In cents, what the page shows as still to pay, or the balance that grows by it. Once that has changed,
   * a press means another payment.
   */
  standing?: number;
  /** The id of the record that a success leaves: no other attempt will take it for its own. */
  recordId?(result: Result): number | string | undefined;
};

/**
 * The member is still to be told. Until then the attempt is kept: whoever closes the app too early is
 * told at its next start.
 */
export type Success<Result> = {
  result: Result;
  /**
   * To be called as soon as the member can read of it, with the modal that tells it. Without one, the page
   * itself tells.
   */
  told(news?: News): void;
};

/** Whoever has waited for so long may go on, and is told later. */
const LONGEST_WAIT = 60_000;
/** The least time for an answer, also when the press has had its minute. */
const LEAST_PATIENCE = 5000;
/** A press that had to wait longer than this sends nothing. */
const PRESS_LIFETIME = 90_000;
/** A page that has gone wrong may never tell. */
const LONGEST_TELLING = 60_000;
/** Only a press that soon after another one is its repetition. */
const REPETITION_TIME = 5 * 60_000;

/** It stays under way until the member has been told. */
type Run = {
  signOut: AbortController;
  /** Nothing when it has sent nothing. */
  outcome: Promise<unknown>;
  trace?: Trace;
};

const underWay = new Map<string, Run>();
/** Subjects of which the member has read that an earlier press has paid for them. */
const toldAsPaid = new Set<string>();

/** For whoever tells it without a press: else the bill would pass for one that somebody else has paid. */
export const noteToldAsPaid = (subject: string) => void toldAsPaid.add(subject);

memberWipe.on(() => {
  for (const { signOut } of underWay.values()) signOut.abort();
  underWay.clear();
  toldAsPaid.clear();
});

/** A press deals with it, and will tell the member. */
export const isUnderWay = (subject: string) => underWay.has(subject);

/**
 * Sends the action, unless an earlier attempt at its subject turns out to have been booked. Gives
 * the success, or fails with a `SavoraError`. It gives nothing, and nothing is to be shown, when the
 * subject is under way already, when the member has signed out meanwhile, and when they have left the
 * page before anything was sent.
 */
export async function moveMoney<Result>(
  action: MoneyAction<Result>,
  page?: AbortSignal,
): Promise<Success<Result> | undefined> {
  const { subject, byTrace } = action;
  const other = underWay.get(subject);
  if (other) {
    // The press that came first tells the member, unless its page went before it had sent anything.
    const hasSent = await other.outcome.then(
      (booked) => booked !== undefined,
      () => true,
    );
    return hasSent || other.signOut.signal.aborted ? undefined : moveMoney(action, page);
  }

  const signOut = new AbortController();
  const before = [...underWay.values()];
  const press = { action, before, page, signOut: signOut.signal, wasOffline: isOffline() };
  const outcome = resumeOrSend(press);
  const run: Run = { signOut, outcome, trace: byTrace?.trace };
  underWay.set(subject, run);
  const release = () => {
    if (underWay.get(subject) === run) underWay.delete(subject);
  };

  try {
    const booked = await outcome;
    if (!booked || signOut.signal.aborted) return void release();
    // A member who has left the page, and hasn't read of the success yet, may well press again.
    const telling = setTimeout(release, LONGEST_TELLING);
    return {
      result: booked.result,
      told(news) {
        clearTimeout(telling);
        afterSuccess(() => onceRead(booked.attempt, news));
        release();
      },
    };
  } catch (failure) {
    const error = SavoraError.fromUnknown(failure);
    const { onShown } = error;
    if (!onShown || signOut.signal.aborted) release();
    else {
      const telling = setTimeout(release, LONGEST_TELLING);
      error.onShown = (news) => {
        clearTimeout(telling);
        onShown(news);
        release();
      };
    }
    if (signOut.signal.aborted) return undefined;
    if (!onShown && findAttempt(subject)) attemptLeft.emit();
    throw error;
  }
}

const nothing = () => undefined;

/**
 * Asks what became of the attempt at the subject, and sends nothing. Gives its success, of which the
 * member is to be told, "told" when they know of it, or nothing when none was booked. It fails when it
 * can't tell.
 */
export async function findEarlierSuccess<Result>(
  action: MoneyAction<Result>,
  signal: AbortSignal,
): Promise<Success<Result> | 'told' | undefined> {
  const attempt = findAttempt(action.subject);
  if (!attempt) return toldAsPaid.has(action.subject) ? 'told' : undefined;
  const isCurrent = sessionGuard();
  const fate = await inquireBeforeResend(questionsOf(action), attempt, () => LONGEST_WAIT);
  // A press that has come in between finds the attempt as it was, and tells the end itself.
  if (signal.aborted || !isCurrent() || isUnderWay(action.subject)) throw noConnectionError();
  if (fate.is === 'unclear') throw fate.error;
  if (fate.is === 'running') throw stillChecking();
  if (fate.is !== 'booked') return undefined;
  if (!findAgain(attempt) || isBeingRead(attempt)) return 'told';
  claim(action, attempt, fate);
  return {
    result: fate.result,
    told: (news) => onceRead(attempt, news),
  };
}

type Press<Result> = {
  action: MoneyAction<Result>;
  /** What was under way at the press. */
  before: Run[];
  page?: AbortSignal;
  signOut: AbortSignal;
  wasOffline: boolean;
};

type Booked<Result> = { result: Result; attempt: Attempt };

const questionsOf = <Result>({ byKey, byTrace }: MoneyAction<Result>): Questions<Result> => ({
  byKey,
  read: byTrace?.read,
});

async function resumeOrSend<Result>(press: Press<Result>): Promise<Booked<Result> | undefined> {
  const { action, signOut, page } = press;
  const { subject, byTrace, newKey, standing } = action;
  const sincePress = stopwatch();
  const patience = () => Math.max(LONGEST_WAIT - sincePress.atLeast(), LEAST_PATIENCE);

  const earlier = findAttempt(subject);
  const fate = earlier && (await inquireBeforeResend(questionsOf(action), earlier, patience));
  if (signOut.aborted) return undefined;
  if (earlier && fate?.is === 'booked') return takeSuccess(action, earlier, fate);
  if (earlier && (fate?.is === 'running' || fate?.is === 'unclear'))
    throw openEnd(press, earlier, fate);
  if (earlier && fate?.is === 'refused') {
    forgetAttempt(earlier);
    // The press may be long ago by now. The error's type would blame the card chosen since.
    if (fate.wasRunning) throw new SavoraError(fate.error.message, fate.error.title);
  }

  await ensureNoRival(press, patience);
  await action.ensureAsShown?.();
  const missing = fate?.is === 'not found' ? earlier : undefined;
  const knownIds = missing?.knownIds ?? (await readKnownIds(action));
  // The phone may have slept meanwhile, and the member has long since paid in another way.
  if (sincePress.atMost() > PRESS_LIFETIME) throw noConnectionError();
  if (signOut.aborted || page?.aborted) return undefined;

  const attempt = beginAttempt({
    subject,
    trace: byTrace?.trace,
    standing,
    knownIds,
    // The earlier request may still arrive: under one key only one of the two is booked, and without
    // one its record counts as well.
    key: missing?.key ?? newKey?.(),
    notBefore: missing?.notBefore ?? leastServerTime(),
  });
  return send(press, attempt, missing !== undefined, patience);
}

async function send<Result>(
  press: Press<Result>,
  attempt: Attempt,
  isResent: boolean,
  patience: Patience,
): Promise<Booked<Result> | undefined> {
  const { action, signOut } = press;
  const questions = questionsOf(action);
  const { key } = attempt;
  let fate: Fate<Result> = await inTime((signal) => action.send({ key, signal }), REPLY_LIMIT).then(
    (answer) => followToEnd(questions, attempt, answer, patience),
    failedRequest,
  );
  noteEnd(attempt);
  if (signOut.aborted) return undefined;

  if (fate.is === 'refused' && !fate.wasRunning && isResent) {
    // The late arrival of the first request may be the very reason: the bill is closed by now, or the
    // key is in use.
    const told = await inquire(questions, attempt, patience);
    if (told.is === 'unclear') throw fate.error;
    if (told.is === 'booked' || told.is === 'running') fate = told;
  }
  if (fate.is === 'unclear') {
    const told = await inquire(questions, attempt, patience);
    if (told.is === 'not found') throw fate.error;
    fate = told;
  }
  if (signOut.aborted) return undefined;
  if (fate.is === 'booked') {
    claim(action, attempt, fate);
    return { result: fate.result, attempt };
  }
  if (fate.is !== 'refused') throw openEnd(press, attempt, fate);
  forgetAttempt(attempt);
  throw fate.error;
}

/** The member may go on, and is told later. What was pressed without a connection hasn't gone out. */
function openEnd({ wasOffline }: Press<unknown>, attempt: Attempt, { is }: Fate<unknown>) {
  if (is === 'unclear' && wasOffline && !attempt.isAwaited) return noConnectionError();
  noteAwaited(attempt, true);
  return stillChecking(attempt.trace?.kind);
}

function failedRequest(failure: unknown): Fate<never> {
  if (!isRefusal(failure)) return failed(failure);
  return { is: 'refused', error: SavoraError.fromUnknown(failure) };
}

type BookedFate<Result> = Extract<Fate<Result>, { is: 'booked' }>;

function claim<Result>(
  { recordId }: MoneyAction<Result>,
  attempt: Attempt,
  booked: BookedFate<Result>,
) {
  const id = booked.recordId ?? textOf(recordId?.(booked.result));
  afterSuccess(() => (id === undefined ? noteUnnamedSuccess(attempt) : claimRecord(id, attempt)));
}

/** An earlier success belongs to this press only when that repeats the one which made it. */
function takeSuccess<Result>(
  action: MoneyAction<Result>,
  earlier: Attempt,
  booked: BookedFate<Result>,
): Booked<Result> {
  claim(action, earlier, booked);
  if (isRepetition(action, earlier)) return { result: booked.result, attempt: earlier };
  throw toldAsEarlier(action, earlier);
}

/** Whoever wants one of these later is served by the one that stands. */
const LASTING: (MoneyKind | undefined)[] = ['tab', 'plan'];

const isRepetition = ({ byTrace, standing }: MoneyAction<unknown>, earlier: Attempt) =>
  (LASTING.includes(earlier.trace?.kind) || mostTimeSinceBegin(earlier) <= REPETITION_TIME) &&
  earlier.standing === standing &&
  JSON.stringify(earlier.trace) === JSON.stringify(byTrace?.trace);

function toldAsEarlier({ byKey }: MoneyAction<unknown>, earlier: Attempt): SavoraError {
  // The balance on the page is still the one from before it.
  startHeartbeat();
  const error = earlierWentThrough(earlier.trace?.kind);
  error.onShown = (news) =>
    onceRead(earlier, news, () => {
      forgetAttempt(earlier);
      toldAsPaid.add(earlier.subject);
      if (earlier.key) byKey?.forget?.(earlier.key);
    });
  return error;
}

/**
 * A member who has changed the amount, the basket or the recipient after an unclear end doesn't want
 * both. Fails when the other one was booked, and when that can't be told.
 */
async function ensureNoRival<Result>(
  { action, before, signOut, wasOffline }: Press<Result>,
  patience: Patience,
) {
  const { subject, byTrace } = action;
  if (!byTrace) return;
  // Only the later press waits for the earlier one: else both might wait for ever.
  for (const { trace, outcome } of before)
    if (trace && areRivals(trace, byTrace.trace) && (await outcome.catch(nothing)) !== undefined)
      throw earlierWentThrough(trace.kind);
  for (const rival of findRivals(subject, byTrace.trace)) {
    const fate = await inquireForGood(questionsOf(action), rival, patience);
    if (signOut.aborted) return;
    if (fate.is === 'running') throw earlierStillRuns();
    if (fate.is === 'unclear')
      throw wasOffline && !rival.isAwaited ? noConnectionError() : earlierStillRuns();
    if (fate.is === 'refused') forgetAttempt(rival);
    // The member has changed their wish: it is no news that the former one has come to nothing.
    if (fate.is === 'not found') noteAwaited(rival, false);
    if (fate.is !== 'booked') continue;
    claim(action, rival, fate);
    throw toldAsEarlier(action, rival);
  }
}

/**
 * The server's clock is known only roughly. So right after a success whose record isn't known, the records
 * are noted beforehand, and that success can't be taken for the next one.
 */
async function readKnownIds({ byTrace, newKey }: MoneyAction<unknown>): Promise<string[]> {
  // A plan leaves no record that could be noted.
  if (!byTrace || newKey || byTrace.trace.kind === 'plan') return [];
  if (!isSoonAfterUnnamed(byTrace.trace.kind)) return [];
  const { bookings } = await inTime(byTrace.read, REPLY_LIMIT).catch(() => {
    throw noConnectionError();
  });
  const { trace } = byTrace;
  // It may be that very success.
  const isNameless = (one: (typeof bookings)[number]) =>
    one.made && !one.made.id && mayBe(one, trace);
  if (bookings.some(isNameless)) throw noConnectionError();
  return bookings.flatMap(({ made }) => made?.id ?? []);
}
