import { useEffect, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { sellsCredit } from '@/domain/catalog/sellsCredit';
import type { BrandGroup } from '@/domain/entities';
import type { UpdateCardParams } from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import { CardSelector } from '@/funds/cards/CardSelector';
import { PurchaseTerms } from '@/funds/cash/topUp/PurchaseTerms';
import { JustCoverButton } from '@/funds/cash/topUp/TopUpButton';
import { TopUpButtons } from '@/funds/cash/topUp/TopUpButtons';
import { useCash } from '@/funds/cash/useCash';
import { useCredit } from '@/funds/cash/useCredit';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import type { CreditOption } from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';
import { useAlert } from '@/ui/alert/useAlert';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { Seperator, SeperatorArea, SeperatorLabel } from '@/ui/layout/separators';
import { spacing, useTheme } from '@/ui/theme';
import { Bold, Label } from '@/ui/typography';

type TopUpCreditViewProps = {
  isActive: boolean;
  loading?: boolean;
  group?: Pick<BrandGroup, 'id' | 'groupSlug' | 'passSupported' | 'isSelling' | 'creditOptions'>;
  billTotal: Money;
  /** What the balance lacks. */
  billDifference: Money;
  /** The checkout's card, and how to change it: one card pays both the credit and the bill. */
  paymentMethod?: PaymentMethod;
  updatePaymentMethod: (card: PaymentMethod) => void;
  goBack: () => void;
  goToPage: (page: 'UpdateCard', params: UpdateCardParams) => void;
  /** The card is to pay what the balance can't. */
  onOverspend: () => void;
  /** Credit has been bought. */
  onTopup: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The balance is short of a bill or an order: the card covers the rest, or buys more credit. */
export function TopUpCreditView(props: TopUpCreditViewProps) {
  const { isActive, loading, group, updatePaymentMethod, goBack, goToPage, style } = props;
  const { modalAccent } = useTheme();
  const { alert, withError } = useAlert();
  // A purchase changes the balance while the page is still to be seen.
  const [{ billTotal, billDifference }] = useState(props);
  const [coversOnly, setCoversOnly] = useState(false);
  const cash = useCash();
  const groupCredit = useCredit({ group });
  const credit = group?.passSupported ? cash : groupCredit;
  const onSale = credit === cash || (group && sellsCredit(group)) ? credit.options : [];
  const options = onSale.filter(({ creditAmount }) => creditAmount > billDifference.value);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the card to start with.
  useEffect(() => credit.setPaymentMethod(props.paymentMethod), []);

  /** No option is the choice to cover the bill alone. */
  function choose(option?: CreditOption) {
    if (credit.isLocked) return;
    credit.setOption(option);
    setCoversOnly(!option);
  }

  function askForZip(card: PaymentMethod, errorType?: string) {
    // A zip code that the bank has refused is told like any other failure.
    if (errorType) return;
    goToPage('UpdateCard', {
      card,
      hideCardNumber: true,
      onUpdate(updated) {
        goBack();
        credit.setPaymentMethod(updated);
      },
    });
  }

  async function purchase() {
    const steps = { onCardNeedsUpdating: askForZip };
    try {
      const bought = await credit.purchaseCreditOption(credit.paymentMethod, steps);
      if (bought) await afterSuccess(props.onTopup, bought.told);
    } catch (failure) {
      if (failure) withError(failure);
      else
        alert(
          'An error occurred',
          'Sorry, we could not make this purchase right now. Please try again.',
          { status: 'error' },
        );
    }
  }

  return (
    <View style={[styles.page, style]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Label style={styles.intro}>
          Looks like your bill (<Bold>{formatCurrency(billTotal)}</Bold>) is higher than your
          remaining credit. You’ll need to add an additional{' '}
          <Bold>{formatCurrency(billDifference)}</Bold> to your account:
        </Label>
        <JustCoverButton
          coverAmount={formatCurrency(billDifference)}
          active={coversOnly}
          onPress={() => choose()}
        />
        {options.length > 0 && (
          <>
            <SeperatorArea>
              <Seperator />
              <SeperatorLabel>OR ADD MORE FUNDS</SeperatorLabel>
              <Seperator />
            </SeperatorArea>
            <TopUpButtons
              options={options}
              value={credit.option}
              color={modalAccent}
              onChange={(option) => option && choose(option)}
            />
          </>
        )}
        {credit.option && (
          <>
            <CardSelector
              value={credit.paymentMethod}
              onChange={(card) => {
                credit.setPaymentMethod(card);
                if (card) updatePaymentMethod(card);
              }}
              disabled={credit.isLocked}
              style={styles.card}
            />
            <PurchaseTerms />
          </>
        )}
      </ScrollView>
      <KeyboardAvoidButton
        visible={isActive && (coversOnly || credit.option !== undefined)}
        label={credit.option ? 'Purchase' : 'Review Transaction'}
        color={credit.option ? 'green' : 'yellow'}
        loading={loading || credit.loading}
        onPress={() => (credit.option ? purchase() : props.onOverspend())}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    padding: spacing.screenPadding,
    paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + 40,
  },
  intro: { marginBottom: spacing.screenPadding, lineHeight: 22 },
  card: { marginTop: spacing.screenPadding },
});
