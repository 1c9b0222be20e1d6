/*
 * Arranges the success screen around a counting ticker. The earned amount decides a timetable of
 * four entries, one for each block, while the ticker runs its own count after a delay. The two
 * aren't linked: later blocks enter by the constants here, not by a signal that the count has
 * ended. The ticker and the savings are left out when their amounts aren't above zero.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText, Label } from '@/ui/typography';
import { EnteringBlock } from '../EnteringBlock';
import { ReceiptButtons } from '../ReceiptButtons';
import { FIRST_ENTRY, useStaggeredEntry } from '../useStaggeredEntry';
import type { PaySuccessVariantProps } from '../variantProps';
import { CreditBackTicker } from './CreditBackTicker';
import { EarnedRewardCarousel } from './EarnedRewardCarousel';

const COUNT_STARTS = 2800;
/**
 * The ticker waits 2800 and then turns for its default 2000, so it stands still at 4800, 200
 * before this. A change to that default or to COUNT_STARTS has to be matched here.
 */
const AFTER_COUNT = 5000;
const STAGGER = 400;

/** Counts up what was earned. All else waits for the end of the count, and rises in one by one. */
export function CounterVariant(props: PaySuccessVariantProps) {
  const { balance, newBalance, creditBackEarned, totalSavings } = props;
  const hasEarned = creditBackEarned.value > 0;
  // With nothing earned there is no count to wait for, so the other blocks enter from FIRST_ENTRY
  // on.
  const rest = hasEarned ? AFTER_COUNT : FIRST_ENTRY;
  // After a count the last three entries are 5000, 5400 and 5800. The slots are fixed: without
  // savings the buttons still have 5400.
  const [ticker, savings, buttons, reward] = useStaggeredEntry([
    FIRST_ENTRY,
    rest,
    rest + STAGGER,
    rest + 2 * STAGGER,
  ]);

  return (
    <View style={styles.container}>
      {hasEarned && (
        <EnteringBlock entry={ticker} style={styles.block}>
          <CreditBackTicker
            testID="creditBackTicker"
            endValue={creditBackEarned.value}
            newBalance={newBalance?.value}
            delay={COUNT_STARTS}
            style={styles.ticker}
          />
        </EnteringBlock>
      )}
      {totalSavings.value > 0 && (
        <EnteringBlock entry={savings} style={styles.block}>
          <SavingsTile {...props} />
        </EnteringBlock>
      )}
      <EnteringBlock entry={buttons}>
        <ReceiptButtons {...props} />
      </EnteringBlock>
      <EnteringBlock entry={reward}>
        <EarnedRewardCarousel balance={balance} />
      </EnteringBlock>
    </View>
  );
}

function SavingsTile({ totalSavings, savingsLabel }: PaySuccessVariantProps) {
  const { type, tileAccent, borderColor } = useTheme();
  const look =
    type === 'light'
      ? { backgroundColor: tileAccent, borderWidth: 1, borderColor }
      : { backgroundColor: colors.midnightDark };
  // Grouped into one element, so a screen reader speaks the label once and doesn't stop at each
  // text.
  return (
    <View
      accessible
      accessibilityLabel={`Today's savings of ${totalSavings.format()}`}
      style={[styles.savings, look]}
    >
      <View style={styles.savingsTexts}>
        <Label style={styles.savingsTitle}>Today's Savings</Label>
        {savingsLabel ? (
          <InfoText color="#909090" style={styles.savingsSubtitle}>
            {savingsLabel}
          </InfoText>
        ) : null}
      </View>
      <BaseText color="green" style={styles.savingsAmount}>
        {totalSavings.format()}
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginTop: 8 },
  block: { marginBottom: 12 },
  ticker: { paddingTop: 4, paddingBottom: 10 },
  savings: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 16 },
  savingsTexts: { flex: 1, gap: 4 },
  savingsTitle: { fontFamily: fonts.bold },
  savingsSubtitle: { lineHeight: 18 },
  savingsAmount: {
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(22),
    lineHeight: ResponsiveSize(24),
  },
});
