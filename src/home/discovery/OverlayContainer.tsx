import { useEffect, useRef } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { useBackPress } from '@/ui/useBackPress';

type OverlayContainerProps = ViewProps & { closeOverlay: () => void };

const SLIDE_DURATION = 200;

/** A swipe starts in this much of the screen's left, and closes once it has come as far. */
const THIRD = SCREEN_WIDTH / 3;
const THROWING_SPEED = 3000;

/** Covers its host, and slides away to the right: by "back", and on iOS by a swipe. */
export function OverlayContainer({ closeOverlay, style, ...view }: OverlayContainerProps) {
  const { backgroundColor } = useTheme();
  const offset = useSharedValue(0);
  const isHeld = useSharedValue(false);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  function slideAway() {
    offset.set(withTiming(SCREEN_WIDTH, { duration: SLIDE_DURATION }));
    closing.current ??= setTimeout(closeOverlay, SLIDE_DURATION);
  }

  useBackPress(() => {
    slideAway();
    return true;
  });

  const swipe = Gesture.Pan()
    .activeOffsetX(10)
    .failOffsetY([-10, 10])
    .onBegin(({ absoluteX }) => {
      isHeld.set(absoluteX <= THIRD);
    })
    .onUpdate(({ translationX }) => {
      if (isHeld.get()) offset.set(Math.max(0, translationX));
    })
    .onEnd(({ translationX, velocityX }) => {
      const isThrown = Math.abs(translationX) > THIRD || Math.abs(velocityX) > THROWING_SPEED;
      if (isHeld.get() && isThrown) scheduleOnRN(slideAway);
      else offset.set(withSpring(0, { damping: 100, stiffness: 300 }));
    });

  const dimming = useAnimatedStyle(() => ({ opacity: (1 - offset.get() / SCREEN_WIDTH) * 0.8 }));
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const container = (
    <Animated.View {...view} style={[styles.container, { backgroundColor }, style, slide]} />
  );
  return (
    <View style={styles.host}>
      <Animated.View style={[styles.backdrop, dimming]} />
      {Platform.OS === 'ios' ? (
        <GestureDetector gesture={swipe}>{container}</GestureDetector>
      ) : (
        container
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  container: { flex: 1 },
});
