import { inTurn, wait } from '@/core/async';
import { sessionGuard } from '@/core/session';
import type { ModalEntry, ModalManager } from '@/ui/modals/modalManager';
import { type Attempt, findAttempts, forgetAttempt, isSaved } from './attempts';
import { inquireForGood, type Questions } from './inquiry';
import { isUnderWay } from './moveMoney';

export type Modals = Pick<ModalManager, 'getOpenModals' | 'forceOpenModal'>;

/** Shows the member what became of an attempt. Gives nothing when it couldn't. */
type Tell = (modals: Modals) => ModalEntry | undefined;

type Kind<Result> = Questions<Result> & {
  tell(result: Result, modals: Modals): ModalEntry | undefined;
  /** For an attempt with a key. Without a key nobody can know of a refusal. */
  tellRefusal?(error: Error, modals: Modals): ModalEntry | undefined;
};

/** Finds out what became of an attempt without a press. */
export type Inquiry = (attempt: Attempt) => Promise<'unknown' | 'not booked' | Tell>;

/** A payment that is still running is followed for so long at a time. */
const PATIENCE = 60_000;

export const inquiry =
  <Result>(kind: Kind<Result>): Inquiry =>
  async (attempt) => {
    const fate = await inquireForGood(kind, attempt, PATIENCE);
    if (fate.is === 'not found') return 'not booked';
    if (fate.is !== 'booked' && fate.is !== 'refused') return 'unknown';
    return (modals) => {
      const news =
        fate.is === 'booked'
          ? kind.tell(fate.result, modals)
          : kind.tellRefusal?.(fate.error, modals);
      if (news && attempt.key) kind.byKey?.forget?.(attempt.key);
      return news;
    };
  };

/** A server that can't be reached is asked again after this, and then after ever longer times. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/**
 * Goes through the attempts whose end the member hasn't been told, as after a restart, and asks the same
 * questions as a press. Nothing is sent. An attempt without an inquiry stays as it is.
 */
export async function tellUntold(
  inquiryOf: (attempt: Attempt) => Inquiry | undefined,
  modals: Modals,
): Promise<void> {
  const takeTurn = inTurn();
  const isCurrent = sessionGuard();

  async function settle(attempt: Attempt) {
    const inquire = inquiryOf(attempt);
    const isOpen = () => inquire !== undefined && isCurrent() && isSaved(attempt);
    for (let pause = FIRST_PAUSE; isOpen(); pause = Math.min(2 * pause, LONGEST_PAUSE)) {
      const answer = await inquire?.(attempt);
      if (answer === 'not booked') return;
      if (typeof answer === 'function')
        await takeTurn(async () => {
          await quietMoment(modals);
          // A press that has come in between tells the member itself.
          if (isOpen() && !isUnderWay(attempt.subject) && answer(modals)) forgetAttempt(attempt);
        });
      if (isOpen()) await wait(pause);
    }
  }

  await Promise.all(findAttempts().map(settle));
}

/** The news wait until the member has closed what is open: a checkout, a question, or other news. */
async function quietMoment({ getOpenModals }: Modals) {
  for (let open = getOpenModals().at(-1); open; open = getOpenModals().at(-1)) await open.closed;
}
