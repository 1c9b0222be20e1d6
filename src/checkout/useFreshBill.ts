import { useEffect, useRef } from 'react';
import { oneAtATime } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { useModal } from '@/ui/modals/useModal';
import { showPaidBill } from './showPaidBill';

type BillPage = Pick<
  PayPageProps,
  'transaction' | 'isActive' | 'closeModal' | 'asyncRedemptionError'
>;

/** The history of some members takes a minute, and may have to be read twice. */
const QUESTION_LIMIT = 150_000;

/**
 * For the tip and review pages. While the page is current and no payment runs, its bill follows the
 * register, and the modal closes when the bill is gone. After a payment that didn't go through, also before a
 * restart, the bill is read at once: others may have paid a part of it.
 */
export function useFreshBill(page: BillPage, isPaying = false) {
  const { transaction, isActive, closeModal, asyncRedemptionError } = page;
  const { ticket, subscribeToTicket, unsubscribeToTicket } = transaction;
  const modals = useModal();
  const latest = useLatest({ transaction, closeModal });
  const isWatched = isActive && !isPaying;
  const hasBill = ticket !== undefined;
  const isDue = useRef(asyncRedemptionError !== undefined);

  useEffect(() => {
    if (isPaying) isDue.current = true;
    if (!isWatched) return;
    if (!hasBill) return void latest.current.closeModal();
    const watch = new AbortController();

    // The member may have paid it themselves, with a payment whose reply was lost.
    async function tellWhoPaid() {
      const { transaction, closeModal } = latest.current;
      const own = await transaction.findOwnPayment(watch.signal);
      transaction.destroyTicket();
      if (!own) transaction.setClosed(true);
      else if (own !== 'told') showPaidBill(own, { transaction, modals, closeModal });
    }
    // Without an answer the bill stays, and the next refresh asks again.
    const onClosed = oneAtATime(() => tellWhoPaid().catch(() => {}), QUESTION_LIMIT);
    subscribeToTicket(onClosed, isDue.current);
    isDue.current = false;

    return () => {
      watch.abort();
      unsubscribeToTicket();
    };
  }, [isPaying, isWatched, hasBill, subscribeToTicket, unsubscribeToTicket, modals, latest]);
}
