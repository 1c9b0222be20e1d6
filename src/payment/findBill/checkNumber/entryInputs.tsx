import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { CurrencyField } from '@/ui/fields/CurrencyField';
import { fonts, useTheme } from '@/ui/theme';
import { formatSpecialText } from '../formatSpecialText';
import { EntryHeading, entryStyles, TicketView } from '../TicketView';
import type { CodeEntry } from './checkCode';

type CheckCodeInputProps = Omit<ComponentProps<typeof TicketView>, 'title'> & { entry: CodeEntry };

export function CheckCodeInput({ entry, ...input }: CheckCodeInputProps) {
  const { type, yellow, black, fontColor, lighterGrey } = useTheme();
  const { log } = useTracking();
  const [emphasis, plain] = type === 'dark' ? [yellow, fontColor] : [black, lighterGrey];
  return (
    <TicketView
      {...input}
      title={entry.title}
      description={
        entry.prompt &&
        formatSpecialText(entry.prompt, [styles.emphasis, { color: emphasis }], { color: plain })
      }
      hasPrefill={entry.prefixLabel !== ''}
      prefixLabel={entry.prefixLabel}
      placeholder={entry.placeholder}
      maxLength={entry.maxLength}
      keyboardType={entry.isNumeric ? 'number-pad' : 'default'}
      autoCapitalize={entry.isCapitalized ? 'characters' : 'none'}
      onEndEditing={() => entry.label === 'Check Number' && log('enter_check_number')}
    />
  );
}

type AmountInputProps = ComponentProps<typeof CurrencyField> & { transaction: CheckoutTransaction };

export function AmountInput({ transaction, ...input }: AmountInputProps) {
  const { log } = useTracking();
  const charge = transaction.serviceChargeLabel?.toLowerCase() || 'gratuity';
  const without = transaction.autoGratuityConfig?.enabled ? '' : `\n(Without tip or ${charge})`;
  const amount = input.value?.value ?? 0;
  return (
    <>
      <EntryHeading
        title={'Enter Your\nBill Amount'}
        description={`Enter your exact bill amount${without}`}
      />
      <View style={entryStyles.row}>
        <CurrencyField
          {...input}
          accessibilityLabel={`$${amount}`}
          testID="BalanceField"
          placeholder="$0.00"
          autoCorrect={false}
          onEndEditing={() => log('enter_bill_amount')}
          style={[entryStyles.large, entryStyles.centred, !amount && styles.empty]}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  emphasis: { fontFamily: fonts.extrabold },
  empty: { opacity: 0.3 },
});
