import { useEffect, useRef } from 'react';
import { checkoutSession } from '@/payment/transaction/checkoutSession';
import type { PayPageProps } from '@/payment/transaction/payPages';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { GRATUITY_PAGE_REF } from '../tip/gratuityPageRef';
import { ReviewAndPay } from './ReviewAndPay';
import { usePayAttempt } from './usePayAttempt';

/** The last page of the new flow. */
export function ReviewTransaction(page: PayPageProps) {
  const { transaction, asyncRedemptionError } = page;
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
    <ReviewAndPay
      transaction={transaction}
      cardSelectorRef={cardSelector}
      attemptPayment={attemptPayment}
    />
  );
}
