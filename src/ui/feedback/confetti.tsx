import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useDeferLoading } from '../deferLoading';
import { randomId } from '../modals/randomId';
import { SCREEN_HEIGHT, SCREEN_WIDTH, useTheme } from '../theme';
import {
  burstTimes,
  type ConfettiOptions,
  type ConfettiPiece,
  createPieces,
  placePiece,
} from './confettiPieces';

type ShowConfetti = (options?: ConfettiOptions) => void;

/** The one layer that shows confetti, once it has been drawn. */
const layer: { showConfetti?: ShowConfetti } = {};

const showConfetti: ShowConfetti = (options) => layer.showConfetti?.(options);
const confetti = { showConfetti };

/** Celebrates with a shower of flakes. Bursts wait for each other. */
export const useConfetti = () => confetti;

export function ConfettiProvider() {
  const { accentColor } = useTheme();
  const isDeferred = useDeferLoading();
  const [burst, setBurst] = useState<ConfettiOptions>();
  const clock = useSharedValue(0);

  useEffect(() => {
    const waiting: ConfettiOptions[] = [];
    let timer: ReturnType<typeof setTimeout> | undefined;

    const start = (next?: ConfettiOptions) => {
      setBurst(next);
      timer = undefined;
      if (!next) return;
      const { dropDuration, fallDuration } = burstTimes(next);
      const duration = dropDuration + fallDuration;
      clock.set(0);
      clock.set(withTiming(duration, { duration, easing: Easing.linear }));
      timer = setTimeout(() => start(waiting.shift()), duration);
    };
    layer.showConfetti = (options) => {
      const next = { id: randomId(), ...options };
      if (timer) waiting.push(next);
      else start(next);
    };
    return () => clearTimeout(timer);
  }, [clock]);

  const pieces = useMemo(
    () => (burst && !isDeferred ? createPieces(burst, accentColor, SCREEN_WIDTH) : []),
    [burst, isDeferred, accentColor],
  );
  if (!burst) return null;
  return (
    <View style={styles.layer} aria-hidden>
      {pieces.map((piece) => (
        <ConfettiPath key={`${burst.id}-${piece.dropDelay}`} clock={clock} piece={piece} />
      ))}
    </View>
  );
}

/** One piece. Each is a view of its own, which the device moves without drawing it again. */
function ConfettiPath({ clock, piece }: { clock: SharedValue<number>; piece: ConfettiPiece }) {
  const fall = useAnimatedStyle(() => {
    const { x, y, rotation } = placePiece(piece, clock.get(), SCREEN_HEIGHT);
    return { transform: [{ translateX: x }, { translateY: y }, { rotate: `${rotation}deg` }] };
  });
  return (
    <Animated.View style={[styles.piece, fall]}>
      <ConfettiPathShape shape={piece.shape} fill={piece.color} />
    </Animated.View>
  );
}

const outlines = {
  1: 'M3 0 10 4.5 7 14 0 9.5z',
  2: 'M0 5.5C4 0 8 9 12 4S18 1 20 3.5L17.5 10C13 6.5 11 14 6.5 11.5S2 13 0 5.5z',
  3: 'M1.5 0 11 2 9 9 0 6.5z',
};

export const ConfettiPathShape = ({ shape, fill }: { shape: 1 | 2 | 3; fill: string }) => (
  <Svg width={20} height={14}>
    <Path d={outlines[shape]} fill={fill} fillRule="evenodd" />
  </Svg>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 10_000_000,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  piece: { position: 'absolute', top: 0, left: 0 },
});
