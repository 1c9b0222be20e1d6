import { queryClient } from '@/core/queryCache';
import type { Gift } from '@/funds/cash/gift';
import { type BoughtPlan, readPlan } from '@/funds/purchase/planChanges';
import { refreshWallet } from '@/funds/purchase/purchaseByCard';
import type { Attempt, MoneyKind } from '@/funds/runner/attempts';
import { readHistory } from '@/funds/runner/historySearch';
import { type Modals, type Teller, tellAsAlert, teller, tellUntold } from '@/funds/runner/untold';
import { giftOfEntry } from '@/gifting/groupGifts';
import { navigateToHome } from '@/navigation/links/appRoutes';
import { readOrders } from '@/ordering/order/placeOrder';
import { ORDER_LIST_QUERY_KEY } from '@/payment/history/activeOrdersQuery';
import { createdTabTracker } from '@/payment/openTab/createdTabTracking';
import { formatTabCode, PAYMENT_CODE_ALERT } from '@/payment/openTab/openTabService';
import { type OpenedTab, readTabs } from '@/payment/openTab/page/openTabOnce';
import { askForCode } from '@/payment/scanToPay/shownCodes';
import { checkoutSession } from '@/payment/transaction/checkoutSession';
import { billQuestions } from '@/payment/transaction/payBill';
import type { PaymentResponse } from '@/payment/transaction/paymentResponse';
import { paySuccessParams } from '@/payment/transaction/paySuccessParams';
import { showWait } from '@/payment/transaction/restore/restoreCheckout';
import type { Transaction } from '@/store/records/transaction';

/**
 * Tells the member of all that was booked when the app was closed, or had no connection, and couldn't say
 * so. To be called when the app starts, and when the member comes back to it.
 */
export const tellUntoldSuccesses = (modals: Modals) => tellUntold(tellerOf, modals);

const tellerOf = ({ trace }: Attempt) => trace && tellers[trace.kind];

const NOT_TOLD = 'We couldn’t tell you at the time.';

const tellOfPurchase = ({ forceOpenModal }: Modals, consequence: string) => {
  // The wallet was read at the start, perhaps before the money moved.
  refreshWallet();
  return forceOpenModal('Alert', {
    title: 'Your last purchase went through',
    body: `${NOT_TOLD} ${consequence}`,
    status: 'success',
  });
};

const askForBill = teller<PaymentResponse>({
  ...billQuestions,
  recordId: ({ transactionId }) => transactionId,
  tell(response, { forceOpenModal }) {
    refreshWallet();
    return forceOpenModal('PaySuccess', paySuccessParams(response));
  },
  tellRefusal(refusal, modals) {
    const { error, attempt, settle } = refusal;
    const { key } = attempt;
    if (!key || checkoutSession.hasExpired(key)) return tellAsAlert(refusal, modals);
    // Its session stays until it has shown the error, also after a restart.
    const checkout = modals.forceOpenModal('Pay', {
      idempotencyKey: key,
      asyncRedemptionError: [
        { headline: error.title, message: error.message, error_type: error.type },
      ],
    });
    if (checkout) settle();
    return undefined;
  },
});

const bill: Teller = async (attempt, modals) => {
  const answer = await askForBill(attempt, modals);
  showWait(attempt, answer !== 'unknown', modals);
  return answer;
};

const order = teller<Transaction>({
  read: readOrders,
  tell(transaction, { forceOpenModal }) {
    refreshWallet();
    const track = () => navigateToHome('PendingOrder', { transaction });
    return forceOpenModal('Alert', {
      title: 'Your last order went through',
      body: NOT_TOLD,
      status: 'success',
      actions: [
        { text: 'Track my order', style: 'normal', onPress: (alert) => alert.closeModal(track) },
        { text: 'Done', style: 'cancel' },
      ],
    });
  },
});

const topUp = teller<true>({
  read: readHistory(() => true),
  tell: (_, modals) => tellOfPurchase(modals, 'The amount is in your balance.'),
});

const plan = teller<BoughtPlan>({
  read: readPlan,
  tell: ({ level }, modals) => tellOfPurchase(modals, `Your plan is ${level.name}.`),
});

const gift = teller<Gift>({
  read: readHistory(giftOfEntry),
  // Its code is still to be sent.
  tell(made, { forceOpenModal }) {
    refreshWallet();
    return forceOpenModal('GiftCreated', { gift: made });
  },
});

const tab = teller<OpenedTab>({
  read: readTabs,
  tell(opened, { forceOpenModal }) {
    createdTabTracker.add(opened.id, opened);
    queryClient.invalidateQueries({ queryKey: [ORDER_LIST_QUERY_KEY] });
    return forceOpenModal('Alert', {
      id: PAYMENT_CODE_ALERT,
      title: 'Share this payment code with staff to open a tab',
      body: formatTabCode(opened.code),
    });
  },
});

const tellers: Record<MoneyKind, Teller> = {
  bill,
  order,
  'top-up': topUp,
  plan,
  gift,
  tab,
  scan: askForCode,
};
