import { useEffect, useRef } from 'react';
import { useTracking } from '@/core/events/tracking';
import { useIsMounted } from '@/core/hooks/useIsMounted';
import { useLatest } from '@/core/hooks/useLatest';
import { paymentMethodNeedsUpdating } from '@/funds/cards/cardErrors';
import { savedCardOf } from '@/funds/cards/savedCardOf';
import { checkoutTransaction } from '@/funds/nativePay/nativePay';
import { useMoneyLock } from '@/funds/runner/useMoneyLock';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { amountsOf } from '@/payment/transaction/splitBill';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import type { PaymentMethod } from '@/store/records/user';
import type { ModalEntry } from '@/ui/modals/modalManager';
import { useModal } from '@/ui/modals/useModal';
import { showPaidBill } from '../showPaidBill';
import { useFreshBill } from '../useFreshBill';
import { recoverFromFailure } from './paymentFailure';

type ReviewPage = Pick<
  PayPageProps,
  'transaction' | 'isActive' | 'goToPage' | 'goBack' | 'closeModal' | 'asyncRedemptionError'
>;

/** What differs between the review pages. */
type PayAttemptOptions = {
  /** The card that the phone's wallet gives becomes the checkout's card. */
  keepsWalletCard?: boolean;
  prefetchesCreditBack?: boolean;
  openCardList(): void;
  /** On the tip page beneath. */
  scrollToOffers(): void;
};

/**
 * Pays a review page's bill. One attempt runs at a time: wallet sheet, wait, request, and then the
 * success or the way out of a failure. The bill isn't refreshed meanwhile.
 */
export function usePayAttempt(page: ReviewPage, options: PayAttemptOptions) {
  const { keepsWalletCard, prefetchesCreditBack, openCardList, scrollToOffers } = options;
  const modals = useModal();
  const { log } = useTracking();
  const lock = useMoneyLock(amountsOf(page.transaction), page.transaction.lock);
  const latest = useLatest(page);
  const hasResent = useRef(false);
  // While a payment runs on, the member may go back to the tip page, and change the tip there.
  const isOpen = useIsMounted();
  useFreshBill(page, lock.isTaken);
  useEffect(() => {
    if (page.isActive) log('visit_payment_screen');
  }, [page.isActive, log]);

  /** `seen` is the checkout as the member saw it at their press: that is what gets paid. */
  async function pay(
    seen: CheckoutTransaction,
    method: PaymentMethod | undefined,
    visit: AbortSignal,
  ) {
    if (!latest.current.transaction.ticket) return undefined;
    if (!method && seen.totalCardCharges.value > 0) return void openCardList();

    let card = savedCardOf(method);
    let waitModal: ModalEntry | undefined;
    function showWait() {
      log('view_redeeming_credit_popup');
      waitModal ??= modals.forceOpenModal('RedeemingModal');
    }

    try {
      if (method?.type === 'Native') {
        card = await checkoutTransaction(seen, showWait);
        if (keepsWalletCard) seen.setPaymentMethod(card);
      }
      if (card && paymentMethodNeedsUpdating(card)) {
        waitModal?.close();
        return void updateCard(seen, card);
      }
      showWait();
      const paid = await seen.executeTransaction(card ?? method, visit);
      if (!paid) return void waitModal?.close();

      const { closeModal } = latest.current;
      showPaidBill(paid, {
        transaction: seen,
        modals,
        closeModal,
        waitModal,
        prefetchesCreditBack,
      });
      return paid;
    } catch (failure) {
      waitModal?.close();
      return void (await recover(failure, seen, card));
    }
  }

  const attempt = (seen: CheckoutTransaction, method: PaymentMethod | undefined) =>
    lock.hold((visit) => pay(seen, method, visit));

  const recover = (failure: unknown, seen: CheckoutTransaction, card?: PaymentMethod) =>
    recoverFromFailure(failure, {
      transaction: seen,
      card,
      modals,
      openCardList,
      scrollToOffers,
      goBack() {
        if (isOpen()) latest.current.goBack();
      },
      updateCard: (refused, errorType) => updateCard(seen, refused, errorType),
    });

  function updateCard(seen: CheckoutTransaction, card: PaymentMethod, errorType?: string) {
    function onUpdate(updated: PaymentMethod) {
      seen.setPaymentMethod(updated);
      latest.current.goBack();
      if (hasResent.current || !isOpen()) return;
      // While the end wasn't known, the member may have changed what they pay.
      if (amountsOf(latest.current.transaction) !== amountsOf(seen)) return;
      hasResent.current = true;
      attempt(seen, updated);
    }
    latest.current.goToPage('UpdateCard', { card, errorType, hideCardNumber: true, onUpdate });
  }

  return {
    /** Resolves when the attempt has ended, whatever came of it. */
    attemptPayment: (method: PaymentMethod | undefined) => attempt(page.transaction, method),
    /** For a payment that failed before the app was started anew. */
    reportFailure: (failure: unknown) => recover(failure, page.transaction),
  };
}
