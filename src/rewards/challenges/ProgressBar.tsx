/*
 * Draws a horizontal bar whose fill grows to a share of the track. The fraction is turned into a
 * percentage once, and that number sets both the fill's width and what a screen reader is told.
 * The moving width lives in a shared value, so the animation needs no renders.
 */
import { useEffect } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { percent } from '@/core/money';
import { useTheme } from '@/ui/theme';

type ProgressBarProps = ViewProps & {
  /** A fraction, as it is when the bar is drawn. */
  progress?: { value: number };
  height?: number;
  color?: string;
  backgroundColor?: string;
  noRounding?: boolean;
};

export function ProgressBar({
  progress = { value: 0.5 },
  height = 8,
  color,
  backgroundColor,
  noRounding = false,
  style,
  ...view
}: ProgressBarProps) {
  const { type, accentColor } = useTheme();
  // A fraction of 0.6 becomes 60 here.
  const reached = percent(progress.value);
  const shown = useSharedValue(0);
  // A new value moves the fill on from where it stands; only the first run starts at 0.
  useEffect(() => shown.set(withTiming(reached, { duration: 500 })), [shown, reached]);
  // The fill starts a point left of the track, and one percent more makes up for that.
  const growth = useAnimatedStyle(() => ({ width: reached > 0 ? `${shown.get() + 1}%` : 12 }));
  const track = backgroundColor ?? (type === 'light' ? 'rgba(0, 0, 0, 0.1)' : '#19191969');

  return (
    <View
      accessible
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      // The phones take whole numbers only.
      aria-valuenow={Math.round(reached)}
      aria-valuetext={`${reached}%`}
      {...view}
      style={[styles.track, { height, backgroundColor: track }, noRounding && styles.square, style]}
    >
      <Animated.View
        style={[
          styles.fill,
          { backgroundColor: color ?? accentColor },
          noRounding && styles.squareStart,
          growth,
        ]}
      />
    </View>
  );
}

/**
 * The track has to clip: its fill begins at -1 and is 101% wide at full progress.
 */
const styles = StyleSheet.create({
  track: { marginTop: 12, borderRadius: 12, overflow: 'hidden' },
  square: { borderRadius: 0 },
  fill: { left: -1, height: '100%', borderRadius: 18 },
  squareStart: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
});
