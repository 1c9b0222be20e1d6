import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { CardSelector } from '@/funds/cards/CardSelector';
import { CreditBackPreviewFooter, FOOTER_ROOM } from '@/payment/savings/CreditBackPreviewFooter';
import type { PayPageProps } from '@/payment/transaction/payPages';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { spacing } from '@/ui/theme';
import { LEGACY_GRATUITY_PAGE_REF } from '../tip/gratuityPageRef';
import { PayBillButton } from './footer/PayBillButton';
import { LegacyReviewForm } from './legacy/LegacyReviewForm';
import { useIsPastDoubleTap } from './useIsPastDoubleTap';
import { usePayAttempt } from './usePayAttempt';

/** The last page for every member who hasn't the new flow. */
export function LegacyReviewTransaction(page: PayPageProps) {
  const { transaction, goToPage } = page;
  const { paymentMethod, appliedOffer } = transaction;
  const { log } = useTracking();
  const scroll = useRef<ScrollView>(null);
  const cardSelector = useRef<FieldHandle>(null);
  const { attemptPayment } = usePayAttempt(page, {
    openCardList: () => cardSelector.current?.focus(),
    scrollToOffers: () => LEGACY_GRATUITY_PAGE_REF.current?.scrollToOffers(),
  });
  const isPastDoubleTap = useIsPastDoubleTap(page.isActive);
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
      <ScrollView ref={scroll} contentContainerStyle={styles.page}>
        <LegacyReviewForm transaction={transaction} goToOffers={goToOffers} />
        {needsCard && (
          <CardSelector
            ref={cardSelector}
            value={paymentMethod}
            onChange={transaction.setPaymentMethod}
            onOverlayChange={(isOpen) => {
              if (isOpen) requestAnimationFrame(() => scroll.current?.scrollToEnd());
            }}
            style={styles.card}
          />
        )}
      </ScrollView>
      {transaction.passSupported && <CreditBackPreviewFooter transaction={transaction} />}
      <PayBillButton
        transaction={transaction}
        visible={isPastDoubleTap && (!needsCard || paymentMethod !== undefined)}
        onPress={pay}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: FOOTER_ROOM },
  card: { marginHorizontal: spacing.screenPadding, marginBottom: spacing.small },
});
