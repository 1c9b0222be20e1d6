import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { AUTOPLAY_PERIOD } from './usePicturePager';

type SegmentBarProps = { active: boolean; shouldAnimate: boolean };

const resize = { duration: 200, easing: Easing.inOut(Easing.ease) };

/** Stands for one picture of a card. That of the shown one is longer, and fills while it plays. */
export const SegmentBar = memo(function SegmentBar({ active, shouldAnimate }: SegmentBarProps) {
  const filled = useSharedValue(active && !shouldAnimate ? 1 : 0);
  useEffect(() => {
    filled.set(active && !shouldAnimate ? 1 : 0);
    if (active && shouldAnimate) filled.set(withTiming(1, { duration: AUTOPLAY_PERIOD }));
  }, [active, shouldAnimate, filled]);

  const track = useAnimatedStyle(() => ({ width: withTiming(active ? 24 : 8, resize) }));
  const fill = useAnimatedStyle(() => ({ transform: [{ scaleX: filled.get() }] }));
  return (
    <Animated.View style={[styles.track, track]}>
      <Animated.View style={[styles.fill, fill]} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  track: {
    height: 2,
    borderRadius: 1,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  fill: { flex: 1, backgroundColor: 'white', transformOrigin: 'left' },
});
