import { queryClient } from '@/core/queryCache';
import { sessionGuard } from '@/core/session';
import { useUser } from '@/domain/member/useUser';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import { ORDER_LIST_QUERY_KEY } from '@/payment/history/activeOrdersQuery';
import type { RecordId } from '@/store/records/transaction';
import { useAlert } from '@/ui/alert/useAlert';
import { createdTabTracker } from '../createdTabTracking';
import { tabQuery } from '../detail/useTabTransaction';
import { openTabBannerDismissalStore } from '../openTabBannerDismissal';
import { type TabRequest, updateTabStripeSource } from '../openTabService';
import { useOpenTabAlerts } from '../tabAlerts';
import { openTabOnce } from './openTabOnce';

/** Both operations show their failure themselves. */
export function useOpenTab() {
  const user = useUser();
  const { withError } = useAlert();
  const { showTabOpenedAlerts } = useOpenTabAlerts();

  return {
    async openTab(request: Omit<TabRequest, 'userId'>, page?: AbortSignal) {
      if (!user?.id) return null;
      const opened = await openTabOnce({ ...request, userId: user.id }, page).catch(withError);
      if (!opened) return null;
      const { result: tab, told } = opened;
      await afterSuccess(
        () => createdTabTracker.add(tab.id, tab),
        () => showTabOpenedAlerts(tab, told),
        () => openTabBannerDismissalStore.clear(request.locationId),
      );
      return tab;
    },

    async updateTabCard(transactionId: RecordId, stripeSourceId: number) {
      const isCurrent = sessionGuard();
      try {
        await updateTabStripeSource(transactionId, stripeSourceId);
      } catch (failure) {
        if (isCurrent()) withError(failure);
        return false;
      }
      // The tab's own modal, beneath this one, loses its warning at once.
      const { queryKey } = tabQuery(transactionId);
      queryClient.setQueryData(
        queryKey,
        (tab) => tab && { ...tab, status: 'open' as const, errors: [] },
      );
      queryClient.invalidateQueries({ queryKey });
      queryClient.invalidateQueries({ queryKey: [ORDER_LIST_QUERY_KEY] });
      return true;
    },
  };
}
