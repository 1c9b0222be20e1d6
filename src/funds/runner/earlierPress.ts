import { noConnectionError, type SavoraError } from '@/core/api/errors';
import { memberWipe, sessionGuard } from '@/core/session';
import { textOf } from '@/core/wire';
import { startHeartbeat } from '@/domain/heartbeat';
import { afterSuccess } from './afterSuccess';
import {
  type Attempt,
  areRivals,
  claimRecord,
  findAgain,
  findAttempt,
  findRivals,
  forgetAttempt,
  hasGoneOut,
  isBeingRead,
  isLongAgo,
  isSoonAfterUnnamed,
  type MoneyKind,
  mostTimeSinceBegin,
  noteAwaited,
  noteUnnamedSuccess,
  onceRead,
  REPLY_LIMIT,
} from './attempts';
import { type Fate, inquireBeforeResend, inquireForGood, inTime, type Questions } from './inquiry';
import { earlierStillRuns, earlierWentThrough } from './messages';
import type { MoneyAction, Success } from './moveMoney';
import { endOf, isAtHand, type Run, underWay } from './presses';
import { mayBe } from './traces';

/** Only a press that soon after another one is its repetition. */
const REPETITION_TIME = 5 * 60_000;

/** Subjects of which the member has read that an earlier press has paid all that was due. */
const toldAsPaid = new Set<string>();

memberWipe.on(() => toldAsPaid.clear());

export type Booked<Result> = { result: Result; attempt: Attempt };

export const questionsOf = <Result>({
  byKey,
  byTrace,
}: MoneyAction<Result>): Questions<Result> => ({
  byKey,
  read: byTrace?.read,
});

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
  if (!attempt)
    return toldAsPaid.has(action.subject) && isAtHand(action.subject) ? 'told' : undefined;
  const isCurrent = sessionGuard();
  const fate = await inquireBeforeResend(questionsOf(action), attempt);
  // A press that has come in between finds the attempt as it was, and tells the end itself.
  if (signal.aborted || !isCurrent() || underWay.has(action.subject)) throw noConnectionError();
  if (fate.is === 'unclear' || fate.is === 'running') throw noConnectionError();
  if (fate.is !== 'booked') return undefined;
  if (!findAgain(attempt) || isBeingRead(attempt)) return 'told';
  claim(action, attempt, fate);
  return {
    result: fate.result,
    told: (news) => onceRead(attempt, news),
  };
}

type BookedFate<Result> = Extract<Fate<Result>, { is: 'booked' }>;

export function claim<Result>(
  { recordId }: MoneyAction<Result>,
  attempt: Attempt,
  booked: BookedFate<Result>,
) {
  const id = booked.recordId ?? textOf(recordId?.(booked.result));
  afterSuccess(() => (id === undefined ? noteUnnamedSuccess(attempt) : claimRecord(id, attempt)));
}

/** An earlier success belongs to this press only when that repeats the one which made it. */
export function takeSuccess<Result>(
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
      if (earlier.trace?.amounts.some((amount) => amount >= (earlier.standing ?? 0)))
        toldAsPaid.add(earlier.subject);
      if (earlier.key) byKey?.forget?.(earlier.key);
    });
  return error;
}

/**
 * A member who has changed the amount, the basket or the recipient after an unclear end doesn't want
 * both. Fails when the other one was booked, and when that can't be told.
 */
export async function ensureNoRival(
  action: MoneyAction<unknown>,
  before: Run[],
  isLeft: () => boolean,
) {
  const { subject, byTrace } = action;
  if (!byTrace) return;
  // Only the later press waits for the earlier one: else both might wait for ever.
  for (const run of before)
    if (run.trace && areRivals(run.trace, byTrace.trace) && (await endOf(run)) === 'booked')
      throw earlierWentThrough(run.trace.kind);
  for (const rival of findRivals(subject, byTrace.trace)) {
    const fate = await inquireForGood(questionsOf(action), rival);
    // Whoever has left the page is told of it without a press.
    if (isLeft()) return;
    // Perhaps nobody can ever tell.
    if ((fate.is === 'running' || fate.is === 'unclear') && isLongAgo(rival)) continue;
    if (fate.is === 'running') throw earlierStillRuns();
    if (fate.is === 'unclear') throw hasGoneOut(rival) ? earlierStillRuns() : noConnectionError();
    const isReplaced = !mayWantBoth(rival, subject, byTrace.trace.place);
    if (isReplaced && fate.is === 'refused') forgetAttempt(rival);
    // The member has changed their wish: it is no news that the former one has come to nothing.
    if (isReplaced && fate.is === 'not found') noteAwaited(rival, false);
    if (fate.is !== 'booked') continue;
    claim(action, rival, fate);
    throw toldAsEarlier(action, rival);
  }
}

/** Another check of the register, or a gift for somebody else. A typed bill may be the same one, corrected. */
const mayWantBoth = (former: Attempt, subject: string, place: string) =>
  isCheck(subject) ? isCheck(former.subject) : former.trace?.place !== place;

const isCheck = (subject: string) => subject.startsWith('bill/');

/**
 * The server's clock is known only roughly. So right after a success whose record isn't known, the records
 * are noted beforehand, and that success can't be taken for the next one.
 */
export async function readKnownIds({ byTrace, newKey }: MoneyAction<unknown>): Promise<string[]> {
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
