import { recordEvent } from '@/core/events/record';
import { heartbeat } from '@/domain/heartbeat';
import { prefetchCreditBackHistory } from '@/funds/cash/creditBackQuery';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import { checkoutSession } from '@/payment/transaction/checkoutSession';
import type { PaymentResponse } from '@/payment/transaction/paymentResponse';
import { paySuccessParams } from '@/payment/transaction/paySuccessParams';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { holdLinksDuring } from '@/shell/deepLinks';
import { store } from '@/store/store';
import type { ModalEntry, ModalManager } from '@/ui/modals/modalManager';

type PaidCheckout = {
  /** As it stood when the member paid. */
  transaction: CheckoutTransaction;
  modals: ModalManager;
  closeModal: () => void;
  waitModal?: ModalEntry;
  prefetchesCreditBack?: boolean;
};

/** Leads from the checkout to "PaySuccess". It never fails, and no step waits for another. */
export function showPaidBill(response: PaymentResponse, checkout: PaidCheckout) {
  const { transaction, modals, closeModal, waitModal, prefetchesCreditBack } = checkout;
  return afterSuccess(
    checkoutSession.clearAll,
    () => void store.dispatch(heartbeat()),
    () => waitModal?.close(),
    () => closeModal(),
    () => void (prefetchesCreditBack && prefetchCreditBackHistory()),
    () => {
      const params = paySuccessParams(response, transaction.issueEncountered);
      holdLinksDuring(modals.forceOpenModal('PaySuccess', params)?.closed);
    },
    () => recordPayment(response, transaction),
  );
}

function recordPayment({ closedAt }: PaymentResponse, transaction: CheckoutTransaction) {
  const { ticket, paymentMethod, tipAmount, isOverspending, totalWithoutOffers } = transaction;
  const overspendAmount = transaction.overspendAmount.value;
  recordEvent('checkout_successful', {
    closedAt: closedAt.toISOString(),
    usedNativePay: paymentMethod?.type === 'Native',
    overspendAmount,
    billAmount: ticket?.billTotalAmount.value,
    tipAmount,
  });
  if (isOverspending)
    recordEvent('checkout_overspend', {
      overspendAmount,
      billAmount: totalWithoutOffers.value,
      tipAmount,
    });
}
