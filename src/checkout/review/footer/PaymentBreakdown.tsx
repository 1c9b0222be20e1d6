import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import type { Payable } from '@/payment/transaction/payable';
import { StarBadgeIcon } from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import { fonts, spacing } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Bold, Heading, InfoText, Label } from '@/ui/typography';

export const CreditBackHeadline = ({ transaction }: { transaction: Payable }) => (
  <>
    <StarBadgeIcon width={25} height={25} />
    {transaction.overspendAmount.value > 0 ? (
      <Heading center style={styles.headline}>
        Getting <Bold color="green">{formatCurrency(transaction.creditBackEarned)}</Bold> Savora
        Cash Back
      </Heading>
    ) : (
      <Heading center style={styles.headline}>
        Hooray, your bill is covered!
      </Heading>
    )}
  </>
);

/** What goes on the card. */
export function PaymentBreakdown({ transaction }: { transaction: Payable }) {
  const { ticket, overspendAmount, tipAmount, autoGratuity } = transaction;
  const charges = ticket?.serviceCharges.filter((one) => one.displayCharge && one.billCard) ?? [];
  return (
    <View style={styles.breakdown}>
      <Seperator height={2} />
      <View style={styles.bill}>
        <AmountRow label="Remaining Bill" amount={overspendAmount} />
        {overspendAmount.value > 0 && (
          <InfoText>
            Getting <Bold color="green">{transaction.currentCreditBackPercentLabel}%</Bold> Savora
            Cash Back
          </InfoText>
        )}
      </View>
      {charges.map(({ label, amount }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two charges may bear one label.
        <AmountRow key={index} label={label} amount={amount} opacity={0.5} />
      ))}
      {tipAmount ? (
        <AmountRow
          label={autoGratuity?.displayCharge ? 'Additional Tip' : 'Tip'}
          amount={tipAmount}
        />
      ) : null}
    </View>
  );
}

type AmountRowProps = { label: string; amount: Money | number; opacity?: number };

const AmountRow = ({ label, amount, opacity }: AmountRowProps) => (
  <View style={styles.row}>
    <Label opacity={opacity} style={styles.label}>
      {label}
    </Label>
    <Label opacity={opacity}>{formatCurrency(amount)}</Label>
  </View>
);

const styles = StyleSheet.create({
  headline: { flexShrink: 1, fontFamily: fonts.semibold, fontSize: ResponsiveSize(19) },
  breakdown: {
    gap: 16,
    paddingHorizontal: spacing.screenPadding,
    paddingTop: 4,
    paddingBottom: 20,
  },
  bill: { gap: 6 },
  row: { flexDirection: 'row', gap: spacing.small },
  label: { flex: 1, fontFamily: fonts.semibold },
});
