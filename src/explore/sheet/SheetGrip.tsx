import { Pressable, StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { BendingHandle } from '@/ui/modals/BendingHandle';
import { useTheme } from '@/ui/theme';
import type { SheetIndex } from '../exploreHandles';
import { useAccessibility } from '../header/useAccessibility';
import type { SheetPosition } from './sheetProps';

type SheetGripProps = {
  index: SheetIndex;
  position: SheetPosition;
  onPress(): void;
  onRaise(): void;
};

/**
 * The sheet's handle: an arrow on the lowered sheet, a bar on the open one, gone at the top. A finger that
 * scrolls the list draws the sheet up to all results. A screen reader needs the handle for that.
 */
export function SheetGrip({ index, position, onPress, onRaise }: SheetGripProps) {
  const { tileColor } = useTheme();
  const raises = useAccessibility() && position === 'open';
  const retreat = useAnimatedStyle(() => {
    const padding = interpolate(index.get(), [1, 2], [10, 0], 'clamp');
    const opacity = interpolate(index.get(), [1, 1.4], [1, 0], 'clamp');
    return { opacity, paddingTop: padding, paddingBottom: padding };
  });

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={
        raises ? 'Show all results' : position === 'closed' ? 'Show results' : 'Hide results'
      }
      onPress={raises ? onRaise : onPress}
      style={{ backgroundColor: tileColor }}
    >
      <Animated.View style={[styles.grip, retreat]}>
        <BendingHandle index={index} />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({ grip: { alignItems: 'center' } });
