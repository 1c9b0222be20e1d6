import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { BalanceLineItem } from '@/payment/savings/BalanceLineItem';
import type { Payable } from '@/payment/transaction/payable';
import { useBranding } from '@/ui/enterprises/appConfig';
import { ChevronRightIcon } from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Bold, Heading, InfoText, Label } from '@/ui/typography';
import { PaymentOptions } from './PaymentOptions';
import { type SavingsBar, type SavingsLine, savingsSummary } from './savingsSummary';

type LegacyReviewFormProps = { transaction: Payable; goToOffers: () => void };

/** The savings on a bill, and what is left for the card. It brings the screen's margin along. */
export function LegacyReviewForm({ transaction, goToOffers }: LegacyReviewFormProps) {
  const { accountAmountUsed, expensingSupported, ignoreSavings } = transaction;
  const { separatorColor } = useTheme();
  const { appName } = useBranding();
  const { lines, isAvailable, bar } = savingsSummary(transaction, appName);
  const areSavingsApplied = lines.length > 0;

  return (
    <View style={styles.form}>
      {isAvailable && expensingSupported && (
        <PaymentOptions transaction={transaction} areSavingsApplied={areSavingsApplied} />
      )}
      {(areSavingsApplied || bar) && (
        <View style={[styles.card, { borderColor: separatorColor }]}>
          {areSavingsApplied && (
            <View style={styles.savings}>
              <Label style={styles.strong}>
                Saving <Bold color="green">{formatCurrency(accountAmountUsed)}</Bold> with {appName}{' '}
                today
              </Label>
              {!ignoreSavings && <SavingsLines lines={lines} />}
            </View>
          )}
          {bar && <Bar {...bar} onPress={goToOffers} />}
        </View>
      )}
      <Totals transaction={transaction} />
    </View>
  );
}

const SavingsLines = ({ lines }: { lines: SavingsLine[] }) =>
  lines.map((line, index) => (
    <BalanceLineItem key={line.label} {...line} trailingTail={index > 0} />
  ));

function Bar({ applied, ineligible, action, onPress }: SavingsBar & { onPress: () => void }) {
  const { tileAction, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      disabled={!action}
      onPress={onPress}
      style={[styles.bar, { backgroundColor: tileAction }]}
    >
      <View style={styles.clip}>
        <View style={styles.counts}>
          {[applied, ineligible].map((text) =>
            text ? (
              <View key={text} style={styles.count}>
                <View style={[styles.bullet, { backgroundColor: fontColor }]} />
                <InfoText opacity={text === ineligible ? 0.6 : 1}>{text}</InfoText>
              </View>
            ) : null,
          )}
        </View>
      </View>
      {action ? (
        <>
          <InfoText style={styles.strong}>{action}</InfoText>
          <ChevronRightIcon height={11} fill={fontColor} />
        </>
      ) : null}
    </Touchable>
  );
}

function Totals({ transaction }: { transaction: Payable }) {
  const { accountAmountUsed, overspendAmount, gratuities, totalCardCharges } = transaction;
  // The bill without the charges that go to the card: these have rows of their own.
  const before = transaction.accountAmountNeeded;
  const isReduced = accountAmountUsed.value > 0;
  return (
    <View style={styles.totals}>
      <TotalRow label="Bill total" amount={overspendAmount}>
        {isReduced && (
          <Label color="green" style={styles.struck}>
            {formatCurrency(before)}
          </Label>
        )}
      </TotalRow>
      {gratuities.length > 0 && (
        <>
          <Seperator />
          {gratuities.map(({ label, amount }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two charges may bear one label.
            <View key={index} style={styles.row}>
              <Label style={styles.fill}>{label}</Label>
              <Label>{formatCurrency(amount)}</Label>
            </View>
          ))}
          <Seperator />
          <TotalRow label="Total Due" amount={totalCardCharges} />
        </>
      )}
    </View>
  );
}

type TotalRowProps = { label: string; amount: Money; children?: ReactNode };

const TotalRow = ({ label, amount, children }: TotalRowProps) => (
  <View style={styles.row}>
    <Heading style={styles.fill}>{label}</Heading>
    {children}
    <Heading>{formatCurrency(amount)}</Heading>
  </View>
);

const BULLET_SPACE = 8;

const styles = StyleSheet.create({
  form: {
    gap: spacing.screenPadding,
    paddingHorizontal: spacing.screenPadding,
    paddingVertical: 20,
  },
  card: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  savings: { padding: spacing.medium },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingVertical: 8,
    paddingLeft: spacing.medium,
    paddingRight: 10,
    outlineOffset: -3,
  },
  // A bullet stands between two texts. What begins a line has its own beyond the edge.
  clip: { flex: 1, overflow: 'hidden' },
  counts: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginLeft: -BULLET_SPACE },
  count: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  bullet: { width: 3, height: 3, borderRadius: 2, marginRight: BULLET_SPACE - 3 },
  totals: { gap: spacing.medium, marginTop: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  strong: { fontFamily: fonts.semibold },
  struck: { textDecorationLine: 'line-through' },
});
