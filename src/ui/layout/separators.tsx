import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { fonts, spacing, useTheme } from '../theme';
import { type MarginProps, takeMargins } from '../theme/margins';
import { InfoText, type TextProps } from '../typography';

type SeperatorProps = Omit<ComponentProps<typeof Animated.View>, 'style'> & {
  [Side in keyof MarginProps]: number;
} & {
  style?: StyleProp<AnimatedStyle<ViewStyle>>;
  /** The thickness; 0 hides the rule and keeps its margins. */
  height?: number;
  color?: string;
};

/** A rule that grows along the row it stands in. */
export function Seperator({ height = 1, color, style, ...props }: SeperatorProps) {
  const [margins, view] = takeMargins(props);
  const { separatorColor } = useTheme();
  const own = { flexGrow: 1, height, maxHeight: height, backgroundColor: color ?? separatorColor };
  return <Animated.View {...view} style={[own, margins, style]} />;
}

/** Holds one rule, or two with a label between them. */
export const SeperatorArea = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.area, style]} />
);

export const SeperatorLabel = ({ style, ...text }: TextProps) => (
  <InfoText {...text} style={[styles.label, style]} />
);

/** A rule as wide as its parent, with the screen's margin above and below. */
export function LineSeperator({ style, ...view }: ViewProps) {
  const { type, fontColor } = useTheme();
  const own = { borderTopColor: fontColor, opacity: type === 'light' ? 0.2 : 0.5 };
  return <View {...view} style={[styles.line, own, style]} />;
}

export function ThinLineSeperator({ style, ...view }: ViewProps) {
  const { subtleGrey } = useTheme();
  return <LineSeperator {...view} style={[{ borderTopColor: subtleGrey, opacity: 0.2 }, style]} />;
}

/** The bar between the blocks of a bill. */
export function BillSeperator({ style, ...view }: ViewProps) {
  const { tileAccent } = useTheme();
  return <View {...view} style={[styles.bar, { backgroundColor: tileAccent }, style]} />;
}

const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'center' },
  label: {
    fontFamily: fonts.bold,
    textAlign: 'center',
    marginVertical: 12,
    marginHorizontal: 14,
  },
  bar: { width: '100%', height: 2 },
  line: { width: '100%', height: 1, borderTopWidth: 1, marginVertical: spacing.screenPadding },
});
