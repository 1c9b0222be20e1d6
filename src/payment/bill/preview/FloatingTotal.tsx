import { StyleSheet, View, type ViewProps } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { device } from '@/platform/system/device';
import type { ServiceCharge } from '@/store/records/ticket';
import { spacing, useTheme } from '@/ui/theme';
import { BlockTitle, Heading, Label } from '@/ui/typography';
import { serviceChargeRows } from './billRows';

type FloatingTotalProps = Pick<ViewProps, 'onLayout'> & {
  label: string;
  bill: Money;
  tax?: Money;
  discounts?: Money;
  serviceCharges?: ServiceCharge[];
  serviceChargeLabel?: string;
};

const BUTTON_ROOM = 100;

/** The totals of a bill, at the page's lower edge. The page's button stands over its end. */
export function FloatingTotal(props: FloatingTotalProps) {
  const { label, bill, tax, discounts, serviceCharges = [], serviceChargeLabel, onLayout } = props;
  const { tileColor, borderColor, insets } = useTheme();
  const paddingBottom = BUTTON_ROOM + (device.platformName === 'ios' ? 0 : insets.bottom / 2);
  return (
    <View
      onLayout={onLayout}
      style={[styles.panel, { backgroundColor: tileColor, borderColor, paddingBottom }]}
    >
      {serviceChargeRows(serviceCharges, serviceChargeLabel).map((charge, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two charges may bear one label.
        <AmountRow key={index} label={charge.label} amount={charge.total} />
      ))}
      {discounts && discounts.value !== 0 && (
        <AmountRow label="Discounts" amount={discounts} color="green" />
      )}
      {tax && <AmountRow label="Tax" amount={tax} />}
      <View style={[styles.row, styles.total]}>
        <Heading style={styles.label}>{label}</Heading>
        <BlockTitle>{formatCurrency(bill)}</BlockTitle>
      </View>
    </View>
  );
}

type AmountRowProps = { label: string; amount: Money; color?: string };

const AmountRow = ({ label, amount, color = 'fontColor' }: AmountRowProps) => (
  <View style={styles.row}>
    <Label color={color} style={styles.label}>
      {label}
    </Label>
    <Label color={color}>{formatCurrency(amount)}</Label>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 10,
    padding: spacing.screenPadding,
    borderTopWidth: 1,
    borderRadius: 18,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  label: { flex: 1 },
  total: { marginTop: spacing.tiny },
});
