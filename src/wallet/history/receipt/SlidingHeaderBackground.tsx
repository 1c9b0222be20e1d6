import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { StatusBar } from '@/ui/StatusBar';
import { useTheme } from '@/ui/theme';

type ShadeProps = {
  current: SharedValue<number>;
  /** The values of `current` at which the shade is clear, and nearly black. */
  min?: number;
  max?: number;
  /** Without it the shade stays clear. */
  visible?: boolean;
  children?: ReactNode;
};

/** Darkens a header as it scrolls away, and keeps the status bar legible on it. */
export function SlidingHeaderBackground(props: ShadeProps) {
  const { current, min = 0, max = 1, visible, children } = props;
  const { statusBarStyle } = useTheme();
  const [isDark, setDark] = useState(false);
  const opacity = useDerivedValue(() =>
    interpolate(visible ? current.get() : 0, [min, max], [0, 0.9]),
  );
  const shading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useAnimatedReaction(
    () => opacity.get() >= 0.5,
    (next, former) => {
      if (next !== former) scheduleOnRN(setDark, next);
    },
  );
  return (
    <Animated.View style={[styles.shade, shading]}>
      <StatusBar barStyle={isDark ? 'light-content' : statusBarStyle} />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'black', pointerEvents: 'none' },
});
