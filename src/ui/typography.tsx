import type { ComponentProps } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewProps,
} from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { fonts, type Theme, useTheme } from './theme';
import { type MarginProps, takeMargins } from './theme/margins';
import { ResponsiveSize } from './theme/responsive';

export type TextProps = Omit<ComponentProps<typeof Animated.Text>, 'style'> &
  MarginProps & {
    style?: StyleProp<AnimatedStyle<TextStyle>>;
    /** The name of a colour of the theme, such as "subFontColor", or a colour. */
    color?: string;
    opacity?: number;
    center?: boolean;
  };

// The lines are as low as the letters: a browser that shortens a text would cut off their tails.
// A text that is only clipped wouldn't shrink in a row without a least width.
const shortened = Platform.select({
  web: { overflow: 'clip', overflowClipMargin: 2, minWidth: 0 } as object,
});

/** Of the font size. Android cuts the tails off the letters of a text's last line when that is lower. */
const LEAST_LINE = 1.15;

function withRoomForTails(style: StyleProp<AnimatedStyle<TextStyle>>) {
  if (Platform.OS !== 'android') return style;
  const flat: TextStyle & { initial?: { value: TextStyle } } = StyleSheet.flatten(
    style as StyleProp<TextStyle>,
  );
  const least = LEAST_LINE * (flat.fontSize ?? 0);
  // What is set last would hold over an animated line height.
  const isTooLow = flat.lineHeight && flat.lineHeight < least && !flat.initial?.value.lineHeight;
  return isTooLow ? [style, { lineHeight: least }] : style;
}

/** The base of all texts: it never grows with the system's text size, and animations may style it. */
export function BaseText({ color = 'fontColor', opacity = 1, center, style, ...props }: TextProps) {
  const [margins, text] = takeMargins(props);
  const named = useTheme()[color as keyof Theme];
  return (
    <Animated.Text
      allowFontScaling={false}
      {...text}
      style={withRoomForTails([
        styles.base,
        { color: typeof named === 'string' ? named : color, opacity },
        center && styles.center,
        text.numberOfLines !== undefined && shortened,
        margins,
        style,
      ])}
    />
  );
}

const textStyle = (own: TextStyle) => (props: TextProps) => (
  <BaseText {...props} style={[own, props.style]} />
);

const scaled = (font: keyof typeof fonts, size: number, lineHeight: number) =>
  textStyle({
    fontFamily: fonts[font],
    fontSize: ResponsiveSize(size),
    lineHeight: ResponsiveSize(lineHeight),
  });

export const Title = scaled('bold', 26, 28);
export const BlockTitle = scaled('bold', 24, 26);
export const CardTitle = scaled('extrabold', 22, 24);
export const SectionTitle = scaled('bold', 20, 22);
export const Heading = scaled('bold', 18, 19);
export const Label = scaled('medium', 16, 17);
export const InfoText = scaled('medium', 14, 15);
export const SubText = scaled('medium', 12, 13);

export const Bold = textStyle({ fontFamily: fonts.bold });

/** Takes colour and size from the text around it. */
export const ExtraBold = (props: ComponentProps<typeof Text>) => (
  <Text allowFontScaling={false} {...props} style={[styles.extraBold, props.style]} />
);

export const BlockIntro = textStyle({
  fontSize: 14,
  lineHeight: 18,
  marginTop: 5,
  marginBottom: 20,
});

type BalanceTextProps = TextProps & { offer?: boolean; small?: boolean };

/** An amount in its pill. Its `color` is a colour, no name. */
export function BalanceText({ color, offer, small, style, ...text }: BalanceTextProps) {
  const theme = useTheme();
  const own = { color: color ?? (offer ? theme.green : theme.fontColor) };
  return <BaseText {...text} style={[styles.balance, small && styles.smallBalance, own, style]} />;
}

export function BalanceContainer({ style, ...view }: ViewProps) {
  const { tileAccent } = useTheme();
  return <View {...view} style={[styles.pill, { backgroundColor: tileAccent }, style]} />;
}

const styles = StyleSheet.create({
  base: { fontFamily: fonts.medium, letterSpacing: 0, includeFontPadding: false },
  center: { textAlign: 'center' },
  extraBold: { fontFamily: fonts.extrabold },
  balance: {
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(24),
    lineHeight: ResponsiveSize(26),
    marginTop: 4,
    textAlign: 'center',
  },
  smallBalance: { fontSize: ResponsiveSize(20), lineHeight: ResponsiveSize(22) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: ResponsiveSize(100),
    height: 44,
    paddingTop: ResponsiveSize(8),
    paddingHorizontal: ResponsiveSize(14),
    paddingBottom: ResponsiveSize(8),
    borderRadius: ResponsiveSize(8),
    overflow: 'hidden',
  },
});
