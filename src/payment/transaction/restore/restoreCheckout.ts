import { type Stopwatch, stopwatch } from '@/core/clock';
import { memberWipe } from '@/core/session';
import {
  type Attempt,
  beginAttempt,
  findAttempts,
  noteAwaited,
  type Trace,
} from '@/funds/runner/attempts';
import { showNotice } from '@/funds/runner/openEnd';
import type { Modals } from '@/funds/runner/untold';
import type { ModalEntry } from '@/ui/modals/modalManager';
import { checkoutSession } from '../checkoutSession';

/** The member may use the app then, and is told later. */
const LONGEST_WAIT = 60_000;

/** The payment that was still running when the app last stopped. */
let restored: { key: string; since: Stopwatch; shown?: ModalEntry } | undefined;
memberWipe.on(() => {
  restored = undefined;
});

/**
 * To be called at the app's start, before it asks for the payments that are untold: the member waits for that of
 * the active checkout, and reads its end like that of any other.
 */
export function restoreCheckout(): void {
  const key = checkoutSession.getActiveKey();
  if (!key) return;
  if (findAttempts().every((attempt) => attempt.key !== key)) noteAnew(key);
  if (checkoutSession.hasExpired(key)) checkoutSession.clear(key);
  else restored = { key, since: stopwatch() };
}

/** As after a refusal that the member has read: they go on from there. */
function noteAnew(key: string) {
  const trace: Trace = { kind: 'bill', place: '', amounts: [] };
  try {
    beginAttempt({ subject: `checkout/${key}`, key, trace, knownIds: [] });
  } catch {
    // The phone is full. The key stays for the next start.
  }
}

/** To be called with each answer to the question for a payment. */
export function showWait(attempt: Attempt, hasEnded: boolean, modals: Modals): void {
  if (!restored || restored.key !== attempt.key) return;
  const { since, shown } = restored;
  if (hasEnded) {
    restored = undefined;
    shown?.close();
  } else if (since.atLeast() <= LONGEST_WAIT) {
    // A forced opening would close the checkout that the member has begun meanwhile.
    const isBusy = modals
      .getOpenModals()
      .some(({ type }) => ['Pay', 'RedeemingModal'].includes(type));
    if (!isBusy) restored.shown = modals.forceOpenModal('RedeemingModal', {});
  } else if (shown?.type === 'RedeemingModal') {
    noteAwaited(attempt, true);
    restored.shown = showNotice(attempt, modals);
  }
}
