import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { Path, type SvgProps } from 'react-native-svg';
import CheckmarkIcon, { tick } from './Checkmark';

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** Longer than the tick: shifted by a whole dash, the tick lies in the gap. */
const DASH = 18;

type AnimatedCheckmarkProps = SvgProps & { animationDelay?: number; animationDuration?: number };

/** The disc pops up, and the tick is drawn on it. To play it again, mount it anew. */
export default function AnimatedCheckmark({
  animationDelay: delay = 300,
  animationDuration: duration = 400,
  ...drawing
}: AnimatedCheckmarkProps) {
  const scale = useSharedValue(0);
  const dashOffset = useSharedValue(DASH);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the entrance keeps its first timing.
  useEffect(() => {
    const pop = { duration: 0.5 * duration, easing: Easing.out(Easing.back(1.4)) };
    const draw = { duration: 0.65 * duration, easing: Easing.out(Easing.ease) };
    scale.set(withDelay(delay, withTiming(1, pop)));
    dashOffset.set(withDelay(delay + 0.35 * duration, withTiming(0, draw)));
    return () => {
      cancelAnimation(scale);
      cancelAnimation(dashOffset);
    };
  }, []);

  const growing = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const drawn = useAnimatedProps(() => ({ strokeDashoffset: dashOffset.get() }));
  return (
    <Animated.View style={growing}>
      <CheckmarkIcon {...drawing}>
        <AnimatedPath d={tick} strokeDasharray={[DASH, DASH]} animatedProps={drawn} />
      </CheckmarkIcon>
    </Animated.View>
  );
}
