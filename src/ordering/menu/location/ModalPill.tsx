import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { BendingHandle } from '@/ui/modals/BendingHandle';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

type ModalPillProps = ComponentProps<typeof Touchable> & { animatedIndex: SharedValue<number> };

/** A sheet's handle: it bends into an arrow as the sheet goes down. It keeps its first properties. */
export const ModalPill = memo(
  function ModalPill({ animatedIndex, disabled, ...press }: ModalPillProps) {
    const { tileColor } = useTheme();
    const fade = useAnimatedStyle(() => ({
      opacity: withTiming(disabled ? 0 : 1, { duration: 200 }),
    }));

    return (
      <Animated.View style={fade}>
        <Touchable
          accessibilityRole="button"
          activeOpacity={0.9}
          disabled={disabled}
          {...press}
          style={[styles.strip, { backgroundColor: tileColor }]}
        >
          <BendingHandle index={animatedIndex} />
        </Touchable>
      </Animated.View>
    );
  },
  () => true,
);

const styles = StyleSheet.create({
  strip: { alignItems: 'center', paddingTop: 14, paddingBottom: 12 },
});
