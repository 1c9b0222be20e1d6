import { noConnectionError } from '@/core/api/errors';
import { wait } from '@/core/async';
import { stopwatch } from '@/core/clock';
import { whenRead } from '@/core/whenRead';
import { emitter } from '@/platform/emitter';
import { holdLinksDuring } from '@/shell/deepLinks';
import type { ModalManager } from '@/ui/modals/modalManager';
import { MODAL_PROVIDER_REF } from '@/ui/modals/useModal';
import { type Attempt, hasGoneOut, leastTimeSinceEnd, noteAwaited } from './attempts';
import { BOOKING_TIME, type Fate, inquire, type Questions } from './inquiry';
import { stillChecking } from './messages';
import { waitNoLonger } from './moneyLock';

/** A server that can't be reached is asked again after this, and then after ever longer times. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;
/** For a key's status, which is a short answer, and for whoever waits at a page. */
const SHORT_PAUSE = 10_000;

/** Whoever pauses asks at once. */
export const askAgain = emitter();

/** Between the questions for one attempt. */
export function pausesFor({ key }: Attempt, longest = LONGEST_PAUSE) {
  const since = stopwatch();
  let pause = FIRST_PAUSE;
  return async () => {
    await nap(pause);
    if (!key) pause = Math.min(2 * pause, longest);
    else if (since.atLeast() > LONGEST_PAUSE) pause = SHORT_PAUSE;
  };
}

const nap = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    function end() {
      clearTimeout(timer);
      stop();
      resolve();
    }
    const timer = setTimeout(end, milliseconds);
    const stop = askAgain.subscribe(end);
  });

/** The member sees the wait no longer than this once the end is unclear. */
const LONGEST_DOUBT = 5000;

/** What ends the wait of a press. */
export type Leaving = {
  page?: AbortSignal;
  signOut: AbortSignal;
  /** To be aborted once the member reads that the end isn't known yet. */
  doubt: AbortController;
};

type Known<Result> = Exclude<Fate<Result>, { is: 'running' | 'unclear' }>;

/**
 * Asks until the end of a request is known. Meanwhile the member reads that it isn't. They may close that notice and
 * stay, or leave: then nothing comes back, and they are told later. It fails when nothing has gone out.
 */
export async function waitForEnd<Result>(
  questions: Questions<Result>,
  attempt: Attempt,
  { page, signOut, doubt }: Leaving,
): Promise<Known<Result> | undefined> {
  const mayBeBooked = hasGoneOut(attempt);
  if (mayBeBooked) noteAwaited(attempt, true);
  const isLeft = () => signOut.aborted || page?.aborted;
  const leaving = new Promise<undefined>((resolve) => {
    for (const signal of [signOut, page])
      signal?.addEventListener('abort', () => resolve(undefined));
  });
  const untilSure = () => BOOKING_TIME - leastTimeSinceEnd(attempt);
  const pause = pausesFor(attempt, SHORT_PAUSE);
  let notice: { close(): void } | undefined;
  const tell = () => {
    if (notice) return;
    noteAwaited(attempt, true);
    doubt.abort();
    notice = showNotice(attempt, MODAL_PROVIDER_REF.current);
  };

  async function ask(): Promise<Known<Result> | undefined> {
    while (!isLeft()) {
      const isSure = untilSure() <= 0;
      const fate = await inquire(questions, attempt);
      if (isLeft()) return undefined;
      if (fate.is === 'booked') return fate;
      if (fate.is === 'refused') return { ...fate, wasRunning: true };
      if (!hasGoneOut(attempt)) throw noConnectionError();
      if (fate.is === 'not found' && isSure) return fate;
      tell();
      await (fate.is === 'not found' ? wait(untilSure()) : pause());
    }
    return undefined;
  }

  const timer = mayBeBooked ? setTimeout(tell, LONGEST_DOUBT) : undefined;
  try {
    return await Promise.race([ask(), leaving]);
  } finally {
    clearTimeout(timer);
    notice?.close();
  }
}

/** Takes the place of the wait. */
export function showNotice(
  { trace }: Attempt,
  modals: Pick<ModalManager, 'closeAllModals' | 'forceOpenModal'> | null,
) {
  const { title, body } = stillChecking(trace?.kind);
  waitNoLonger();
  modals?.closeAllModals('RedeemingModal');
  const notice = modals?.forceOpenModal('Alert', { title, body });
  // One that has come in meanwhile would take it away unread.
  if (notice) holdLinksDuring(new Promise<unknown>((resolve) => whenRead(notice, resolve)));
  return notice;
}
