import { recordEvent } from '@/core/events/record';
import { heartbeat } from '@/domain/heartbeat';
import { prefetchCreditBackHistory } from '@/funds/cash/creditBackQuery';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import type { Success } from '@/funds/runner/moveMoney';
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
export function showPaidBill(paid: Success<PaymentResponse>, checkout: PaidCheckout) {
  const { result: response, told } = paid;
  const { transaction, modals, closeModal, waitModal, prefetchesCreditBack } = checkout;
  return afterSuccess(
    checkoutSession.clearAll,
    () => void store.dispatch(heartbeat()),
    () => waitModal?.close(),
    () => closeModal(),
    () => void (prefetchesCreditBack && prefetchCreditBackHistory()),
    () => {
      const params = paySuccessParams(response, transaction.issueEncountered);
      const success = modals.forceOpenModal('PaySuccess', params);
      if (success) told(success);
      holdLinksDuring(success?.closed);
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
