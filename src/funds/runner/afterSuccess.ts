import { logIssue } from '@/core/events/record';

/**
 * Takes the steps that follow a payment, one after the other, and never fails: a member who read an
 * error now would pay again.
 */
export async function afterSuccess(...steps: (() => unknown)[]): Promise<void> {
  for (const step of steps) {
    try {
      const outcome = step();
      // Steps that wait for nothing stay in one go, so that no page is drawn between them.
      if (outcome instanceof Promise) await outcome;
    } catch (failure) {
      logIssue('A step after a payment failed', { failure: String(failure) });
    }
  }
}
