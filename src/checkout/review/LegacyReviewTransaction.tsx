import { useRef } from 'react';
import { useTracking } from '@/core/events/tracking';
import type { PayPageProps } from '@/payment/transaction/payPages';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { LEGACY_GRATUITY_PAGE_REF } from '../tip/gratuityPageRef';
import { PayBillButton } from './footer/PayBillButton';
import { LegacyReviewBody } from './legacy/LegacyReviewBody';
import { usePayAttempt } from './usePayAttempt';

/** The last page for every member who hasn't the new flow. */
export function LegacyReviewTransaction(page: PayPageProps) {
  const { transaction, goToPage } = page;
  const { paymentMethod, appliedOffer } = transaction;
  const { log } = useTracking();
  const cardSelector = useRef<FieldHandle>(null);
  const { attemptPayment } = usePayAttempt(page, {
    openCardList: () => cardSelector.current?.focus(),
    scrollToOffers: () => LEGACY_GRATUITY_PAGE_REF.current?.scrollToOffers(),
  });
  const needsCard = transaction.totalCardCharges.value > 0;

  function goToOffers() {
    log('click_edit_savings', { offer_code: appliedOffer?.code });
    goToPage('EditPayments');
  }

  function pay() {
    log('click_complete_payment_button');
    return attemptPayment(paymentMethod);
  }

  return (
    <>
      <LegacyReviewBody
        transaction={transaction}
        goToOffers={goToOffers}
        cardSelectorRef={cardSelector}
      />
      <PayBillButton
        transaction={transaction}
        visible={!needsCard || paymentMethod !== undefined}
        onPress={pay}
      />
    </>
  );
}
