import { useSharedValue } from 'react-native-reanimated';
import { useTracking } from '@/core/events/tracking';
import type { Payable } from '@/payment/transaction/payable';
import type { PaymentMethod } from '@/store/records/user';
import { BreakdownSheet } from './BreakdownSheet';
import { PayBillButton } from './PayBillButton';
import { CreditBackHeadline, PaymentBreakdown } from './PaymentBreakdown';

type CheckoutPaymentFooterProps = {
  transaction: Payable;
  showCreditBackAmount: boolean;
  showPaymentButton: boolean;
  /** The amounts are being worked out anew: the button takes no press. */
  loading?: boolean;
  attemptPayment: (method: PaymentMethod | undefined) => unknown;
};

/** The pay button, and on top of it what the payment earns. */
export function CheckoutPaymentFooter(props: CheckoutPaymentFooterProps) {
  const { transaction, showCreditBackAmount, showPaymentButton, attemptPayment } = props;
  const { log } = useTracking();
  const height = useSharedValue(0);
  const offset = useSharedValue(0);

  function pay() {
    log('click_complete_payment_button');
    attemptPayment(transaction.paymentMethod);
  }

  return (
    <>
      {showCreditBackAmount && transaction.creditBackSupported && (
        <BreakdownSheet
          button={{ height, offset, isShown: showPaymentButton }}
          headline={<CreditBackHeadline transaction={transaction} />}
        >
          <PaymentBreakdown transaction={transaction} />
        </BreakdownSheet>
      )}
      <PayBillButton
        transaction={transaction}
        visible={showPaymentButton}
        loading={props.loading}
        animatedButtonHeight={height}
        animatedButtonOffset={offset}
        onPress={pay}
      />
    </>
  );
}
