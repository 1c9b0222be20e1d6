import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme';

type IndicatorProps = ViewProps & { current: number; num: number };

/** A bar for each step. The current one is long. */
export const OnboardingStatusIndicator = ({ current, num, style, ...row }: IndicatorProps) => (
  <View aria-hidden {...row} style={[styles.row, style]}>
    {Array.from({ length: num }, (_, step) => step).map((step) => (
      <Bar key={step} isActive={step === current} />
    ))}
  </View>
);

function Bar({ isActive }: { isActive: boolean }) {
  const { type, accentColor } = useTheme();
  const dim = { backgroundColor: type === 'light' ? 'black' : 'white', opacity: 0.2 };
  const length = useAnimatedStyle(() => ({
    width: withTiming(isActive ? 35 : 15, { duration: 250 }),
  }));
  return (
    <Animated.View
      style={[styles.bar, isActive ? { backgroundColor: accentColor } : dim, length]}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  bar: { height: 9, borderRadius: 9 },
});
