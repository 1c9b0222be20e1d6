import type { SavoraError } from '@/core/api/errors';
import { inTurn, wait } from '@/core/async';
import { sessionGuard } from '@/core/session';
import { textOf } from '@/core/wire';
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
  isBeingRead,
  noteAwaited,
} from './attempts';
import { inquireForGood, type Questions } from './inquiry';
import { didNotGoThrough, neverArrived } from './messages';
import { isPressed } from './moneyLock';
import { askAgain, pausesFor } from './openEnd';
import { isAtHand } from './presses';

export type Modals = Pick<ModalManager, 'getOpenModals' | 'forceOpenModal' | 'closeAllModals'>;

/** What became of an attempt. */
type Finding = {
  /** Of the record that it has left. */
  recordId?: string;
  /** Gives nothing when it couldn't. */
  tell(modals: Modals): ModalEntry | undefined;
  /** The member knows it. Absent: the attempt is forgotten. */
  settle?(): void;
};

type Kind<Result> = Questions<Result> & {
  tell(result: Result, modals: Modals): ModalEntry | undefined;
  /** Where an attempt may have been found by its key. */
  recordId?(result: Result): number | string | undefined;
  tellRefusal?(refusal: Refused, modals: Modals): ModalEntry | undefined;
};

type Refused = {
  error: SavoraError;
  attempt: Attempt;
  /** For a teller that sees to it itself that the member reads the news, and gives nothing. */
  settle(): void;
};

/** Finds out what became of an attempt without a press. */
export type Teller = (
  attempt: Attempt,
  modals: Modals,
) => Promise<'unknown' | 'not booked' | Finding>;

export const teller =
  <Result>({ tellRefusal = tellAsAlert, ...kind }: Kind<Result>): Teller =>
  async (attempt) => {
    const { key } = attempt;
    const fate = await inquireForGood(kind, attempt);
    switch (fate.is) {
      case 'booked':
        return {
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
        return {
          tell: (modals) =>
            findAgain(attempt)?.isAwaited ? tellAsAlert({ error, attempt }, modals) : undefined,
          // A press sends it again under its key.
          settle: () => noteAwaited(attempt, false),
        };
      }
      default:
        return 'unknown';
    }
  };

export const tellAsAlert = (
  { error, attempt }: Pick<Refused, 'error' | 'attempt'>,
  { forceOpenModal }: Modals,
) =>
  forceOpenModal('Alert', {
    title: didNotGoThrough(attempt.trace?.kind),
    body: error.message,
    status: 'error',
  });

/** A press that is on its way as the news open finds the attempt, and sends nothing. */
const REACTION_TIME = 1000;

/** One after the other, also when the member leaves the app and comes back meanwhile. */
const takeTurn = inTurn();

/** By attempt, for which session somebody asks already. */
const followed = new Map<string, () => boolean>();

/**
 * Goes through the attempts whose end the member hasn't been told, as after a restart, and asks the same
 * questions as a press. Nothing is sent. An attempt without a teller stays as it is.
 */
export async function tellUntold(
  tellerOf: (attempt: Attempt) => Teller | undefined,
  modals: Modals,
): Promise<void> {
  const isCurrent = sessionGuard();

  async function tell(attempt: Attempt, finding: Finding) {
    const { recordId, tell, settle = () => forgetAttempt(attempt) } = finding;
    await quietMoment(modals);
    // A press that has come in between tells the member itself.
    const current = isCurrent() && !isAtHand(attempt.subject) && findAgain(attempt);
    if (!current) return;
    // The record has been told as that of another attempt.
    if (current.knownIds.some((id) => id === recordId)) return settle();
    const shown = tell(modals);
    if (!shown) return;
    if (recordId !== undefined) claimRecord(recordId, attempt);
    // A link closes all modals.
    holdLinksDuring(shown.closed);
    const reading = new Promise<boolean>((resolve) => followReading(attempt, shown, resolve));
    do await wait(REACTION_TIME);
    while (isPressed());
    if (await reading) settle();
  }

  async function follow(attempt: Attempt) {
    const id = idOf(attempt);
    if (followed.get(id)?.()) return;
    followed.set(id, isCurrent);
    const ask = tellerOf(attempt);
    const isOpen = () => isCurrent() && !isAtHand(attempt.subject) && !isBeingRead(attempt);
    const find = () => (ask && isOpen() ? findAgain(attempt) : undefined);
    let pause = pausesFor(attempt);
    try {
      for (let saved = find(); saved; saved = find()) {
        const answer = await ask?.(saved, modals);
        if (answer === 'not booked') return;
        if (typeof answer === 'object') {
          await takeTurn(() => tell(attempt, answer));
          // Another message or a link may have taken the news away unread.
          pause = pausesFor(attempt);
        }
        if (!find()) return;
        await pause();
      }
    } finally {
      // Without a wait in between: a page that goes just now calls for somebody who asks.
      if (followed.get(id) === isCurrent) followed.delete(id);
    }
  }

  askAgain.emit();
  await Promise.all(findAttempts().map(follow));
}

/**
 * The news wait until the member has closed what is open: a checkout, a question, or other news. They also wait
 * for the end of a press, which has to find the attempt: else it would buy the same again.
 */
async function quietMoment({ getOpenModals }: Modals) {
  for (;;) {
    const open = getOpenModals().at(-1);
    if (open) await open.closed;
    else if (isPressed()) await wait(REACTION_TIME);
    else return;
  }
}
