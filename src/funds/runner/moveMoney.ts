// Money moves once. An attempt is a request that moves money. It is saved before it is sent. A press lasts until its
// end is known: while nobody can tell it, the server is asked again and again, and the member reads so. Whoever leaves
// the page, or ends the app, is told later. The attempt is forgotten when it was refused, or when the member has read
// of its success: else after some hours, or days for whoever was promised to hear of it.
//
//   useMoneyLock.ts, moneyLock.ts  let one press of a page through
//   moveMoney.ts      sends a press's request, unless an earlier one stands in its way
//   earlierPress.ts   tells what that one has come to, and to whom its success belongs
//   presses.ts        knows the presses and pages at hand
//   attempts.ts       keeps the attempts on the device
//   inquiry.ts        asks once what became of one: by its idempotency key, or by the record that it has left
//   traces.ts         finds that record among the server's; historySearch.ts, giftPlace.ts in the member's history
//   openEnd.ts        asks on until the end is known
//   untold.ts         tells the end to whoever has left
//   afterSuccess.ts   takes the steps that follow a payment
//   messages.ts       has the words for an end that isn't known yet, or belongs to another press
//
// Another kind of money gets a name in `kinds` (attempts.ts), and the compiler asks for its words and for what tells
// its end later (app/untoldSuccesses.ts). Its page takes `useMoneyLock` around the press, and calls `told` with what
// the member reads. Its `MoneyAction` says how it is found again. A `Road` in tests/moneyRun tries it out.

import { isRefusal, noConnectionError, SavoraError } from '@/core/api/errors';
import { leastServerTime } from '@/core/api/serverTime';
import { stopwatch } from '@/core/clock';
import { logIssue } from '@/core/events/record';
import type { News } from '@/core/whenRead';
import { isOffline } from '@/domain/networkMonitor';
import { isCardError } from '../cards/cardErrors';
import { afterSuccess } from './afterSuccess';
import {
  type Attempt,
  attemptLeft,
  beginAttempt,
  findAttempt,
  forgetAttempt,
  hasGoneOut,
  leastTimeSinceBegin,
  noteArrived,
  noteAwaited,
  noteEnd,
  onceRead,
  REPLY_LIMIT,
} from './attempts';
import {
  type Booked,
  claim,
  ensureNoRival,
  questionsOf,
  readKnownIds,
  takeSuccess,
} from './earlierPress';
import {
  type Fate,
  failed,
  followToEnd,
  inquire,
  inquireBeforeResend,
  inTime,
  type Questions,
  type RUNNING,
} from './inquiry';
import { earlierStillRuns, neverArrived } from './messages';
import { type Leaving, waitForEnd } from './openEnd';
import { endOf, pages, type Run, underWay } from './presses';
import type { TraceSearch } from './traces';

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
  /** The member has read that they will be told, and may look elsewhere by now. */
  wasInDoubt?: boolean;
  /**
   * To be called as soon as the member can read of it, with the modal that tells it. Without one, the page
   * itself tells.
   */
  told(news?: News): void;
};

/** The least time for an answer, also when the request has had its minute. */
const LEAST_PATIENCE = 5000;
/** A press that had to wait longer than this sends nothing. */
const PRESS_LIFETIME = 90_000;
/** A page that has gone wrong may never tell. */
const LONGEST_TELLING = 60_000;

/**
 * Sends the action, unless an earlier attempt at its subject turns out to have been booked. Gives
 * the success, or fails with a `SavoraError`, also when that takes hours. It gives nothing, and nothing is to be
 * shown, when the subject is under way already, when the member has signed out meanwhile, and when they have left
 * the page before anything was sent, or before its end was known.
 */
