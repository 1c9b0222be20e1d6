import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

type ModalPillProps = ComponentProps<typeof Touchable> & { animatedIndex: SharedValue<number> };

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** A sheet's handle: it bends into an arrow as the sheet goes down. It keeps its first properties. */
export const ModalPill = memo(
  function ModalPill({ animatedIndex, disabled, ...press }: ModalPillProps) {
    const { type, tileColor } = useTheme();
    const fade = useAnimatedStyle(() => ({
      opacity: withTiming(disabled ? 0 : 1, { duration: 200 }),
    }));
    const bend = useAnimatedProps(() => {
      const ends = interpolate(animatedIndex.get(), [0, 1], [9.5, 3.5], 'clamp');
      const middle = interpolate(animatedIndex.get(), [0, 1], [3.19, 3.5], 'clamp');
      return { d: `M3 ${ends}L28 ${middle}L53 ${ends}` };
    });

    return (
      <Animated.View style={fade}>
        <Touchable
          accessibilityRole="button"
          activeOpacity={0.9}
          disabled={disabled}
          {...press}
          style={[styles.strip, { backgroundColor: tileColor }]}
        >
          <Svg width={52} height={14} viewBox="0 0 56 14">
            <AnimatedPath
              animatedProps={bend}
              fill="none"
              stroke={type === 'light' ? '#C3C3C3' : '#5E5F84'}
              strokeWidth={6}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </Svg>
        </Touchable>
      </Animated.View>
    );
  },
  () => true,
);

const styles = StyleSheet.create({
  strip: { alignItems: 'center', paddingTop: 14, paddingBottom: 12 },
});
