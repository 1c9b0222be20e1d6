import { inTurn, wait } from '@/core/async';
import { sessionGuard } from '@/core/session';
import { whenRead } from '@/core/whenRead';
import { textOf } from '@/core/wire';
import { emitter } from '@/platform/emitter';
import { holdLinksDuring } from '@/shell/deepLinks';
import type { ModalEntry, ModalManager } from '@/ui/modals/modalManager';
import {
  type Attempt,
  claimRecord,
  findAgain,
  findAttempts,
  forgetAttempt,
  idOf,
} from './attempts';
import { inquireForGood, type Questions } from './inquiry';
import { isPressed } from './moneyLock';
import { isUnderWay, noteToldAsPaid } from './moveMoney';

export type Modals = Pick<ModalManager, 'getOpenModals' | 'forceOpenModal'>;

/** What became of an attempt. */
type News = {
  /** Of the record that it has left. */
  recordId?: string;
  /** Gives nothing when it couldn't. */
  tell(modals: Modals): ModalEntry | undefined;
};

type Kind<Result> = Questions<Result> & {
  tell(result: Result, modals: Modals): ModalEntry | undefined;
  /** Where an attempt may have been found by its key. */
  recordId?(result: Result): number | string | undefined;
  /** For an attempt with a key. Without a key nobody can know of a refusal. */
  tellRefusal?(error: Error, modals: Modals): ModalEntry | undefined;
};

/** Finds out what became of an attempt without a press. */
export type Inquiry = (attempt: Attempt) => Promise<'unknown' | 'not booked' | News>;

/** Nobody waits for the answer. */
const PATIENCE = () => 60_000;

export const inquiry =
  <Result>(kind: Kind<Result>): Inquiry =>
  async (attempt) => {
    const fate = await inquireForGood(kind, attempt, PATIENCE);
    if (fate.is === 'not found') return 'not booked';
    if (fate.is !== 'booked' && fate.is !== 'refused') return 'unknown';
    return {
      recordId:
        fate.is === 'booked' ? (fate.recordId ?? textOf(kind.recordId?.(fate.result))) : undefined,
      tell(modals) {
        const shown =
          fate.is === 'booked'
            ? kind.tell(fate.result, modals)
            : kind.tellRefusal?.(fate.error, modals);
        if (shown && attempt.key) kind.byKey?.forget?.(attempt.key);
        return shown;
      },
    };
  };

/** A server that can't be reached is asked again after this, and then after ever longer times. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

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
 * questions as a press. Nothing is sent. An attempt without an inquiry stays as it is.
 */
export async function tellUntold(
  inquiryOf: (attempt: Attempt) => Inquiry | undefined,
  modals: Modals,
): Promise<void> {
  const isCurrent = sessionGuard();

  async function tell(attempt: Attempt, { recordId, tell }: News) {
    await quietMoment(modals);
    // A press that has come in between tells the member itself.
    const current = isCurrent() && !isUnderWay(attempt.subject) && findAgain(attempt);
    // The record may have been told as that of another attempt.
    if (!current || current.knownIds.some((id) => id === recordId)) return;
    const news = tell(modals);
    if (!news) return;
    if (recordId !== undefined) {
      claimRecord(recordId, attempt);
      noteToldAsPaid(attempt.subject);
    }
    // A link closes all modals.
    holdLinksDuring(news.closed);
    const reading = new Promise<boolean>((resolve) => whenRead(news, resolve));
    do await wait(REACTION_TIME);
    while (isPressed());
    if (await reading) forgetAttempt(attempt);
  }

  async function settle(attempt: Attempt) {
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
    const inquire = inquiryOf(attempt);
    const find = () => (inquire && isCurrent() ? findAgain(attempt) : undefined);
    let pause = FIRST_PAUSE;
    for (let saved = find(); saved; saved = find()) {
      const answer = await inquire?.(saved);
      if (answer === 'not booked') return;
      if (typeof answer === 'object') await takeTurn(() => tell(attempt, answer));
      if (!find()) return;
      await nap(pause);
      pause = Math.min(2 * pause, LONGEST_PAUSE);
    }
  }

  wakeUp.emit();
  await Promise.all(findAttempts().map(settle));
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
