import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';

export type SpinnerType = 'ThreeBounce' | 'Pulse' | 'Bounce';

type SpinnerProps = { type?: SpinnerType; size?: number; color: string };

/** Something is going on. */
export function Spinner({ type = 'ThreeBounce', size = 50, color }: SpinnerProps) {
  const isStill = useReducedMotion();
  const motion = (animation: CSSAnimationProperties) => !isStill && { ...endless, ...animation };
  const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  const dot = { width: size / 3, height: size / 3, borderRadius: size / 6, backgroundColor: color };

  return (
    <View
      style={[styles.box, { width: size, height: size }]}
      role="progressbar"
      aria-label="Loading"
    >
      {type === 'ThreeBounce' &&
        [0, 160, 320].map((delay) => (
          <Animated.View
            key={delay}
            style={[dot, motion({ animationName: bounce, animationDelay: delay - 320 })]}
          />
        ))}
      {type === 'Pulse' && <Animated.View style={[disc, motion({ animationName: pulse })]} />}
      {type === 'Bounce' &&
        [0, 700].map((delay) => (
          <Animated.View
            key={delay}
            style={[styles.layered, disc, motion({ animationName: swell, animationDelay: -delay })]}
          />
        ))}
    </View>
  );
}

const endless = {
  animationDuration: 1400,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const bounce = {
  '0%': { transform: [{ scale: 0 }] },
  '40%': { transform: [{ scale: 1 }] },
  '80%': { transform: [{ scale: 0 }] },
  '100%': { transform: [{ scale: 0 }] },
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

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  layered: { position: 'absolute', opacity: 0.6 },
});
