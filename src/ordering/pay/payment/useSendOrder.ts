import { useEffect, useRef } from 'react';
import { SavoraError } from '@/core/api/errors';
import { now } from '@/core/clock';
import { useLatest } from '@/core/hooks/useLatest';
import { queryClient } from '@/core/queryCache';
import { paymentMethodNeedsUpdating } from '@/funds/cards/cardErrors';
import { orderTransaction } from '@/funds/nativePay/nativePay';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import type { Success } from '@/funds/runner/moveMoney';
import { useMoneyLock } from '@/funds/runner/useMoneyLock';
import { learnSoldOut } from '@/ordering/model/orderMenuQuery';
import type { OrderPageProps } from '@/ordering/order/orderPages';
import { locationConfigQuery } from '@/payment/bill/locationConfigQuery';
import { amountsOf } from '@/payment/transaction/splitBill';
import { holdLinksDuring } from '@/shell/deepLinks';
import type { Transaction } from '@/store/records/transaction';
import type { PaymentMethod } from '@/store/records/user';
import { useAlert } from '@/ui/alert/useAlert';
import type { ModalEntry } from '@/ui/modals/modalManager';
import { useModal } from '@/ui/modals/useModal';
import { soldOutIds } from './soldOutLines';

type PaymentPage = Pick<OrderPageProps<'Checkout'>, 'order' | 'goToPage' | 'goBack'>;
type Order = PaymentPage['order'];

/** Where a sending leads. */
type Ways = {
  openCardList(): void;
  onUnserved(): void;
  onSoldOut(error: SavoraError, itemIds: string[]): void;
  onPaid(transaction: Transaction): void;
};

/** The payment page is on top again by then. */
const PAGE_CHANGE = 100;

/**
 * Sends the order. One sending runs at a time: wallet sheet, wait, request, and then the success or
 * the way out of a failure. Once it is paid, nothing is sent again.
 */
export function useSendOrder(page: PaymentPage, ways: Ways) {
  const modals = useModal();
  const { withError } = useAlert();
  const lock = useMoneyLock(amountsOf(page.order), page.order.lock);
  const latest = useLatest({ ...page, ...ways });
  const resend = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(resend.current), []);

  async function send(method: PaymentMethod | undefined, visit: AbortSignal) {
    const { order, openCardList, onUnserved } = latest.current;
    if (!order.ticket) return undefined;
    if (!order.isServed) return void onUnserved();
    if (!method && order.totalCardCharges.value > 0) return void openCardList();

    let card = method;
    let waitModal: ModalEntry | undefined;
    try {
      if (card?.type === 'Native') card = (await orderTransaction(order)) ?? card;
      order.setPaymentMethod(card);
      if (card && paymentMethodNeedsUpdating(card)) return void updateInvalidCard(order, card);

      waitModal = modals.forceOpenModal('RedeemingModal');
      const paid = await order.checkout(visit);
      if (paid) showPaid(paid, order.timeZone);
      return paid;
    } catch (failure) {
      return void recover(SavoraError.fromUnknown(failure), order, card);
    } finally {
      waitModal?.close();
    }
  }

  const sendOrder = (method = latest.current.order.paymentMethod) =>
    lock.hold((visit) => send(method, visit));

  const showPaid = ({ result: transaction, told }: Success<Transaction>, timezone: string) =>
    afterSuccess(
      () => {
        const success = modals.forceOpenModal('PaySuccess', {
          type: 'order',
          timezone,
          transactionId: transaction.id,
          response: transaction,
          closedAt: new Date(now()),
          hasPrepaidBonusIncluded: transaction.hasPrepaidBonusIncluded,
          totalSavings: transaction.totalSavings,
          creditBackEarned: transaction.creditBackEarned,
          issueEncountered: false,
        });
        if (success) told(success);
        holdLinksDuring(success?.closed);
      },
      () => latest.current.onPaid(transaction),
    );

  function recover(error: SavoraError, seen: Order, card: PaymentMethod | undefined) {
    const { order, onSoldOut } = latest.current;
    if (error.type === 'credit_back_mismatch') {
      queryClient.invalidateQueries(locationConfigQuery(order.location?.id));
      order.createDraftTicket();
    }
    const soldOut = soldOutIds(error);
    if (soldOut) {
      learnSoldOut(order.locationId, soldOut, order.items);
      onSoldOut(error, soldOut);
    } else withError(error);
    if (error.type === 'cc_incorrect_zip' && card) updateInvalidCard(seen, card, error.type);
  }

  /** `seen` is the order as the member saw it at their press. */
  function updateInvalidCard(seen: Order, card: PaymentMethod, errorType?: string) {
    function sendAsSeen(updated: PaymentMethod) {
      const { totalCardCharges } = latest.current.order;
      if (totalCardCharges.value === seen.totalCardCharges.value) sendOrder(updated);
    }
    function onUpdate(updated: PaymentMethod) {
      latest.current.goBack();
      latest.current.order.setPaymentMethod(updated);
      // Only the first repair is sent without another press.
      resend.current ??= setTimeout(() => sendAsSeen(updated), PAGE_CHANGE);
    }
    latest.current.goToPage('UpdateCard', { card, errorType, hideCardNumber: true, onUpdate });
  }

  return sendOrder;
}
