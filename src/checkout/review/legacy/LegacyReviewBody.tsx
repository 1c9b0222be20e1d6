import type { Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CardSelector } from '@/funds/cards/CardSelector';
import { useCardListInView } from '@/funds/cards/useCardListInView';
import { CreditBackPreviewFooter, FOOTER_ROOM } from '@/payment/savings/CreditBackPreviewFooter';
import type { Payable } from '@/payment/transaction/payable';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { spacing } from '@/ui/theme';
import { LegacyReviewForm } from './LegacyReviewForm';

type LegacyReviewBodyProps = {
  transaction: Payable;
  goToOffers: () => void;
  /** `focus` opens the list of cards. */
  cardSelectorRef: Ref<FieldHandle>;
};

/** All of a legacy review page but its button: the savings, the card, and what that earns. */
export function LegacyReviewBody(props: LegacyReviewBodyProps) {
  const { transaction, goToOffers, cardSelectorRef } = props;
  const { scrollProps, onOverlayChange } = useCardListInView();
  return (
    <>
      <ScrollView {...scrollProps} contentContainerStyle={styles.page}>
        <LegacyReviewForm transaction={transaction} goToOffers={goToOffers} />
        {transaction.totalCardCharges.value > 0 && (
          <CardSelector
            ref={cardSelectorRef}
            value={transaction.paymentMethod}
            onChange={transaction.setPaymentMethod}
            onOverlayChange={onOverlayChange}
            style={styles.card}
          />
        )}
      </ScrollView>
      {transaction.passSupported && <CreditBackPreviewFooter transaction={transaction} />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: FOOTER_ROOM },
  card: { marginHorizontal: spacing.screenPadding, marginBottom: spacing.small },
});
