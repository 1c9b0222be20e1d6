/*
 * Turns a badge of the feed into a label with one of three types, and draws it as a pill with an
 * icon. The type picks the icon, while the place of the badge picks the colors: both exported
 * badges draw through the same Pill and hand it their own style.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/core/colors';
import type { Badge } from '@/home/feed/badgeRules';
import { DollarCircleIcon, PercentageBubbleIcon } from '@/ui/icons/money';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { BaseText } from '@/ui/typography';
import { isHighCashback } from './cardContent';

export type LocationCardBadge = { label: string; type: 'offer' | 'new' | 'cashback' };

/**
 * Folds five kinds into three types, so firstVisit looks like offer and text like creditBack.
 * Without "as const" the values would be plain strings and would not fit the type of a card's
 * badge.
 */
const types = {
  offer: 'offer',
  firstVisit: 'offer',
  newlyAdded: 'new',
  creditBack: 'cashback',
  text: 'cashback',
} as const;

export const toCardBadge = ({ label, kind }: Badge): LocationCardBadge => ({
  label,
  type: types[kind],
});

const size = { width: 14, height: 14 };

/**
 * Built once and shared by all pills, so their colors cannot follow the theme.
 */
const icons = {
  offer: <DollarCircleIcon {...size} circleFill={colors.yellow} iconFill={colors.midnight} />,
  new: <RewardsStar {...size} fill={colors.white} />,
  cashback: <PercentageBubbleIcon {...size} fill={colors.yellow} />,
};

/** In a corner of a card's picture. */
export function PictureBadge({ label, type }: LocationCardBadge) {
  // The label alone is not enough: "21% Back" gets the yellow border as cashback, but not as an
  // offer. "20% Back" stays plain in either case.
  const isHigh = type === 'cashback' && isHighCashback(label);
  return (
    <Pill {...{ label, type }} color="white" style={[styles.onPicture, isHigh && styles.high]} />
  );
}

/** Beside a restaurant's name. */
export function RowBadge(badge: LocationCardBadge) {
  // This type is the theme's. The badge's own type travels inside the badge.
  const { type, tileAction, borderColor } = useTheme();
  // Outside the light theme the border takes the color of the background. It is then unseen but
  // still there, so the pill keeps its size.
  const look = {
    backgroundColor: tileAction,
    borderColor: type === 'light' ? borderColor : tileAction,
  };
  return <Pill {...badge} color="fontColor" style={look} />;
}

type PillProps = LocationCardBadge & { color: string; style: StyleProp<ViewStyle> };

/**
 * The given style comes last and so wins over the pill's own.
 */
const Pill = ({ label, type, color, style }: PillProps) => (
  <View style={[styles.pill, style]}>
    {icons[type]}
    <BaseText numberOfLines={1} color={color} style={styles.label}>
      {label}
    </BaseText>
  </View>
);

/**
 * A radius of 13 is half the height of 26, which makes the ends round. On a picture the pill
 * ignores touches, so they reach the card, and a long label shrinks and is cut within 72% of the
 * width.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 26,
    paddingLeft: 7,
    paddingRight: 9,
    borderWidth: 1,
    borderRadius: 13,
  },
  onPicture: {
    position: 'absolute',
    top: 10,
    left: 10,
    maxWidth: '72%',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
    borderColor: 'rgba(255, 255, 255, 0.15)',
    pointerEvents: 'none',
  },
  high: { borderWidth: 1.5, borderColor: colors.yellow },
  label: {
    flexShrink: 1,
    fontFamily: fonts.semibold,
    fontSize: ResponsiveSize(13),
    lineHeight: 15,
  },
});
