import { useEffect } from 'react';
import { useModal } from '@/ui/modals/useModal';
import { findUntoldPurchase } from './creditPurchases';
import { refreshWallet } from './purchaseByCard';

/** Tells of a purchase that was still running when the app last stopped. */
export function PurchaseRestorer() {
  const { forceOpenModal } = useModal();
  useEffect(() => {
    const visit = new AbortController();
    findUntoldPurchase(visit.signal).then((isFound) => {
      if (!isFound) return;
      refreshWallet();
      forceOpenModal('Alert', {
        title: 'Your last purchase went through',
        body: 'The app was closed before it could tell you. The amount is in your balance.',
        status: 'success',
      });
    });
    return () => visit.abort();
  }, [forceOpenModal]);
  return null;
}
