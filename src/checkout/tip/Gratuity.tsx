import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { money } from '@/core/money';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { tipBaseOf } from '@/payment/transaction/tipRate';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { device } from '@/platform/system/device';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { Toggle } from '@/ui/fields/Toggle';
import { ChevronRightIcon } from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { businessBenefit } from '../businessBenefit';
import { BusinessToggle } from './BusinessToggle';
import { GRATUITY_PAGE_REF } from './gratuityPageRef';
import { CheckoutHeader } from './header/CheckoutHeader';
import { ServerPicker } from './ServerPicker';
import { TipEncouragementMessage } from './selector/TipEncouragementMessage';
import { TipSelector } from './selector/TipSelector';
import { SplitBillSelector } from './split/SplitBillSelector';
import { useSplitting } from './split/useSplitting';
import { TipScroll } from './TipScroll';
import { getTipAmounts } from './tipPresets';
import { canSplit } from './tipStep';
import { useTipStep } from './useTipStep';

/** So that the field of the split can rise above the keyboard. */
const SPLIT_ROOM = device.platformName === 'ios' ? 300 : 0;

/** The tip page of the new flow. */
export function Gratuity(page: PayPageProps) {
  const { transaction } = page;
  const { ticket, provider, autoGratuity, redemptionType, isChangingContribution } = transaction;
  const [canShowButton, setCanShowButton] = useState(true);
  const step = useTipStep(page, {
    leastServers: 1,
    onReviewTip: () => GRATUITY_PAGE_REF.current?.focusTipField(),
  });
  useEffect(() => {
    GRATUITY_PAGE_REF.current = {
      scrollToOffers: step.scrollToTop,
      focusTipField: () => step.selector.current?.focusTipField(),
    };
  });

  const isSplit = transaction.partialContribution !== undefined;
  return (
    <>
      <TipScroll
        ref={step.scroll}
        keyboardDismissMode="interactive"
        extraRoom={canSplit(transaction) ? SPLIT_ROOM : 0}
      >
        <CheckoutHeader
          transaction={transaction}
          excludeTip
          billDisplayType={isSplit || isChangingContribution ? 'remaining' : 'contribution'}
        />
        <View style={styles.blocks}>
          {transaction.expensingSupported && (
            <BusinessToggle
              value={Boolean(transaction.isExpensing)}
              onChange={transaction.setIsExpensing}
              benefit={businessBenefit(transaction)}
            />
          )}
          {Boolean(ticket?.lineItems?.length) && <BillLink onPress={step.viewBill} />}
          {canSplit(transaction) && <Split transaction={transaction} />}
          <TipSelector
            {...step.selectorProps}
            presets={getTipAmounts(tipBaseOf(transaction), provider, autoGratuity, redemptionType)}
            billAmount={money(ticket?.tipCalculationBase).value}
            autoGratuity={ticket?.isPOSEnabled ? undefined : autoGratuity}
            loading={isChangingContribution}
            onBlur={step.scrollToTop}
            setCanShowContinueButton={setCanShowButton}
          />
          {transaction.tipAmount === 0 && transaction.isTipEnabled && <TipEncouragementMessage />}
          {step.asksForServer && <ServerPicker transaction={transaction} />}
        </View>
      </TipScroll>
      <KeyboardAvoidButton
        testID="ContinueButton"
        label={transaction.validOffers.length > 0 ? 'Continue to Savings' : 'Continue'}
        visible={step.showsButton && canShowButton}
        onPress={() => {
          Keyboard.dismiss();
          step.continueWithTip();
        }}
      />
    </>
  );
}

function BillLink({ onPress }: { onPress: () => void }) {
  const { fontColor } = useTheme();
  return (
    <>
      <Touchable accessibilityRole="button" hitSlop={12} onPress={onPress} style={styles.row}>
        <Heading>View your bill</Heading>
        <ChevronRightIcon width={16} height={16} fill={fontColor} />
      </Touchable>
      <Seperator />
    </>
  );
}

function Split({ transaction }: { transaction: CheckoutTransaction }) {
  const { isSplit, startSplit, endSplit } = useSplitting(transaction);
  const handleToggleSplitBill = isSplit ? endSplit : startSplit;
  return (
    <>
      <View style={styles.row}>
        <Heading>Split Bill</Heading>
        <Toggle
          testID="SplitBillToggle"
          accessibilityLabel="Split Bill"
          width={46}
          height={27}
          value={isSplit}
          onChange={handleToggleSplitBill}
        />
      </View>
      {isSplit ? <SplitBillSelector transaction={transaction} /> : <Seperator />}
    </>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: spacing.screenPadding, padding: spacing.screenPadding },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 27,
  },
});
