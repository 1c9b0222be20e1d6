import { useEffect } from 'react';
import { oneAtATime } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { useModal } from '@/ui/modals/useModal';
import { showPaidBill } from './showPaidBill';

type BillPage = Pick<PayPageProps, 'transaction' | 'isActive' | 'closeModal'>;

const QUESTION_LIMIT = 60_000;

/**
 * For the tip and review pages. While the page is current and no payment runs, its bill follows the
 * register, and the modal closes when the bill is gone.
 */
export function useFreshBill({ transaction, isActive, closeModal }: BillPage, isPaying = false) {
  const { ticket, subscribeToTicket, unsubscribeToTicket } = transaction;
  const modals = useModal();
  const latest = useLatest({ transaction, closeModal });
  const isWatched = isActive && !isPaying;
  const hasBill = ticket !== undefined;

  useEffect(() => {
    if (!isWatched) return;
    if (!hasBill) return void latest.current.closeModal();
    const watch = new AbortController();

    // The member may have paid it themselves, with a payment whose reply was lost.
    async function tellWhoPaid() {
      const { transaction, closeModal } = latest.current;
      const own = await transaction.findOwnPayment(watch.signal);
      transaction.destroyTicket();
      if (own) showPaidBill(own, { transaction, modals, closeModal });
      else transaction.setClosed(true);
    }
    // Without an answer the bill stays, and the next refresh asks again.
    subscribeToTicket(oneAtATime(() => tellWhoPaid().catch(() => {}), QUESTION_LIMIT));

    return () => {
      watch.abort();
      unsubscribeToTicket();
    };
  }, [isWatched, hasBill, subscribeToTicket, unsubscribeToTicket, modals, latest]);
}
