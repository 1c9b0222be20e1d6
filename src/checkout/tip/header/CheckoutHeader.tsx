import { StyleSheet, View, type ViewProps } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { spacing, useTheme } from '@/ui/theme';
import { Label, SectionTitle } from '@/ui/typography';
import {
  asWhole,
  type BillDisplayType,
  deliveryFee,
  type HeaderTransaction,
  headline,
  useTransactionAmountLabel,
} from './headerAmounts';

type CheckoutHeaderProps = ViewProps & {
  transaction: HeaderTransaction;
  billDisplayType?: BillDisplayType;
  excludeTip?: boolean;
};

/** What the member is paying, and what comes on top of it. It brings the screen's margin along. */
export function CheckoutHeader({
  transaction: checkout,
  billDisplayType = 'contribution',
  excludeTip,
  style,
  ...view
}: CheckoutHeaderProps) {
  const { separatorColor } = useTheme();
  const transaction = billDisplayType === 'remaining' ? asWhole(checkout) : checkout;
  const bill = headline(transaction, billDisplayType);
  const { label, tipAndFeeAmount } = useTransactionAmountLabel(transaction, {
    excludeTip,
    showTipAsFallback: !excludeTip,
  });
  return (
    <View {...view} style={[styles.header, { borderColor: separatorColor }, style]}>
      <View style={styles.row}>
        <SectionTitle style={styles.label}>{bill.label}</SectionTitle>
        <SectionTitle testID="BalanceText">{formatCurrency(bill.amount)}</SectionTitle>
      </View>
      <FeeRow label="Delivery Fee" amount={deliveryFee(transaction)} />
      <FeeRow label={label} amount={tipAndFeeAmount} />
    </View>
  );
}

function FeeRow({ label, amount }: { label?: string; amount?: Money }) {
  if (!label || !amount || amount.value <= 0) return null;
  return (
    <View style={styles.row}>
      <Label opacity={0.6} style={styles.label}>
        {label}
      </Label>
      <Label opacity={0.6} testID="FeeText">
        {formatCurrency(amount)}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 8, padding: spacing.screenPadding, borderBottomWidth: StyleSheet.hairlineWidth },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  label: { flex: 1 },
});
