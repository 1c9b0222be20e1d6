import { type ComponentProps, type Ref, useState } from 'react';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { CheckoutPaymentFooter } from './footer/CheckoutPaymentFooter';
import { ReviewForm } from './form/ReviewForm';

type ReviewAndPayProps = Pick<
  ComponentProps<typeof CheckoutPaymentFooter>,
  'transaction' | 'loading' | 'attemptPayment'
> & {
  /** Without what is to be paid there is no button. */
  isPayable?: boolean;
  /** `focus` opens the list of cards. */
  cardSelectorRef: Ref<FieldHandle>;
};

/** The savings, the card, and the button that pays: the last page of a bill and of an order. */
export function ReviewAndPay(props: ReviewAndPayProps) {
  const { isPayable = true, cardSelectorRef, ...footer } = props;
  const [showPaymentButton, setShowPaymentButton] = useState(false);
  const [showCreditBackAmount, setShowCreditBackAmount] = useState(false);
  return (
    <>
      <ReviewForm
        transaction={footer.transaction}
        cardSelectorRef={cardSelectorRef}
        setShowPaymentButton={setShowPaymentButton}
        setShowCreditBackAmount={setShowCreditBackAmount}
      />
      <CheckoutPaymentFooter
        {...footer}
        showPaymentButton={isPayable && showPaymentButton}
        showCreditBackAmount={showCreditBackAmount}
      />
    </>
  );
}
