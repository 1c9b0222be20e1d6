import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import savora from '@/assets/images/savora.png';
import savoraDark from '@/assets/images/savora-dark.png';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import { isTabCardError, isTabPendingSettlement } from '@/payment/openTab/openTabService';
import type { TabStatus, Transaction } from '@/store/records/transaction';
import { Image } from '@/ui/Image';
import { ClockIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Heading, InfoText, SubText } from '@/ui/typography';

/** A row with its margins. The list places its rows by this, and measures none. */
export const HISTORY_ROW_TOTAL_HEIGHT = 110;

const HEIGHT = 95;
const MARGIN = 12;

type HistoryRowProps = ComponentProps<typeof Touchable> & { transaction: Transaction };

export function HistoryRow({ transaction, style, ...touchable }: HistoryRowProps) {
  const { type, tileColor, borderColor } = useTheme();
  const { title, amount, order, delivery, tabStatus, date, label, refundStatus } = transaction;
  const progress = delivery?.deliveryLabel || order?.pickupLabel;
  return (
    <Touchable
      accessibilityRole="button"
      {...touchable}
      style={[
        styles.row,
        { backgroundColor: tileColor, borderColor: type === 'light' ? borderColor : tileColor },
        style,
      ]}
    >
      <RecordIcon transaction={transaction} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <Heading numberOfLines={1} style={styles.title}>
            {title}
          </Heading>
          <Heading color={amountColor(transaction)} style={styles.amount}>
            {formatCurrency(amount)}
          </Heading>
        </View>
        <View style={[styles.line, order && styles.wrapping]}>
          {order && progress ? <ProgressPill label={progress} tabStatus={tabStatus} /> : null}
          {!order && (
            <InfoText numberOfLines={1} adjustsFontSizeToFit style={styles.date}>
              {date}
            </InfoText>
          )}
          <View style={styles.labels}>
            <InfoText numberOfLines={1} color="secondaryTextColor" style={styles.kind}>
              {label}
            </InfoText>
            {refundStatus > 0 && (
              <SubText numberOfLines={1} color="green" style={styles.refund}>
                {refundStatus === 1 ? 'Partially Refunded' : 'Refunded'}
              </SubText>
            )}
          </View>
        </View>
      </View>
    </Touchable>
  );
}

const creditLabels = ['Claimed Gift', 'Credit Granted', 'Credit Refunded'];

function amountColor({ gift, type, label }: Transaction) {
  if (gift?.claimed === false) return 'accentColor';
  return type === 'top-up' || creditLabels.includes(label) ? 'green' : 'secondaryTextColor';
}

const emojis = { gift: '🎁', order: '🍱', purchase: '🍱', 'top-up': '💵' };

const networkLogo = { light: savoraDark, dark: savora };

function RecordIcon({ transaction }: { transaction: Transaction }) {
  const { tileAccent, tileColor } = useTheme();
  const { logo, type, accountType } = transaction;
  const isCash = accountType === 'pass';
  return (
    <View aria-hidden style={[styles.icon, { backgroundColor: tileAccent }]}>
      {logo.dark ? (
        <Image source={logo} contentFit="contain" style={styles.logo} />
      ) : (
        !isCash && <BaseText style={styles.emoji}>{emojis[type]}</BaseText>
      )}
      {isCash && !logo.dark && (
        <Image source={networkLogo} contentFit="contain" style={styles.logo} />
      )}
      {isCash && logo.dark && (
        <View style={[styles.badge, { backgroundColor: tileColor }]}>
          <Image source={networkLogo} contentFit="contain" style={styles.smallLogo} />
        </View>
      )}
    </View>
  );
}

function ProgressPill({ label, tabStatus }: { label: string; tabStatus?: TabStatus }) {
  const isPending = isTabPendingSettlement(tabStatus);
  const { pill, text } = isTabCardError(tabStatus)
    ? errorPill
    : isPending
      ? pendingPill
      : plainPill;
  return (
    <View style={[styles.pill, pill]}>
      {isPending && <ClockIcon width={12} height={12} fill={colors.yellow} />}
      <BaseText numberOfLines={1} style={[styles.pillText, text]}>
        {label}
      </BaseText>
    </View>
  );
}

const plainPill = StyleSheet.create({
  pill: { height: 20, backgroundColor: colors.borderBlue },
  text: { color: colors.white },
});

const pendingPill = StyleSheet.create({
  pill: { height: 24, backgroundColor: colors.midnightDark },
  text: { color: colors.yellow },
});

const errorPill = StyleSheet.create({
  pill: { height: 24, backgroundColor: colors.yellow },
  text: { color: colors.midnightDark, fontFamily: fonts.bold },
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ResponsiveSize(12),
    height: HEIGHT,
    marginTop: MARGIN,
    marginBottom: HISTORY_ROW_TOTAL_HEIGHT - HEIGHT - MARGIN,
    marginHorizontal: spacing.screenPadding,
    paddingLeft: 9,
    paddingRight: ResponsiveSize(12),
    borderWidth: 1,
    borderRadius: 16,
  },
  icon: { width: 75, height: 75, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  logo: { width: 58, height: 58 },
  // A bill that was paid from the cash balance has both logos.
  badge: { position: 'absolute', right: -7, bottom: -7, padding: 2, borderRadius: 8 },
  smallLogo: { width: 21, height: 21 },
  emoji: { fontSize: 30 },
  lines: { flex: 1, gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6 },
  title: { flexShrink: 1, maxWidth: '80%' },
  amount: { flexShrink: 0 },
  date: { flexShrink: 0, maxWidth: 0.4 * SCREEN_WIDTH, fontSize: ResponsiveSize(13) },
  // On a narrow screen the label goes below a long pill.
  wrapping: { flexWrap: 'wrap', rowGap: 3 },
  labels: { flexGrow: 1, flexShrink: 1, gap: 3 },
  kind: { textAlign: 'right', fontSize: ResponsiveSize(13) },
  refund: { textAlign: 'right' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    paddingHorizontal: 8,
    borderRadius: 12,
  },
  pillText: { flexShrink: 1, fontSize: 11 },
});
