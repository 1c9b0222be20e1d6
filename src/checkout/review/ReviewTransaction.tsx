import { useEffect, useRef, useState } from 'react';
import { checkoutSession } from '@/payment/transaction/checkoutSession';
import type { PayPageProps } from '@/payment/transaction/payPages';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { GRATUITY_PAGE_REF } from '../tip/gratuityPageRef';
import { CheckoutPaymentFooter } from './footer/CheckoutPaymentFooter';
import { ReviewForm } from './form/ReviewForm';
import { useIsPastDoubleTap } from './useIsPastDoubleTap';
import { usePayAttempt } from './usePayAttempt';

/** The last page of the new flow. */
export function ReviewTransaction(page: PayPageProps) {
  const { transaction, asyncRedemptionError } = page;
  const [showPaymentButton, setShowPaymentButton] = useState(false);
  const [showCreditBackAmount, setShowCreditBackAmount] = useState(false);
  const isPastDoubleTap = useIsPastDoubleTap(page.isActive);
  const cardSelector = useRef<FieldHandle>(null);
  const { attemptPayment, reportFailure } = usePayAttempt(page, {
    keepsWalletCard: true,
    prefetchesCreditBack: true,
    openCardList: () => cardSelector.current?.focus(),
    scrollToOffers: () => GRATUITY_PAGE_REF.current?.scrollToOffers(),
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: it is told once.
  useEffect(() => {
    if (!asyncRedemptionError) return;
    reportFailure(asyncRedemptionError);
    checkoutSession.clearAll();
  }, []);

  return (
    <>
      <ReviewForm
        transaction={transaction}
        cardSelectorRef={cardSelector}
        setShowPaymentButton={setShowPaymentButton}
        setShowCreditBackAmount={setShowCreditBackAmount}
      />
      <CheckoutPaymentFooter
        transaction={transaction}
        showPaymentButton={isPastDoubleTap && showPaymentButton}
        showCreditBackAmount={showCreditBackAmount}
        attemptPayment={attemptPayment}
      />
    </>
  );
}
