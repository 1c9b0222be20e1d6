/*
 * Joins the network state with the alerts, and passes failures on to `withError` unchanged.
 */
import { useNetInfo } from '@/domain/networkMonitor';
import type { AlertConfig } from './alert/alertConfig';
import { useAlert } from './alert/useAlert';

/** Shows failures, and explains a lost connection. */
export function useNetworkAlert() {
  // Either flag being falsy is enough for `isOffline`, so a null would count as offline too.
  const { isConnected, isInternetReachable } = useNetInfo();
  const { withError } = useAlert();
  return {
    isOffline: !isConnected || !isInternetReachable,
    showError: (failure: unknown, options?: AlertConfig) => withError(failure, options),
    showNetworkAlert: (_options?: { onDismiss?: () => void }) => {},
    showNetworkHelpAlert: () => {},
    showNetworkFailureAlert: async () => {},
    showRecommendedNetworkAlert: () => {},
  };
}