export async function moveMoney<Result>(
  action: MoneyAction<Result>,
  page?: AbortSignal,
): Promise<Success<Result> | undefined> {
  const { subject, byTrace } = action;
  const other = underWay.get(subject);
  if (other) {
    // The press that came first tells the member, unless its page went before it had sent anything.
    const end = await endOf(other);
    if (end === 'in doubt') throw earlierStillRuns();
    const isFree = end === 'nothing sent' && !other.signOut.signal.aborted;
    return isFree ? moveMoney(action, page) : undefined;
  }

  if (page) {
    pages.set(subject, page);
    page.addEventListener('abort', attemptLeft.emit);
  }
  const signOut = new AbortController();
  const doubt = new AbortController();
  const before = [...underWay.values()];
  const press = { action, before, page, signOut: signOut.signal, doubt };
  const outcome = resumeOrSend(press);
  const run: Run = { signOut, outcome, doubt: doubt.signal, trace: byTrace?.trace };
  underWay.set(subject, run);
  const release = () => {
    if (underWay.get(subject) === run) underWay.delete(subject);
  };
  const releaseUntold = () => {
    logIssue('A page never called `told`: until now its button did nothing', { subject });
    release();
  };

  try {
    const booked = await outcome;
    if (!booked || signOut.signal.aborted) {
      release();
      if (!signOut.signal.aborted) attemptLeft.emit();
      return undefined;
    }
    // A member who has left the page, and hasn't read of the success yet, may well press again.
    const telling = setTimeout(releaseUntold, LONGEST_TELLING);
    return {
      result: booked.result,
      wasInDoubt: doubt.signal.aborted,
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
      const telling = setTimeout(releaseUntold, LONGEST_TELLING);
      error.onShown = (news) => {
        clearTimeout(telling);
        onShown(news);
        release();
      };
    }
    if (signOut.signal.aborted) return undefined;
    if (!onShown) attemptLeft.emit();
    throw error;
  }
}

type Press<Result> = Leaving & {
  action: MoneyAction<Result>;
  /** What was under way at the press. */
  before: Run[];
};

async function resumeOrSend<Result>(press: Press<Result>): Promise<Booked<Result> | undefined> {
  const { action, before, signOut, page, doubt } = press;
  const { subject, byTrace, newKey, standing } = action;
  const sincePress = stopwatch();

  const earlier = findAttempt(subject);
  const questions = questionsOf(action);
  // A question that gets no answer at all ends by itself before that.
  const limit = REPLY_LIMIT + LEAST_PATIENCE;
  let fate =
    earlier &&
    (await inTime(() => inquireBeforeResend(questions, earlier), limit).catch(notKnownYet));
  if (signOut.aborted) return undefined;
  if (earlier && fate?.is === 'unclear' && !hasGoneOut(earlier)) throw noConnectionError();
  if (earlier && (fate?.is === 'running' || fate?.is === 'unclear')) {
    fate = await waitForEnd(questions, earlier, press);
    if (!fate) return undefined;
    // For whoever has read the notice, the press is long ago.
    if (fate.is === 'not found' && doubt.signal.aborted) throw toldAsMissing(earlier);
    // The member has read nothing of this wait. What they were promised before it still holds.
    if (fate.is === 'not found') noteAwaited(earlier, earlier.isAwaited === true);
  }
  if (earlier && fate?.is === 'booked') return takeSuccess(action, earlier, fate);
  if (earlier && fate?.is === 'refused') {
    forgetAttempt(earlier);
    // The press may be long ago by now.
    if (fate.wasRunning) throw withoutBlame(fate.error);
  }

  const isLeft = () => signOut.aborted || page?.aborted === true;
  /** What isn't known by then can't be sent any more. */
  const inLifetime = <Answer>(ask: (signal: AbortSignal) => Promise<Answer>) =>
    inTime(ask, PRESS_LIFETIME - sincePress.atLeast());
  await inLifetime((signal) =>
    ensureNoRival(action, before, () => isLeft() || signal.aborted),
  ).catch((failure) => {
    throw failure.type === 'connection_timeout' ? earlierStillRuns() : failure;
  });
  if (isLeft()) return undefined;
  await action.ensureAsShown?.();
  const missing = fate?.is === 'not found' ? earlier : undefined;
  const knownIds = missing?.knownIds ?? (await inLifetime(() => readKnownIds(action)));
  // The phone may have slept meanwhile, and the member has long since paid in another way.
  if (sincePress.atMost() > PRESS_LIFETIME) throw noConnectionError();
  if (isLeft()) return undefined;

  const attempt = beginAttempt({
    subject,
    trace: byTrace?.trace,
    standing,
    knownIds,
    // The earlier request may still arrive: under one key only one of the two is booked, and without
    // one its record counts as well.
    key: missing?.key ?? newKey?.(),
    notBefore: missing?.notBefore ?? leastServerTime(),
    wasOffline: isOffline() && (missing?.wasOffline ?? !missing),
  });
  return send(press, attempt, missing !== undefined);
}

