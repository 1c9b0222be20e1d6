import type { SavoraError } from '@/core/api/errors';
import { inTurn, wait } from '@/core/async';
import { stopwatch } from '@/core/clock';
import { sessionGuard } from '@/core/session';
import { textOf } from '@/core/wire';
import { emitter } from '@/platform/emitter';
import { holdLinksDuring } from '@/shell/deepLinks';
import type { ModalEntry, ModalManager } from '@/ui/modals/modalManager';
import {
  type Attempt,
  claimRecord,
  findAgain,
  findAttempts,
  followReading,
  forgetAttempt,
  idOf,
  noteAwaited,
} from './attempts';
import { inquireForGood, type Questions } from './inquiry';
import { didNotGoThrough, neverArrived, STILL_CHECKING } from './messages';
import { isPressed } from './moneyLock';
import { isUnderWay, noteToldAsPaid } from './moveMoney';

export type Modals = Pick<ModalManager, 'getOpenModals' | 'forceOpenModal'>;

/** What became of an attempt. */
type News = {
  /** Of the record that it has left. */
  recordId?: string;
  /** Gives nothing when it couldn't. */
  tell(modals: Modals): ModalEntry | undefined;
  /** The member knows it. Absent: the attempt is forgotten. */
  settle?(): void;
  isBooked?: boolean;
};

type Kind<Result> = Questions<Result> & {
  tell(result: Result, modals: Modals): ModalEntry | undefined;
  /** Where an attempt may have been found by its key. */
  recordId?(result: Result): number | string | undefined;
  /** For an attempt that hasn't been booked, and won't be. */
  tellRefusal?(refusal: Refused, modals: Modals): ModalEntry | undefined;
};

type Refused = {
  error: SavoraError;
  attempt: Attempt;
  /** Called by itself once the member has read the news. */
  settle(): void;
};

/** Finds out what became of an attempt without a press. */
export type Teller = (attempt: Attempt, modals: Modals) => Promise<'unknown' | 'not booked' | News>;

/** Nobody waits for the answer. */
const PATIENCE = () => 60_000;

export const teller =
  <Result>({ tellRefusal = tellAsAlert, ...kind }: Kind<Result>): Teller =>
  async (attempt) => {
    const { key } = attempt;
    const fate = await inquireForGood(kind, attempt, PATIENCE);
    switch (fate.is) {
      case 'booked':
        return {
          isBooked: true,
          recordId: fate.recordId ?? textOf(kind.recordId?.(fate.result)),
          tell: (modals) => kind.tell(fate.result, modals),
          settle() {
            forgetAttempt(attempt);
            if (key) kind.byKey?.forget?.(key);
          },
        };
      case 'refused': {
        const settle = () => forgetAttempt(attempt);
        return { tell: (modals) => tellRefusal({ ...fate, attempt, settle }, modals), settle };
      }
      case 'not found': {
        if (!findAgain(attempt)?.isAwaited) return 'not booked';
        const error = neverArrived(attempt.trace?.kind);
        // A press sends it again under its key.
        const settle = () => noteAwaited(attempt, false);
        const tell = (modals: Modals) =>
          findAgain(attempt)?.isAwaited
            ? tellRefusal({ error, attempt, settle }, modals)
            : undefined;
        return { tell, settle };
      }
      default:
        return 'unknown';
    }
  };

export const tellAsAlert = ({ error, attempt }: Refused, { forceOpenModal }: Modals) =>
  forceOpenModal('Alert', {
    title: didNotGoThrough(attempt.trace?.kind),
    body: error.message,
    status: 'error',
  });

/** A server that can't be reached is asked again after this, and then after ever longer times. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;
/** A key's status is a short answer, and the member may be waiting for it at the table. */
const KEY_PAUSE = 10_000;

/** A press that is on its way as the news open finds the attempt, and sends nothing. */
const REACTION_TIME = 1000;

/** One after the other, also when the member leaves the app and comes back meanwhile. */
const takeTurn = inTurn();

/** By attempt, for which session somebody asks already. */
const followed = new Map<string, () => boolean>();

/** The member has come back, or an attempt has been left open: whoever pauses asks at once. */
const wakeUp = emitter();

const nap = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    function end() {
      clearTimeout(timer);
      stop();
      resolve();
    }
    const timer = setTimeout(end, milliseconds);
    const stop = wakeUp.subscribe(end);
  });

/**
 * Goes through the attempts whose end the member hasn't been told, as after a restart, and asks the same
 * questions as a press. Nothing is sent. An attempt without a teller stays as it is.
 */
export async function tellUntold(
  tellerOf: (attempt: Attempt) => Teller | undefined,
  modals: Modals,
): Promise<void> {
  const isCurrent = sessionGuard();

  async function tell(attempt: Attempt, news: News) {
    const { recordId, tell, isBooked, settle = () => forgetAttempt(attempt) } = news;
    await quietMoment(modals);
    // A press that has come in between tells the member itself.
    const current = isCurrent() && !isUnderWay(attempt.subject) && findAgain(attempt);
    if (!current) return;
    // The record has been told as that of another attempt.
    if (current.knownIds.some((id) => id === recordId)) return settle();
    // After a success the page beneath the promise goes too: its button would send the same once more.
    for (const open of modals.getOpenModals()) if (isBooked || isPromise(open)) open.close();
    const shown = tell(modals);
    if (!shown) return;
    if (recordId !== undefined) {
      claimRecord(recordId, attempt);
      noteToldAsPaid(attempt.subject);
    }
    // A link closes all modals.
    holdLinksDuring(shown.closed);
    const reading = new Promise<boolean>((resolve) => followReading(attempt, shown, resolve));
    do await wait(REACTION_TIME);
    while (isPressed());
    if (await reading) settle();
  }

  async function followOnce(attempt: Attempt) {
    const id = idOf(attempt);
    if (followed.get(id)?.()) return;
    followed.set(id, isCurrent);
    try {
      await follow(attempt);
    } finally {
      if (followed.get(id) === isCurrent) followed.delete(id);
    }
  }

  async function follow(attempt: Attempt) {
    const ask = tellerOf(attempt);
    const find = () => (ask && isCurrent() ? findAgain(attempt) : undefined);
    const since = stopwatch();
    let pause = FIRST_PAUSE;
    for (let saved = find(); saved; saved = find()) {
      const answer = await ask?.(saved, modals);
      if (answer === 'not booked') return;
      if (typeof answer === 'object') await takeTurn(() => tell(attempt, answer));
      if (!find()) return;
      await nap(pause);
      if (!saved.key) pause = Math.min(2 * pause, LONGEST_PAUSE);
      else if (since.atLeast() > LONGEST_PAUSE) pause = KEY_PAUSE;
    }
  }

  wakeUp.emit();
  await Promise.all(findAttempts().map(followOnce));
}

/** The alert that has promised these news. */
const isPromise = ({ id }: ModalEntry) => id === STILL_CHECKING;

/**
 * The news wait until the member has closed what is open: a checkout, a question, or other news. They also wait
 * for the end of a press, which has to find the attempt: else it would buy the same again.
 */
async function quietMoment({ getOpenModals }: Modals) {
  for (;;) {
    const open = getOpenModals().at(-1);
    if (open && !isPromise(open)) await open.closed;
    else if (isPressed()) await wait(REACTION_TIME);
    else return;
  }
}
