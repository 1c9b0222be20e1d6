import { now } from '@/core/clock';
import { sessionGuard } from '@/core/session';
import { refreshWallet } from '@/funds/purchase/purchaseByCard';
import { settleAttemptWithKey } from '@/funds/runner/attempts';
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

/**
 * Asks how the payment of the active checkout has ended, lets the member wait while it runs, and
 * tells them. Whenever it can't, the key stays for the next start, until its session expires.
 */
export async function restoreCheckout(modals: Modals): Promise<void> {
  const key = checkoutSession.getActiveKey();
  if (!key) return;
  const isSameMember = sessionGuard();
  let wait: ModalEntry | undefined;

  // A forced opening would close the checkout that the member has begun meanwhile.
  const isPayingAnew = () =>
    modals
      .getOpenModals()
      .some(
        (open) => open.type === 'Pay' || (open.type === 'RedeemingModal' && open.key !== wait?.key),
      );
  const mayTell = () => isSameMember() && checkoutSession.getActiveKey() === key && !isPayingAnew();
  if (!mayTell()) return;

  let last: RedemptionStatus | undefined;
  const beganAt = now();
  try {
    for await (last of pollRedemptionStatus(key, { interval: POLL_INTERVAL })) {
      // A payment that is stuck must not lock the member out of the app for good.
      if (!isRunning(last) || !mayTell() || checkoutSession.hasExpired(key)) break;
      if (now() - beganAt <= LONGEST_WAIT) wait ??= modals.forceOpenModal('RedeemingModal', {});
      else if (wait?.type !== 'Alert') {
        wait?.close();
        wait = modals.forceOpenModal('Alert', STILL_ASKING);
      }
    }
  } catch {
    // The server doesn't know the key, as when the request never reached it: nothing to tell.
  } finally {
    wait?.close();
  }

  if (!mayTell()) return;
  if (last?.status === 'success' || checkoutSession.hasExpired(key)) checkoutSession.clear(key);
  if (last) holdLinksDuring(tell(modals, key, last)?.closed);
}

const STILL_ASKING = {
  title: 'Still checking your payment',
  body: 'We don’t know yet whether it went through, and will tell you here as soon as we do.',
};

function tell(modals: Modals, key: string, answer: RedemptionStatus) {
  const { status, data, errors, transaction_id } = answer;
  if (status !== 'success' && status !== 'failure') return undefined;
  settleAttemptWithKey(key);
  if (status === 'failure')
    return modals.forceOpenModal('Pay', {
      idempotencyKey: key,
      asyncRedemptionError: errors ?? [],
    });
  // The wallet was read at the start, perhaps before the money moved.
  refreshWallet();
  const response = redemptionSuccessToPaymentResponse({ ct_id: transaction_id, ...data });
  return modals.forceOpenModal('PaySuccess', paySuccessParams(response));
}
