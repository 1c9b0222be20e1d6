import { Pressable, StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedProps, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '@/ui/theme';
import type { SheetIndex } from '../exploreHandles';
import type { SheetPosition } from './sheetProps';

const AnimatedPath = Animated.createAnimatedComponent(Path);

type SheetGripProps = { index: SheetIndex; position: SheetPosition; onPress(): void };

/** The sheet's handle: an arrow on the lowered sheet, a bar on the open one, gone at the top. */
export function SheetGrip({ index, position, onPress }: SheetGripProps) {
  const { type, tileColor } = useTheme();
  const line = useAnimatedProps(() => {
    const ends = interpolate(index.get(), [0, 1], [9.5, 3.5], 'clamp');
    const middle = interpolate(index.get(), [0, 1], [3.19, 3.5], 'clamp');
    return { d: `M3 ${ends}L28 ${middle}L53 ${ends}` };
  });
  const retreat = useAnimatedStyle(() => {
    const padding = interpolate(index.get(), [1, 2], [10, 0], 'clamp');
    const opacity = interpolate(index.get(), [1, 1.4], [1, 0], 'clamp');
    return { opacity, paddingTop: padding, paddingBottom: padding };
  });

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={position === 'closed' ? 'Show results' : 'Hide results'}
      onPress={onPress}
      style={{ backgroundColor: tileColor }}
    >
      <Animated.View style={[styles.grip, retreat]}>
        <Svg width={52} height={14} viewBox="0 0 56 14">
          <AnimatedPath
            animatedProps={line}
            fill="none"
            stroke={type === 'light' ? '#C3C3C3' : '#5E5F84'}
            strokeWidth={6}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({ grip: { alignItems: 'center' } });
