import type { ComponentProps } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, SubText, type TextProps } from '@/ui/typography';

type OuterProps = ComponentProps<typeof Touchable> & {
  active?: boolean;
  expandHeight?: boolean;
  /** Of the background. */
  color?: string;
};

/** The frame of one choice on a top-up page. */
export function TopUpButtonOuter({
  active = false,
  expandHeight,
  color,
  style,
  ...touchable
}: OuterProps) {
  const theme = useTheme();
  const own = {
    height: expandHeight ? 100 : 60,
    borderColor: active ? theme.borderBlue : theme.borderColor,
    backgroundColor: color ?? theme.tileColor,
    opacity: touchable.disabled ? 0.4 : 1,
  };
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      {...touchable}
      style={[styles.outer, own, style]}
    />
  );
}

/** A browser can't shrink a text to fit, and an amount must never be cut off. */
const LINES = Platform.OS === 'web' ? 2 : 1;

export const TopUpLabel = ({ style, ...text }: TextProps) => (
  <Heading numberOfLines={LINES} adjustsFontSizeToFit {...text} style={[styles.label, style]} />
);

export const SaleRow = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.saleRow, style]} />
);

export const SaleLabel = ({ style, ...text }: TextProps) => (
  <TopUpLabel color="green" {...text} style={[styles.bold, style]} />
);

export const LimitedTimeLabel = ({ style, ...text }: TextProps) => (
  <TopUpLabel color="green" {...text} style={[styles.small, style]} />
);

export const OfferLabal = ({ style, ...text }: TextProps) => (
  <TopUpLabel opacity={0.6} {...text} style={[styles.small, style]} />
);

/** The note under the options. */
export const CreditWarning = (text: TextProps) => (
  <SubText center color="placeholderColor" mt={12} {...text} />
);

export function BonusText({ style, ...text }: TextProps) {
  const { green } = useTheme();
  return (
    <InfoText
      color="black"
      numberOfLines={1}
      {...text}
      style={[styles.bonus, { backgroundColor: green }, style]}
    />
  );
}

const styles = StyleSheet.create({
  outer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderRadius: 8,
  },
  label: {
    flexShrink: 1,
    maxWidth: 0.7 * SCREEN_WIDTH,
    fontFamily: fonts.medium,
    fontSize: ResponsiveSize(16),
  },
  saleRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 5 },
  bold: { fontFamily: fonts.bold },
  small: { fontSize: ResponsiveSize(13) },
  bonus: {
    paddingVertical: 5,
    paddingHorizontal: 8,
    borderRadius: 13,
    overflow: 'hidden',
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(12),
  },
});
