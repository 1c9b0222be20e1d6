import { StackActions, useNavigation } from '@react-navigation/native';
import { type RefObject, useRef } from 'react';
import { PayBillButton } from '@/checkout/review/footer/PayBillButton';
import { LegacyReviewBody } from '@/checkout/review/legacy/LegacyReviewBody';
import { ReviewAndPay } from '@/checkout/review/ReviewAndPay';
import type { SavoraError } from '@/core/api/errors';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { soldOutParts } from '@/ordering/model/stock';
import type { OrderPageProps } from '@/ordering/order/orderPages';
import { useArrival } from '@/ordering/order/useArrival';
import { useFeature } from '@/store/features';
import { ask } from '@/ui/alert/ask';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { tellUnserved } from '../tellUnserved';
import { soldOutLines } from './soldOutLines';
import { UnavailableItems } from './UnavailableItems';
import { useSendOrder } from './useSendOrder';

type CheckoutPage = OrderPageProps<'Checkout'>;

/** The order's last page: the savings, the card, and the button that pays. */
export function OnlineOrderCheckout(page: CheckoutPage) {
  const { order } = page;
  const navigation = useNavigation();
  const { newCheckoutFlow } = useFeature();
  const cardSelector = useRef<FieldHandle>(null);
  useRewards();
  useArrival(page.isActive, () => {
    page.setTitle('Payment');
    page.setSheetMode('NON_DISMISSIBLE');
    order.createDraftTicket();
  });

  const sendOrder = useSendOrder(page, {
    openCardList: () => cardSelector.current?.focus(),
    async onUnserved() {
      await tellUnserved();
      page.goBackTo('Review');
    },
    // Another screen may lie over this one by then.
    onPaid: (transaction) =>
      navigation.dispatch({
        ...StackActions.replace('PendingOrder', { transaction }),
        target: navigation.getState()?.key,
      }),
    async onSoldOut(error, itemIds) {
      const lines = soldOutLines(itemIds, order.items);
      const names = order.items.flatMap((line) =>
        soldOutParts(line, (itemId) => itemIds.includes(itemId)),
      );
      if (!(await askToChange(error, names, lines.length > 0))) return;
      order.removeItems(lines.map(({ id }) => id));
      order.setTipAmount(undefined);
      page.goBackTo(lines.length === order.items.length ? 'OrderMenu' : 'Review');
    },
  });

  const Form = newCheckoutFlow.active ? PaymentForm : LegacyPaymentForm;
  return <Form page={page} cardSelector={cardSelector} pay={() => sendOrder()} />;
}

const askToChange = ({ title, message }: SavoraError, names: string[], hasLines: boolean) =>
  ask({
    title,
    status: 'error',
    body: <UnavailableItems message={message} names={names} />,
    actions: [
      hasLines
        ? { text: 'Remove sold out items', style: 'destructive', answer: true }
        : { text: 'Change your order', style: 'normal', answer: true },
    ],
  });

type FormProps = {
  page: CheckoutPage;
  cardSelector: RefObject<FieldHandle | null>;
  pay: () => Promise<unknown>;
};

const PaymentForm = ({ page: { order }, cardSelector, pay }: FormProps) => (
  <ReviewAndPay
    transaction={order}
    isPayable={order.ticket !== undefined}
    loading={order.loading}
    cardSelectorRef={cardSelector}
    attemptPayment={pay}
  />
);

const LegacyPaymentForm = ({ page: { order, goToPage }, cardSelector, pay }: FormProps) => (
  <>
    <LegacyReviewBody
      transaction={order}
      goToOffers={() => goToPage('EditPayments')}
      cardSelectorRef={cardSelector}
    />
    <PayBillButton
      transaction={order}
      visible={order.ticket !== undefined}
      loading={order.loading}
      onPress={pay}
    />
  </>
);
