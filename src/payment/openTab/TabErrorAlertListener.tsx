import { useEffect, useRef } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { selectLocation } from '@/domain/selectors';
import type { RecordId } from '@/store/records/transaction';
import { store } from '@/store/store';
import { useModal } from '@/ui/modals/useModal';
import { ACTIVE_ITEMS_POLL_INTERVAL_MS, useActiveOrders } from '../history/activeOrdersQuery';
import type { OpenTabTransaction } from '../history/openTabTransaction';
import { getTabErrorCopy } from './openTabService';
import { useOpenTabAlerts } from './tabAlerts';
import { findCardErrors } from './tabWatch';

/** Tells the member, on whatever screen, when the card behind a tab fails. */
export function TabErrorAlertListener() {
  const { inProgressOpenTabs } = useActiveOrders({ pollInterval: ACTIVE_ITEMS_POLL_INTERVAL_MS });
  const { showCardDeclinedAlert, showCardLimitReachedAlert } = useOpenTabAlerts();
  const { openModal } = useModal();
  const alerted = useRef<RecordId[]>([]);

  const chooseNewCard = ({ id, locationId }: OpenTabTransaction) =>
    openModal('Pay', {
      openTab: true,
      locationId: locationId ? selectLocation(store.getState(), locationId)?.id : undefined,
      updateCardForTab: { transactionId: id, locationId },
    });

  const showAlert = useLatest((tab: OpenTabTransaction) => {
    const { headline, message } = getTabErrorCopy(tab.errors, tab.status);
    if (tab.status === 'stripe_error_pending_holds') showCardLimitReachedAlert(headline, message);
    else showCardDeclinedAlert(() => chooseNewCard(tab), headline, message);
  });

  useEffect(() => {
    const { toAlert, alertedIds } = findCardErrors(inProgressOpenTabs, alerted.current);
    alerted.current = alertedIds;
    for (const tab of toAlert) showAlert.current(tab);
  }, [inProgressOpenTabs, showAlert]);

  return null;
}
