import { SavoraAPI } from '@/core/api/SavoraAPI';
import { wait } from '@/core/async';
import { findAuthFailure } from '../flow/authFailure';

const INTERVAL = 1000;
const PATIENCE = 10_000;

type Polling<Answer> = {
  /** Fails until the member has done what is waited for. */
  check: () => Promise<Answer>;
  /** For an answer that only asks once more for the step that the member is at. */
  isStillWaiting: (answer: Answer) => boolean;
  goOn: (answer: Answer) => Promise<void>;
  onExpired: (failure: unknown) => void;
};

/**
 * Asks until there is an answer, one question at a time. Returns the way to stop: what arrives after
 * that is dropped.
 */
export function pollVerification<Answer>(polling: Polling<Answer>): () => void {
  const { check, isStillWaiting, goOn, onExpired } = polling;
  let isStopped = false;

  async function poll() {
    for (;;) {
      await wait(INTERVAL);
      if (isStopped) return;
      try {
        const answer = await SavoraAPI().withTimeout(check(), PATIENCE);
        if (isStopped) return;
        if (isStillWaiting(answer)) continue;
        await goOn(answer);
        return;
      } catch (failure) {
        if (isStopped) return;
        if (findAuthFailure(failure, ['expired token'])) return onExpired(failure);
      }
    }
  }

  poll();
  return () => {
    isStopped = true;
  };
}
