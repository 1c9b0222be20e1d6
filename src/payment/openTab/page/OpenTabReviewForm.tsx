import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import type { Location } from '@/domain/entities';
import { getAvailableOffers } from '@/domain/storeHooks';
import { offerIsValid } from '@/domain/wallet/offers';
import { CardSelector } from '@/funds/cards/CardSelector';
import { getPaymentMethod, isSheetClosed } from '@/funds/nativePay/nativePay';
import { useRewards } from '@/funds/offers/rewardsQuery';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import type { PaymentMethod } from '@/store/records/user';
import { useAlert } from '@/ui/alert/useAlert';
import { BillSeperator } from '@/ui/layout/separators';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, type TextProps } from '@/ui/typography';
import { HOLD_NOTICE, type PaymentMode } from '../openTabService';
import { PaymentModeTiles, paymentModesHint } from '../PaymentModeTiles';
import { ReservationBrandTile } from './ReservationBrandTile';
import { hasRewardsForTab, tabCardOf } from './tabChoices';

type OpenTabReviewFormProps = {
  transaction: CheckoutTransaction;
  location: Location;
  /** Only the card is asked for. */
  isUpdateMode: boolean;
  onModeChange: (mode: PaymentMode) => void;
};

/** What pays a tab first, and the card behind it. */
export function OpenTabReviewForm(props: OpenTabReviewFormProps) {
  const { location, isUpdateMode } = props;
  return (
    <>
      <BillSeperator />
      <ReservationBrandTile location={location} containerStyle={styles.brand} />
      <BillSeperator />
      <ScrollView contentContainerStyle={styles.sections}>
        {!isUpdateMode && <RewardsSection {...props} />}
        <CardSection {...props} />
        <Hint>
          {isUpdateMode
            ? 'Update your payment method and ask your server to retry the payment.'
            : HOLD_NOTICE}
        </Hint>
      </ScrollView>
    </>
  );
}

export const RewardTitleSection = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.titleRow, style]} />
);

function RewardsSection({ transaction, location, onModeChange }: OpenTabReviewFormProps) {
  const [mode, setMode] = useState<PaymentMode>();
  const offers = getAvailableOffers(false, true, false, true).filter(
    (offer) => offerIsValid(offer).isValid,
  );
  const means = {
    // The accounts at other restaurants don't pay here.
    balance: transaction.balanceAmountAvailable,
    cashBack: useRewards().creditBackBalance,
    hasRewards: hasRewardsForTab(offers, location.id, location.getGroup()?.passSupported),
  };
  return (
    <View style={styles.section}>
      <View style={styles.titles}>
        <RewardTitleSection>
          <Heading>Rewards & Balances</Heading>
        </RewardTitleSection>
        <Hint>{paymentModesHint(means)}</Hint>
      </View>
      <PaymentModeTiles
        means={means}
        value={mode}
        onChange={(chosen) => {
          setMode(chosen);
          onModeChange(chosen);
        }}
      />
    </View>
  );
}

function CardSection({ transaction, isUpdateMode }: OpenTabReviewFormProps) {
  const { setPaymentMethod } = transaction;
  const { yellow } = useTheme();
  const { alert } = useAlert();
  const card = tabCardOf(transaction);
  const asksForNewCard = isUpdateMode && !card;

  // The default card may be the very one that was declined.
  useLayoutEffect(() => {
    if (isUpdateMode) setPaymentMethod();
  }, [isUpdateMode, setPaymentMethod]);

  async function choose(method?: PaymentMethod) {
    if (method?.type !== 'Native') return setPaymentMethod(method);
    try {
      const pending = { amount: '0.00', label: 'Amount Pending', isPending: true };
      setPaymentMethod(await getPaymentMethod([pending]));
    } catch (failure) {
      if (!isSheetClosed(failure))
        alert('Error', 'Failed to get payment method', { status: 'error' });
    }
  }

  return (
    <View style={styles.section}>
      <View style={styles.titles}>
        <Heading>Payment Method</Heading>
        <Hint>
          {card
            ? 'Used for gratuity, tip & any bill amount still due'
            : 'Add a payment method below to open a tab.'}
        </Hint>
      </View>
      <CardSelector
        label=""
        accessibilityLabel="Payment Method"
        allowEmptyValue
        emptyLabel="Select a payment method"
        value={card}
        onChange={choose}
        innerStyle={asksForNewCard && { borderColor: yellow, borderWidth: 2 }}
      />
      {asksForNewCard && <InfoText color="yellow">Select a new payment method</InfoText>}
    </View>
  );
}

const Hint = (text: TextProps) => (
  <InfoText color="secondaryTextColor" {...text} style={styles.hint} />
);

const styles = StyleSheet.create({
  brand: { padding: spacing.screenPadding },
  sections: { gap: 24, padding: spacing.screenPadding, paddingBottom: 360 },
  section: { gap: spacing.small },
  titles: { gap: spacing.tiny },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  hint: { lineHeight: 18 },
});