async function send<Result>(
  press: Press<Result>,
  attempt: Attempt,
  isResent: boolean,
): Promise<Booked<Result> | undefined> {
  const { action, signOut } = press;
  const questions = questionsOf(action);
  const { key } = attempt;
  /** A reply that took long leaves less time for what follows: the member is waiting for both. */
  const patience = () => Math.max(REPLY_LIMIT - leastTimeSinceBegin(attempt), LEAST_PATIENCE);
  let fate: Fate<Result> | undefined = await inTime(
    (signal) => action.send({ key, signal }),
    REPLY_LIMIT,
  ).then(
    (answer) => followToEnd(questions, attempt, answer, patience()),
    (failure) => {
      // The client's own errors are for want of a reply.
      if (!(failure instanceof SavoraError)) noteArrived(attempt);
      return failedRequest(failure);
    },
  );
  noteEnd(attempt);
  if (signOut.aborted) return undefined;

  let refusal: Extract<Fate<Result>, { is: 'refused' }> | undefined;
  if (fate.is === 'refused' && !fate.wasRunning && (isResent || mayBeResent(attempt, fate.error))) {
    // The late arrival of the first request may be the very reason: the bill is closed by now, or the
    // key is in use.
    refusal = fate;
    const told = await inTime(() => inquire(questions, attempt), patience()).catch(notKnownYet);
    if (told.is === 'unclear') throw refusal.error;
    if (told.is !== 'not found') fate = told;
  }
  if (fate.is === 'unclear' && !key && !questions.read) throw fate.error;
  if (fate.is === 'unclear' || fate.is === 'running')
    fate = await waitForEnd(questions, attempt, press);
  if (!fate || signOut.aborted) return undefined;
  if (fate.is === 'not found' && refusal) fate = refusal;
  if (fate.is === 'not found') throw toldAsMissing(attempt);
  if (fate.is === 'booked') {
    claim(action, attempt, fate);
    return { result: fate.result, attempt };
  }
  forgetAttempt(attempt);
  throw refusal && fate !== refusal ? withoutBlame(fate.error) : fate.error;
}

/** Of an earlier sending: the error's type would blame the card chosen since. */
const withoutBlame = ({ message, title }: SavoraError) => new SavoraError(message, title);

/** A browser sends a request again by itself when its connection breaks. A key makes the two one. */
const mayBeResent = ({ key, trace }: Attempt, refusal: SavoraError) =>
  key === undefined && trace?.kind === 'bill' && !isCardError(refusal);

function toldAsMissing(attempt: Attempt): SavoraError {
  const error = neverArrived(attempt.trace?.kind);
  // A press sends it again under its key.
  error.onShown = (news) => onceRead(attempt, news, () => noteAwaited(attempt, false));
  return error;
}

/** The answer takes longer than a member waits without a word: the request may still run. */
const notKnownYet = (): Fate<never> => ({ is: 'running' });

function failedRequest(failure: unknown): Fate<never> {
  if (!isRefusal(failure)) return failed(failure);
  return { is: 'refused', error: SavoraError.fromUnknown(failure) };
}
