import { type ReactNode, type Ref, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { businessBenefit } from '@/checkout/businessBenefit';
import { CheckoutHeader } from '@/checkout/tip/header/CheckoutHeader';
import { CardSelector } from '@/funds/cards/CardSelector';
import { useCardListInView } from '@/funds/cards/useCardListInView';
import { usePaymentMethods } from '@/funds/cards/usePaymentMethods';
import { FOOTER_ROOM } from '@/payment/savings/CreditBackPreviewFooter';
import type { Payable } from '@/payment/transaction/payable';
import { useFeature } from '@/store/features';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { BriefCaseIcon } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { reviewSteps } from './reviewChoice';
import {
  BalanceQuestion,
  CheckoutRewardAndBalanceSelector,
  CheckoutRewardSelector,
} from './rewardLists';
import { useReviewChoice } from './useReviewChoice';

type ReviewFormProps = {
  transaction: Payable;
  setShowPaymentButton?: (isShown: boolean) => void;
  setShowCreditBackAmount?: (isShown: boolean) => void;
  /** `focus` opens the list of cards. */
  cardSelectorRef?: Ref<FieldHandle>;
};

const fadeIn = FadeIn.duration(500);

/** Asks which saving to use on this bill, then which card pays the rest. */
export function ReviewForm(props: ReviewFormProps) {
  const { transaction, setShowPaymentButton, setShowCreditBackAmount, cardSelectorRef } = props;
  const balanceAsReward = useFeature().balanceAsReward.active;
  const hasCards = usePaymentMethods().availableCards.length > 0;
  const { scrollProps, onOverlayChange } = useCardListInView();
  const { choice, choose } = useReviewChoice(transaction);
  const choosing = { transaction, choice, onChange: choose };

  const steps = reviewSteps(choice, transaction, { balanceAsReward, hasCards });
  const { readyForPaymentButton, shouldShowCreditBackAmount } = steps;
  useEffect(() => {
    setShowPaymentButton?.(readyForPaymentButton);
    setShowCreditBackAmount?.(shouldShowCreditBackAmount);
  }, [
    readyForPaymentButton,
    shouldShowCreditBackAmount,
    setShowPaymentButton,
    setShowCreditBackAmount,
  ]);

  return (
    <View style={styles.form}>
      <CheckoutHeader transaction={transaction} />
      <ScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <Animated.View entering={fadeIn} style={styles.section}>
          <RewardTitle
            transaction={transaction}
            balanceAsReward={balanceAsReward}
            hasRewardToChoose={steps.hasRewardToChoose}
          />
          {balanceAsReward ? (
            <CheckoutRewardAndBalanceSelector {...choosing} />
          ) : (
            transaction.offers.length > 0 && <CheckoutRewardSelector {...choosing} />
          )}
        </Animated.View>
        {(steps.showBalanceSection || steps.showPaymentSection) && (
          <Animated.View entering={fadeIn} style={styles.section}>
            <RewardTitleSection>
              <Heading accessibilityRole="header">Payment</Heading>
            </RewardTitleSection>
            {steps.showBalanceSection && <BalanceQuestion {...choosing} />}
            {steps.showPaymentSection && (
              <CardSelector
                ref={cardSelectorRef}
                label={transaction.paymentMethod ? '' : 'Payment Method'}
                value={transaction.paymentMethod}
                onChange={transaction.setPaymentMethod}
                onOverlayChange={onOverlayChange}
              />
            )}
          </Animated.View>
        )}
      </ScrollView>
    </View>
  );
}

const RewardTitleSection = ({ children }: { children: ReactNode }) => (
  <View style={styles.titleRow}>{children}</View>
);

type RewardTitleProps = {
  transaction: Payable;
  balanceAsReward: boolean;
  hasRewardToChoose: boolean;
};

function RewardTitle(props: RewardTitleProps) {
  const { fontColor } = useTheme();
  const [title, subtitle] = titlesOf(props);
  return (
    <View style={styles.titles}>
      <RewardTitleSection>
        {props.transaction.isExpensing && <BriefCaseIcon width={15} height={14} fill={fontColor} />}
        <Heading accessibilityRole="header">{title}</Heading>
      </RewardTitleSection>
      <InfoText opacity={0.5} style={styles.subtitle}>
        {subtitle}
      </InfoText>
    </View>
  );
}

function titlesOf({ transaction, balanceAsReward, hasRewardToChoose }: RewardTitleProps) {
  if (transaction.isExpensing) return ['Business', businessBenefit(transaction)];
  const [title, rule] = balanceAsReward
    ? ['Rewards & Balances', 'Choose one per visit']
    : ['Rewards', 'Max one reward per visit'];
  return [title, hasRewardToChoose ? rule : 'No rewards eligible'];
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  // The footer and its sheet never cover the last control.
  content: { gap: 28, padding: spacing.screenPadding, paddingTop: 20, paddingBottom: FOOTER_ROOM },
  section: { gap: spacing.small },
  titles: { gap: 4 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  subtitle: { lineHeight: 18 },
});
