import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { Payable } from '@/payment/transaction/payable';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import { useAlert } from '@/ui/alert/useAlert';
import { IconButton } from '@/ui/buttons/IconButton';
import { QuestionMarkIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText, Label, SubText } from '@/ui/typography';
import { ExpensingExplanation } from './ExpensingExplanation';

type PaymentOptionsProps = { transaction: Payable; areSavingsApplied: boolean };

/** All savings, or the whole bill on the card, where it earns credit back. */
export function PaymentOptions({ transaction, areSavingsApplied }: PaymentOptionsProps) {
  const { appliedOffer, validOffers, currentCreditBackPercentLabel: rate } = transaction;
  const { custom } = useAlert();
  const { log } = useTracking();

  const explain = () =>
    custom(<ExpensingExplanation rate={rate} />, {
      title: 'Use my balance',
      actions: [{ text: 'Got it!', style: 'normal', color: 'green' }],
    });

  function onToggleExpensing(isExpensing: boolean) {
    log('select_payment_option', { offer_code: appliedOffer?.code });
    fadeNextLayout(300);
    transaction.setIsExpensing(isExpensing);
    transaction.setIgnoreSavings(isExpensing);
    transaction.setIgnoreBalance(isExpensing);
    const [firstValid] = validOffers;
    if (!isExpensing && !appliedOffer && firstValid) transaction.setOffer(firstValid);
  }

  return (
    <View style={styles.options}>
      <View style={styles.heading}>
        <Label accessibilityRole="header" style={styles.bold}>
          Payment Options
        </Label>
        <IconButton
          accessibilityLabel="About payment options"
          size={16}
          hitSlop={{ right: 100, left: 50, top: 50 }}
          onPress={explain}
        >
          <QuestionMarkIcon width={16} height={16} />
        </IconButton>
      </View>
      <View role="radiogroup" aria-label="Payment Options" style={styles.toggles}>
        <ExpenseToggle
          title="Apply All Savings"
          description="Use Balance & Offers"
          active={areSavingsApplied}
          onPress={() => onToggleExpensing(false)}
        />
        <ExpenseToggle
          title={rate > 0 ? `Maximize ${rate}% Back` : 'Expense to Card'}
          description="Charge full amount to card"
          active={!areSavingsApplied}
          onPress={() => onToggleExpensing(true)}
        />
      </View>
    </View>
  );
}

type ExpenseToggleProps = {
  active: boolean;
  title: string;
  description: string;
  onPress: () => void;
};

function ExpenseToggle({ active, title, description, onPress }: ExpenseToggleProps) {
  const theme = useTheme();
  const face = {
    backgroundColor: active ? theme.borderBlue : theme.tileAction,
    borderColor: theme.borderColor,
    borderWidth: theme.type === 'light' ? 1 : 0,
  };
  const color = active ? 'white' : 'fontColor';
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      onPress={onPress}
      style={[styles.toggle, face]}
    >
      <InfoText center color={color} style={styles.bold}>
        {title}
      </InfoText>
      <SubText center color={color} opacity={active ? 1 : 0.6} mt={5}>
        {description}
      </SubText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  options: { gap: spacing.small },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bold: { fontFamily: fonts.bold },
  toggles: { flexDirection: 'row', justifyContent: 'space-between' },
  toggle: {
    width: '49%',
    justifyContent: 'center',
    paddingVertical: 14,
    paddingHorizontal: 6,
    borderRadius: 12,
  },
});
