import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { locationsLabel } from '@/domain/labels';
import { Seperator } from '@/ui/layout/separators';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, Label, Title } from '@/ui/typography';

export type Summary = {
  /** An offer's name. */
  info?: string;
  balance?: number;
  minimumSpend?: number;
  mustVerifyEmail?: boolean;
  /** A challenge's name. */
  title?: string;
  headline?: string;
  expiryLabel?: string;
  /** The days and hours at which it counts. */
  limitedDayLabel?: string;
};

type RewardSummaryProps = {
  summary: Summary;
  /** Absent until there is a catalog to count them in. */
  locationCount?: number;
  onPressHeadline: () => void;
  /** Below the texts. */
  children?: ReactNode;
};

/** The top of the card: what the reward is worth, and when and where it counts. */
export function RewardSummary(props: RewardSummaryProps) {
  const { summary, locationCount, onPressHeadline, children } = props;
  const { info, balance, title, headline, expiryLabel, limitedDayLabel } = summary;
  const { accentColor } = useTheme();
  const when = expiryLabel ?? (!limitedDayLabel && 'Use anytime');
  return (
    <>
      <View style={styles.texts}>
        {info ? (
          <Heading accessibilityRole="header" center color="accentColor" style={styles.line}>
            {info}
          </Heading>
        ) : null}
        {balance ? (
          <View>
            <Title center style={styles.amount}>
              {formatCurrency(balance)}
            </Title>
            <Label center style={[styles.line, styles.bold]}>
              {balanceCaption(summary)}
            </Label>
          </View>
        ) : null}
        {title ? (
          <Title accessibilityRole="header" center style={styles.title}>
            {title}
          </Title>
        ) : null}
        {headline ? (
          <Touchable
            accessibilityRole="button"
            accessibilityHint="Scrolls to the terms"
            onPress={onPressHeadline}
          >
            <Label center style={styles.line}>
              {/[.,!]$/.test(headline) ? `${headline} ` : `${headline}. `}
            </Label>
          </Touchable>
        ) : null}
        <InfoText center color="secondaryTextColor">
          {[when, locationCount !== undefined && locationsLabel(locationCount)]
            .filter(Boolean)
            .join('  •  ')}
        </InfoText>
        {children}
      </View>
      {limitedDayLabel ? (
        <View style={[styles.band, { backgroundColor: accentColor }]}>
          <InfoText center color="accentTextColor" style={styles.bold}>
            {limitedDayLabel}
          </InfoText>
        </View>
      ) : (
        <Seperator mh={spacing.screenPadding} />
      )}
    </>
  );
}

function balanceCaption({ minimumSpend, mustVerifyEmail }: Summary): string {
  if (!minimumSpend) return 'Available Balance';
  const meal = `Toward your next ${formatCurrency(minimumSpend)}+ meal`;
  return mustVerifyEmail ? `${meal} after you verify your email` : meal;
}

const styles = StyleSheet.create({
  texts: { gap: spacing.small, paddingVertical: 24, paddingHorizontal: spacing.screenPadding },
  line: { lineHeight: 22 },
  bold: { fontFamily: fonts.bold },
  amount: { fontSize: ResponsiveSize(52), lineHeight: ResponsiveSize(58) },
  title: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(30),
    lineHeight: ResponsiveSize(34),
  },
  band: { paddingVertical: spacing.small, paddingHorizontal: spacing.screenPadding },
});
