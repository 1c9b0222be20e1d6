import type { ComponentProps } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hexWithOpacity } from '@/core/colors';
import { useTheme } from '../theme';

/** A scroll view that gestures of other views can wait for. */
export { ScrollView };

/** A colour, or one that moves without the view being drawn again. */
type MovingColor = string | SharedValue<string>;

type SafeAreaProps = ViewProps & {
  /** The strip under the phone's status bar. */
  statusColor?: MovingColor;
  /** The line along the strip's lower edge. */
  separatorColor?: MovingColor;
  showSeperator?: boolean;
  color?: string;
};

export function SafeAreaView({
  statusColor,
  separatorColor,
  showSeperator = true,
  color,
  style,
  children,
  ...view
}: SafeAreaProps) {
  const { backgroundColor } = useTheme();
  const { top } = useSafeAreaInsets();
  const strip = useAnimatedStyle(() => ({
    backgroundColor: typeof statusColor === 'object' ? statusColor.value : statusColor,
    borderBottomColor: typeof separatorColor === 'object' ? separatorColor.value : separatorColor,
  }));
  // A border would give height to a strip that has none.
  const borderBottomWidth = showSeperator && top > 0 ? 1 : 0;
  return (
    <View {...view} style={[styles.fill, { backgroundColor: color ?? backgroundColor }, style]}>
      <Animated.View style={[{ height: top, borderBottomWidth }, strip]} />
      {children}
    </View>
  );
}

type ScrollingSafeAreaProps = ComponentProps<typeof ScrollView> &
  Pick<SafeAreaProps, 'showSeperator'> & {
    containerStyle?: StyleProp<ViewStyle>;
    /** Six hexadecimal digits: the strip once scrolled, and what shows when the content is pulled down. */
    statusColor?: string;
    /** The strip before any scrolling. */
    statusStartColor?: string;
    separatorColor?: string;
  };

/** The strip under the status bar and its line fade in as the content scrolls beneath them. */
export function ScrollingSafeArea({
  containerStyle,
  statusColor,
  statusStartColor,
  separatorColor,
  showSeperator,
  onScroll,
  children,
  ...scroll
}: ScrollingSafeAreaProps) {
  const theme = useTheme();
  const offset = useSharedValue(0);
  const stripEnd = statusColor ?? theme.tileAccent;
  const stripStart = statusStartColor ?? hexWithOpacity(stripEnd, 0);
  const line = separatorColor ?? statusColor ?? theme.borderColor;
  const lineStart = hexWithOpacity(line, 0);
  const { top } = theme.insets;
  const strip = useDerivedValue(() =>
    interpolateColor(offset.value, [0, 2 * top], [stripStart, stripEnd]),
  );
  const edge = useDerivedValue(() => interpolateColor(offset.value, [0, 10], [lineStart, line]));

  const scrolled = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.value = event.nativeEvent.contentOffset.y;
    onScroll?.(event);
  };
  return (
    <SafeAreaView
      style={containerStyle}
      statusColor={strip}
      separatorColor={edge}
      showSeperator={showSeperator}
    >
      <ScrollView {...scroll} onScroll={scrolled} scrollEventThrottle={16}>
        <View style={[styles.backdrop, { backgroundColor: statusColor }]} />
        {children}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { position: 'absolute', top: -500, left: 0, right: 0, height: 500 },
});
