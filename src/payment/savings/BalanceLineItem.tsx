import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { formatCurrency, type Money, money } from '@/core/money';
import { icon } from '@/ui/icons/drawing';
import { InfoText } from '@/ui/typography';

type BalanceLineItemProps = {
  label: string;
  amount: Money | number;
  /** True gives a minus sign; false an amount that is only told, and not taken off. */
  isDiscount?: boolean;
  /** It follows another line of the same list. */
  trailingTail?: boolean;
};

const branch = { fill: colors.mediumDarkGrey, weight: 1.2 };
const LineItemCurve = icon({ ...branch, size: [22, 19], lines: 'M.6.6A17.4 17.4 0 0 0 18 18h3.4' });
const LineItemConnector = icon({
  ...branch,
  size: [22, 52],
  lines: 'M.6 9.6v24A17.4 17.4 0 0 0 18 51h3.4',
});

/** An amount that hangs from the row above like a branch. */
export function BalanceLineItem({ label, amount, isDiscount, trailingTail }: BalanceLineItemProps) {
  if (money(amount).value === 0) return null;
  const Branch = trailingTail ? LineItemConnector : LineItemCurve;
  return (
    <View style={[styles.row, { marginTop: trailingTail ? 8 : 16 }]}>
      <Branch style={styles.branch} />
      <InfoText color="secondaryTextColor" numberOfLines={1} style={styles.label}>
        {label}
      </InfoText>
      <InfoText color={isDiscount === false ? 'secondaryTextColor' : 'green'}>
        {isDiscount ? ' - ' : ''}
        {formatCurrency(amount)}
      </InfoText>
    </View>
  );
}

const ROW = 18;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: ROW, paddingLeft: 30 },
  branch: { position: 'absolute', left: 2, bottom: ROW / 2 - 1 },
  label: { flex: 1 },
});
