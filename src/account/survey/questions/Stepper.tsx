/*
 * Shows how far the member has come, as a bar that fills and a count beside it.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';

/**
 * This is the widest the bar gets, since its style also lets it shrink.
 */
const BAR_WIDTH = 0.75 * SCREEN_WIDTH;

export function Stepper({ step, totalSteps }: { step: number; totalSteps: number }) {
  const { mediumDarkGrey, accentColor } = useTheme();
  // The percentage refers to the bar around the fill, so it holds when the bar has shrunk. Step 2
  // of 5 gives 40%, reached in 300 ms. totalSteps is the divisor and must be above 0.
  const progress = useAnimatedStyle(() => ({
    width: withTiming(`${(100 * step) / totalSteps}%`, { duration: 300 }),
  }));
  return (
    <View style={styles.row}>
      <View style={[styles.bar, { backgroundColor: mediumDarkGrey }]}>
        <Animated.View style={[styles.fill, { backgroundColor: accentColor }, progress]} />
      </View>
      <BaseText style={styles.count}>{`Step ${step}/${totalSteps}`}</BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: spacing.screenPadding,
    paddingVertical: 20,
  },
  // On a narrow phone it makes room for the count.
  bar: { flexShrink: 1, width: BAR_WIDTH, height: 10, borderRadius: 5 },
  fill: { height: 10, borderRadius: 5 },
  count: { flexShrink: 0, fontSize: 14 },
});
