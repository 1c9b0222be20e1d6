import { startHeartbeat } from '@/domain/heartbeat';
import { useActiveOrders } from '@/payment/history/activeOrdersQuery';
import { updateHistoryInBackground } from '@/payment/history/useHistory';

/** Brings orders, history and wallet up to date with a payment. It goes on after its screen has gone. */
export function usePostPaymentCleanup() {
  const orders = useActiveOrders({ disableInitialFetch: true });

  return () => {
    orders.update();
    updateHistoryInBackground().then(
      () => startHeartbeat(),
      // The regular heartbeat goes on.
      () => {},
    );
  };
}
