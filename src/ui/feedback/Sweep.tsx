import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { hexWithOpacity } from '@/core/colors';
import { useEndlessMotion } from '../useEndlessMotion';

type SweepProps = Pick<LinearGradientProps, 'start' | 'end'> & {
  /** The width of the view that it crosses. */
  across: number;
  /** Its own width. */
  band: number;
  color: string;
  /** The opacity in its middle. */
  strength?: number;
  duration?: number;
  pause?: number;
  easing?: 'linear' | 'ease-in-out';
};

/** A band of light that crosses its view from left to right, again and again. */
export function Sweep({
  across,
  band,
  color,
  strength = 1,
  duration = 3000,
  pause = 100,
  easing = 'ease-in-out',
  start = { x: 0, y: 0 },
  end = { x: 1, y: 0 },
}: SweepProps) {
  const endless = useEndlessMotion();
  if (useReducedMotion() || across === 0) return null;
  const clear = hexWithOpacity(color, 0);
  const beyond = { transform: [{ translateX: across + band }] };
  return (
    <Animated.View
      // It starts over when the view has another width.
      key={across}
      style={[
        styles.band,
        endless,
        {
          width: band,
          animationName: {
            from: { transform: [{ translateX: -band }] },
            ...(pause > 0 && { [duration / (duration + pause)]: beyond }),
            to: beyond,
          },
          animationDuration: duration + pause,
          animationTimingFunction: easing,
        },
      ]}
    >
      <LinearGradient
        colors={[clear, hexWithOpacity(color, strength), clear]}
        start={start}
        end={end}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, pointerEvents: 'none' },
});
