/*
 * Provides a column, a row and a scrolling page as shorthands for common flex styles. `Column` and
 * `Row` split the margin props from the rest, then stack their styles so that the caller's `style`
 * comes last and wins. They render animated views, so `style` may be an animated one.
 */
import type { ComponentProps } from 'react';
import {
  ScrollView as PlainScrollView,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { useTheme } from '../theme';
import { type MarginProps, takeMargins } from '../theme/margins';

type ContainerProps = Omit<ComponentProps<typeof Animated.View>, 'style'> &
  MarginProps &
  Pick<ViewStyle, 'alignItems' | 'justifyContent'> & {
    style?: StyleProp<AnimatedStyle<ViewStyle>>;
    /** Points; 0 sets none. */
    gap?: number;
    width?: number;
  };

export function Column({
  alignItems = 'flex-start',
  justifyContent = 'flex-start',
  gap,
  width,
  height,
  style,
  ...props
}: ContainerProps & { height?: number }) {
  const [margins, view] = takeMargins(props);
  // `flexShrink` lets a column give way when its parent is too small; `Row` does not set it.
  const own: ViewStyle = { flexDirection: 'column', flexShrink: 1, alignItems, justifyContent };
  return <Animated.View {...view} style={[own, sizes({ gap, width, height }), margins, style]} />;
}

export function Row({
  alignItems = 'center',
  justifyContent = 'center',
  flexWrap = 'nowrap',
  gap,
  width,
  style,
  ...props
}: ContainerProps & Pick<ViewStyle, 'flexWrap'>) {
  const [margins, view] = takeMargins(props);
  const own: ViewStyle = { flexDirection: 'row', flexWrap, alignItems, justifyContent };
  return <Animated.View {...view} style={[own, sizes({ gap, width }), margins, style]} />;
}

/**
 * Spreading 0 or undefined adds nothing, so a size of 0 is left out just like a missing one.
 */
const sizes = ({ gap, width, height }: Record<string, number | undefined>): ViewStyle => ({
  ...(gap && { gap }),
  ...(width && { width }),
  ...(height && { height }),
});

/** Fills its parent, in the theme's background. */
export function ScrollView({ style, ...scroll }: ScrollViewProps) {
  const { backgroundColor } = useTheme();
  return <PlainScrollView {...scroll} style={[{ flex: 1, backgroundColor }, style]} />;
}
