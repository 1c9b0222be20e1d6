import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { money } from '@/core/money';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { tipBaseOf } from '@/payment/transaction/tipRate';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { Button } from '@/ui/buttons/Button';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { BillSeperator } from '@/ui/layout/separators';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { LEGACY_GRATUITY_PAGE_REF } from './gratuityPageRef';
import { LegacyCheckoutHeader } from './header/LegacyCheckoutHeader';
import { getTipAmounts } from './legacyTipPresets';
import { ServerPicker } from './ServerPicker';
import { OptionButton, OptionButtonText } from './selector/optionButtons';
import { TipEncouragementMessage } from './selector/TipEncouragementMessage';
import { TipSelector, TipSpinner } from './selector/TipSelector';
import { LegacySplitBillSelector } from './split/LegacySplitBillSelector';
import { useSplitting } from './split/useSplitting';
import { TipScroll } from './TipScroll';
import { canSplit } from './tipStep';
import { useTipStep } from './useTipStep';

/** The tip page of the legacy flow, which members get unless a flag says otherwise. */
export function LegacyGratuity(page: PayPageProps) {
  const { transaction } = page;
  const { ticket, provider, autoGratuity, redemptionType } = transaction;
  const { tileAction, fontColor } = useTheme();
  const [isLoading, setLoading] = useState(false);
  const step = useTipStep(page, { leastServers: 2, alwaysReloadsOnLeaving: true });
  useEffect(() => {
    LEGACY_GRATUITY_PAGE_REF.current = { scrollToOffers: step.scrollToTop };
  });

  const presets = getTipAmounts(tipBaseOf(transaction), provider, autoGratuity, redemptionType);
  return (
    <>
      <TipScroll ref={step.scroll}>
        <LegacyCheckoutHeader logo={transaction.brand?.logo} amount={ticket?.billRemaining} />
        <BillSeperator style={styles.bar} />
        <View style={styles.blocks}>
          {canSplit(transaction) && <BillAmount transaction={transaction} onLoading={setLoading} />}
          {isLoading ? (
            <TipSpinner />
          ) : (
            <>
              <TipSelector
                {...step.selectorProps}
                presets={presets}
                billAmount={money(ticket?.currentTransaction.totalAmount).value}
                autoGratuity={autoGratuity}
              />
              {transaction.tipAmount === 0 && transaction.isTipEnabled && (
                <TipEncouragementMessage />
              )}
            </>
          )}
          {step.asksForServer && <ServerPicker transaction={transaction} />}
          {Boolean(ticket?.lineItems?.length) && (
            <Button
              testID="ViewReceiptButton"
              label="View Receipt"
              color={tileAction}
              textStyle={{ color: fontColor }}
              onPress={step.viewBill}
            />
          )}
        </View>
      </TipScroll>
      <KeyboardAvoidButton
        testID="ContinueButton"
        label="Review transaction"
        loading={transaction.loading}
        visible={step.showsButton}
        onPress={step.continueWithTip}
      />
    </>
  );
}

type BillAmountProps = { transaction: CheckoutTransaction; onLoading: (isOn: boolean) => void };

function BillAmount({ transaction, onLoading }: BillAmountProps) {
  const { isSplit, startSplit, endSplit } = useSplitting(transaction);
  const choice = (label: string, active: boolean, choose: () => void) => (
    <OptionButton
      active={active}
      style={styles.choice}
      onPress={() => {
        // This choice takes the place of a portion that is still being read.
        onLoading(false);
        choose();
      }}
    >
      <OptionButtonText active={active} style={[styles.choiceText, !active && styles.notChosen]}>
        {label}
      </OptionButtonText>
    </OptionButton>
  );
  return (
    <View style={styles.billAmount}>
      <View style={styles.heading}>
        <Heading>Bill Amount</Heading>
        <InfoText color="secondaryTextColor" style={styles.question}>
          How much of your table's bill do you want to pay for?
        </InfoText>
      </View>
      <View style={styles.choices}>
        {choice('Full Bill', !isSplit, endSplit)}
        {choice('Split Bill', isSplit, startSplit)}
      </View>
      {isSplit && <LegacySplitBillSelector transaction={transaction} onLoading={onLoading} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 3 },
  blocks: { gap: 24, padding: spacing.screenPadding },
  billAmount: { gap: spacing.small },
  heading: { gap: spacing.tiny },
  question: { lineHeight: 18 },
  choices: { flexDirection: 'row', justifyContent: 'space-between' },
  choice: { flexGrow: 0, flexBasis: '48%', marginHorizontal: 0 },
  choiceText: { marginTop: 0, fontSize: 14 },
  notChosen: { fontFamily: fonts.medium },
});
