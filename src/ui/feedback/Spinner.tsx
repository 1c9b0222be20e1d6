import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useEndlessMotion } from '../useEndlessMotion';

export type SpinnerType = 'ThreeBounce' | 'Pulse' | 'Bounce' | 'WanderingCubes';

type SpinnerProps = { type?: SpinnerType; size?: number; color: string };

/** Something is going on. */
export function Spinner({ type: wanted = 'ThreeBounce', size = 50, color }: SpinnerProps) {
  // Whoever wants no motion sees dots that fade in place.
  const isStill = useReducedMotion();
  const type = isStill ? 'ThreeBounce' : wanted;
  const endless = useEndlessMotion();
  const motion = (animationName: Keyframes, animationDelay = 0) => ({
    ...endless,
    ...round,
    animationName,
    animationDelay,
  });
  const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  const dot = { ...disc, width: size / 4, height: size / 4 };
  const cube = { width: size * 0.3, height: size * 0.3, backgroundColor: color };

  return (
    <View
      style={[styles.box, { width: size, height: size }]}
      role="progressbar"
      aria-label="Loading"
    >
      {type === 'ThreeBounce' &&
        [0, 160, 320].map((delay) => (
          <Animated.View key={delay} style={[dot, motion(isStill ? fade : bounce, delay - 320)]} />
        ))}
      {type === 'Pulse' && <Animated.View style={[disc, motion(pulse)]} />}
      {type === 'Bounce' &&
        [0, 700].map((delay) => (
          <Animated.View key={delay} style={[styles.layered, disc, motion(swell, -delay)]} />
        ))}
      {type === 'WanderingCubes' &&
        [0, 700].map((delay) => (
          <Animated.View
            key={delay}
            style={[styles.cube, cube, motion(wanderAround(size * 0.7), -delay)]}
          />
        ))}
    </View>
  );
}

const round = {
  animationDuration: 1400,
  animationTimingFunction: 'ease-in-out',
} as const;

const bounce = {
  '0%': { opacity: 0.4, transform: [{ scale: 0.5 }] },
  '40%': { opacity: 1, transform: [{ scale: 1 }] },
  '80%': { opacity: 0.4, transform: [{ scale: 0.5 }] },
  '100%': { opacity: 0.4, transform: [{ scale: 0.5 }] },
};

const fade = {
  '0%': { opacity: 0.3 },
  '40%': { opacity: 1 },
  '80%': { opacity: 0.3 },
  '100%': { opacity: 0.3 },
};

const pulse = {
  from: { opacity: 1, transform: [{ scale: 0 }] },
  to: { opacity: 0, transform: [{ scale: 1 }] },
};

const swell = {
  '0%': { transform: [{ scale: 0 }] },
  '50%': { transform: [{ scale: 1 }] },
  '100%': { transform: [{ scale: 0 }] },
};

/** Around a square, clockwise. Two cubes half a round apart never meet. */
const wanderAround = (way: number) => ({
  '0%': { transform: [{ translateX: 0 }, { translateY: 0 }, { rotate: '0deg' }, { scale: 1 }] },
  '25%': {
    transform: [{ translateX: way }, { translateY: 0 }, { rotate: '90deg' }, { scale: 0.6 }],
  },
  '50%': {
    transform: [{ translateX: way }, { translateY: way }, { rotate: '180deg' }, { scale: 1 }],
  },
  '75%': {
    transform: [{ translateX: 0 }, { translateY: way }, { rotate: '270deg' }, { scale: 0.6 }],
  },
  '100%': { transform: [{ translateX: 0 }, { translateY: 0 }, { rotate: '360deg' }, { scale: 1 }] },
});

type Keyframes =
  typeof bounce | typeof fade | typeof pulse | typeof swell | ReturnType<typeof wanderAround>;

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 5, alignItems: 'center', justifyContent: 'center' },
  layered: { position: 'absolute', opacity: 0.6 },
  cube: { position: 'absolute', top: 0, left: 0, borderRadius: 3 },
});
