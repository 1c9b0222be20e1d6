import { stopwatch } from '@/core/clock';
import { sessionGuard } from '@/core/session';
import { refreshWallet } from '@/funds/purchase/purchaseByCard';
import { claimRecord, findAttempts, forgetAttemptWithKey } from '@/funds/runner/attempts';
import { stillChecking } from '@/funds/runner/messages';
import { noteToldAsPaid } from '@/funds/runner/moveMoney';
import { isRunning } from '@/payment/bill/operationStatus';
import { holdLinksDuring } from '@/shell/deepLinks';
import type { ModalEntry, ModalManager } from '@/ui/modals/modalManager';
import { checkoutSession } from '../checkoutSession';
import { pollRedemptionStatus, type RedemptionStatus } from '../paymentCalls';
import { redemptionSuccessToPaymentResponse } from '../paymentResponse';
import { paySuccessParams } from '../paySuccessParams';

type Modals = Pick<ModalManager, 'getOpenModals' | 'forceOpenModal'>;

const POLL_INTERVAL = 2000;
/** Without a connection nobody can say how long it takes. The member may use the app meanwhile. */
const LONGEST_WAIT = 60_000;

/** By key, who asks for it now: a later call takes it over. */
const followers = new Map<string, symbol>();

/** The member waits for this payment, and will be told of its end. */
export const isFollowed = (key: string) => followers.has(key);

/**
 * Asks how the payment of the active checkout has ended, lets the member wait while it runs, and
 * tells them. Whenever it can't, the key stays for the next start, until its session expires. A member
 * who has waited long enough reads that it goes on.
 */
export async function restoreCheckout(modals: Modals, { hasWaited = false } = {}): Promise<void> {
  const key = checkoutSession.getActiveKey();
  if (!key) return;
  let wait: ModalEntry | undefined;

  // A forced opening would close the checkout that the member has begun meanwhile.
  const findCheckout = () =>
    modals
      .getOpenModals()
      .find(
        (open) => open.type === 'Pay' || (open.type === 'RedeemingModal' && open.key !== wait?.key),
      );
  if (!hasWaited && findCheckout()) return;

  const isSameMember = sessionGuard();
  const follower = Symbol();
  followers.set(key, follower);
  const isUntold = () => findAttempts().some((attempt) => attempt.key === key);
  const mayTell = () =>
    isSameMember() &&
    followers.get(key) === follower &&
    (checkoutSession.getActiveKey() === key || isUntold());
  const hasExpired = () => checkoutSession.hasExpired(key) && !isUntold();

  let last: RedemptionStatus | undefined;
  const waited = stopwatch();
  function showWait() {
    if (!hasWaited && findCheckout()) return;
    const isLong = hasWaited || waited.atLeast() > LONGEST_WAIT;
    if (!isLong) wait ??= modals.forceOpenModal('RedeemingModal', {});
    else if (wait?.type !== 'Alert') {
      wait?.close();
      const { title, message } = stillChecking();
      wait = modals.forceOpenModal('Alert', { title, body: message });
    }
  }
  if (hasWaited) showWait();
  try {
    for await (last of pollRedemptionStatus(key, { interval: POLL_INTERVAL })) {
      // A payment that is stuck must not lock the member out of the app for good.
      if (!isRunning(last) || !mayTell() || hasExpired()) break;
      showWait();
    }
  } catch {
    // The server doesn't know the key, as when the request never reached it: nothing to tell.
  } finally {
    wait?.close();
  }

  // The success of another payment is still to be read: a new one would take its place.
  const findInTheWay = () =>
    findCheckout() ?? modals.getOpenModals().find(({ type }) => type === 'PaySuccess');
  for (let open = findInTheWay(); open && mayTell(); open = findInTheWay()) await open.closed;
  const isMine = mayTell();
  if (followers.get(key) === follower) followers.delete(key);
  if (!isMine) return;
  if (last?.status === 'success' || hasExpired()) checkoutSession.clear(key);
  if (last) holdLinksDuring(tell(modals, key, last)?.closed);
}

function tell(modals: Modals, key: string, answer: RedemptionStatus) {
  const { status, data, errors, transaction_id } = answer;
  if (status !== 'success' && status !== 'failure') return undefined;
  const attempt = findAttempts().find((one) => one.key === key);
  forgetAttemptWithKey(key);
  if (status === 'failure')
    return modals.forceOpenModal('Pay', {
      idempotencyKey: key,
      asyncRedemptionError: errors ?? [],
    });
  if (attempt) noteToldAsPaid(attempt.subject);
  // The wallet was read at the start, perhaps before the money moved.
  refreshWallet();
  const response = redemptionSuccessToPaymentResponse({ ct_id: transaction_id, ...data });
  const { transactionId } = response;
  if (transactionId !== undefined) {
    // The member has read of it already, as the end of an earlier payment that it fits as well.
    if (attempt?.knownIds.includes(String(transactionId))) return undefined;
    claimRecord(String(transactionId));
  }
  return modals.forceOpenModal('PaySuccess', paySuccessParams(response));
}
