import { ScrollView, StyleSheet, View } from 'react-native';
import { money } from '@/core/money';
import { NavigationRef } from '@/core/navigation';
import type { RecordId, Transaction } from '@/store/records/transaction';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { Concealable } from '@/ui/Concealable';
import { ChevronRightIcon } from '@/ui/icons';
import { ThinLineSeperator } from '@/ui/layout/separators';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { PaySuccessVariantSlot } from '../successVariants/PaySuccessVariantSlot';
import {
  type DismissMethod,
  type PaySuccessVariantProps,
  SIDE_MARGIN,
} from '../successVariants/variantProps';
import { ActionList, ActionListItem } from './ActionList';
import { ConfettiBurst } from './ConfettiBurst';
import { ConfirmationCard } from './ConfirmationCard';
import { ControlSummary } from './ControlSummary';
import { paymentsLine, usePaySuccessData } from './paySuccessData';
import { ANIMATED_VARIANTS } from './paySuccessVariant';
import { useRatingPrompt, wentWell } from './ratingPrompt';
import { SuccessHero } from './SuccessHero';
import { successSubtitle } from './successSubtitle';
import { usePostPaymentCleanup } from './usePostPaymentCleanup';
import { useSuccessTimeline } from './useSuccessTimeline';
import { useSuccessVisit } from './useSuccessVisit';
import { useTicketPoller } from './useTicketPoller';

export type PaySuccessParams = {
  type: 'checkout' | 'order';
  checkoutType?: 'qr_pay';
  /** Whether the register has closed the bill. False brings the confirmation for the server. */
  posClosed?: boolean;
  /** Of an order's pickup time. */
  timezone?: string;
  /** The payment's record in the history. */
  response: Transaction;
  transactionId: RecordId;
  closedAt: Date | string;
  /** Dollars, like the credit back. */
  totalSavings: number;
  creditBackEarned?: number;
  /** Only false lets the app ask for a review. */
  issueEncountered?: boolean;
  hasPrepaidBonusIncluded?: boolean;
};

declare module '@/ui/modals' {
  interface ModalParams {
    PaySuccess: PaySuccessParams;
  }
}

/** The end of every payment that went through: what was paid, saved and earned. */
export function PaySuccessModal(props: ModalProps<'PaySuccess'>) {
  const { modalRef, onClose, closeModal, response, creditBackEarned } = props;
  const payment = usePaySuccessData(response);
  const { variant, dismissMethod, logPress, ...visit } = useSuccessVisit(props);
  const offersConfirmation = props.posClosed === false || payment.isPOSEnabled === false;
  const timeline = useSuccessTimeline({ variant, offersConfirmation, creditBackEarned });
  const runPostPaymentCleanup = usePostPaymentCleanup();
  const { postPaymentRating } = useRatingPrompt();
  const isOrder = props.type === 'order';
  const isAnimated = ANIMATED_VARIANTS.has(variant);

  function dismiss(method: DismissMethod) {
    dismissMethod.current = method;
    closeModal();
  }

  async function onCloseModal() {
    // The button can be pressed again while the sheet slides away.
    if (dismissMethod.current === 'done_button') return;
    logPress(isOrder ? 'click_order_status' : 'click_done_with_payment');
    dismiss('done_button');
    if (wentWell(props)) await postPaymentRating();
    runPostPaymentCleanup();
  }

  function viewBill() {
    logPress('click_view_bill');
    closeModal();
    NavigationRef.current?.navigate('HistoryDetail', { transaction: response });
  }

  const variantProps: PaySuccessVariantProps = {
    variant,
    response,
    closeModal,
    runPostPaymentCleanup,
    balance: visit.balance,
    newBalance: visit.newBalance,
    creditBackEarned: money(creditBackEarned),
    totalSavings: money(props.totalSavings),
    savingsLabel: paymentsLine(response),
    onShowPaymentConfirmation: offersConfirmation ? timeline.showConfirmation : undefined,
    onWillNavigate: dismiss,
    carouselAnalyticsRef: visit.carouselAnalyticsRef,
  };
  const locationZone = payment.location?.location.timezone;

  return (
    <>
      <Concealable hidden={timeline.isConfirmationVisible} style={StyleSheet.absoluteFill}>
        <Modal
          modalRef={modalRef}
          onOpen={timeline.onModalOpened}
          onClose={() => {
            visit.logDismissal();
            onClose();
          }}
        >
          <ModalHeader title="Success" closeModal={() => dismiss('close_button')} />
          <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
            <SuccessHero
              title={isOrder ? 'Order Received' : 'Payment Successful'}
              subtitle={successSubtitle({ ...props, ...payment, locationZone })}
              isAnimated={isAnimated}
              isRevealed={timeline.isRevealed}
            />
            {!isAnimated && <ControlSummary {...variantProps} />}
            {props.checkoutType === 'qr_pay' && <ViewBill onPress={viewBill} />}
            {timeline.isRevealed && <PaySuccessVariantSlot {...variantProps} />}
            {!isOrder && !props.posClosed && <RemainingBill response={response} />}
          </ScrollView>
          {(isOrder || !isAnimated) && (
            <KeyboardAvoidButton
              visible
              label={isOrder ? 'Track my order' : 'Done'}
              onPress={() => void onCloseModal()}
            />
          )}
          <ConfettiBurst visible={timeline.isConfettiVisible} />
        </Modal>
      </Concealable>
      {timeline.isConfirmationVisible && (
        <ConfirmationCard
          payment={payment}
          closedAt={new Date(props.closedAt)}
          onConfirm={() => {
            logPress('click_server_payment_verification');
            timeline.confirm();
          }}
        />
      )}
    </>
  );
}

function ViewBill({ onPress }: { onPress: () => void }) {
  const { fontColor } = useTheme();
  return (
    <ActionList style={styles.viewBill}>
      <ActionListItem
        title="View Bill"
        accessibilityLabel="View Bill"
        rightContent={<ChevronRightIcon fill={fontColor} />}
        onPress={onPress}
      />
    </ActionList>
  );
}

/** What others at the table still have to pay. */
function RemainingBill({ response: { locationId, ticket } }: { response: Transaction }) {
  const bill = useTicketPoller({
    locationId,
    ticketCode: ticket?.ticketCode,
    ticketId: ticket?.id,
  });
  const remaining = money(bill.data?.billRemaining);
  if (remaining.value === 0) return null;
  return (
    <View style={styles.remaining}>
      <ThinLineSeperator />
      <Heading center color="primaryActionColor">
        {`Remaining Bill Balance: ${remaining.format()}`}
      </Heading>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: SIDE_MARGIN, paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + 24 },
  viewBill: { marginTop: 16 },
  remaining: { marginTop: 8 },
});
