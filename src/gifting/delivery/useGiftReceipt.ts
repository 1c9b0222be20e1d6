import { useEffect, useRef } from 'react';
import { useTracking } from '@/core/events/tracking';
import { useIsMounted } from '@/core/hooks/useIsMounted';
import { NavigationRef } from '@/core/navigation';
import type { Gift } from '@/funds/cash/gift';
import { setManuallyHistoryTransaction } from '@/payment/history/historyTransactionCache';
import { updateHistoryInBackground } from '@/payment/history/useHistory';
import { store } from '@/store/store';
import { useAlert } from '@/ui/alert/useAlert';

/** Gives the action that leads from a new gift to its receipt, where it can be revoked. */
export function useGiftReceipt({ id, code }: Gift, closeModal: () => void) {
  const { alert } = useAlert();
  const { log } = useTracking();
  const isOpen = useIsMounted();
  const isHistoryFresh = useRef(false);

  useEffect(() => {
    refreshHistory().then((isFresh) => {
      isHistoryFresh.current = isFresh;
    });
  }, []);

  return async function openReceipt() {
    log('click_manage_gift');
    if (!isHistoryFresh.current) await refreshHistory();
    if (!isOpen()) return;

    // A gift of cash and a group's gift may have the same id.
    const transaction = store
      .getState()
      .history.transactions.find(({ gift }) => gift?.id === id && gift.code === code);
    if (!transaction) {
      const advice = 'Please go to the history tab to find your gift details';
      return void alert('Manage your gift', advice, { status: 'success' });
    }
    setManuallyHistoryTransaction(transaction);
    closeModal();
    NavigationRef.current?.navigate('HistoryDetail', { transaction });
  };
}

const refreshHistory = () =>
  updateHistoryInBackground().then(
    () => true,
    () => false,
  );
