import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useDeferLoading } from '@/ui/deferLoading';
import { ConfettiPathShape } from '@/ui/feedback/confetti';
import { SCREEN_HEIGHT, useTheme } from '@/ui/theme';
import { type CannonPiece, createCannonPiece, verticalFunction } from './cannonPieces';

type ConfettiCannonProps = {
  /** True fires, false makes it ready again. */
  enabled: SharedValue<boolean>;
  duration?: number;
  maxHeight?: number;
  delay?: number;
  confettiCount?: number;
  /** On a clock from 0 to 1: when the pieces begin to fade, and when they are back on their line. */
  fadeOutThreshold?: number;
  xIntercept?: number;
};

/** Shoots confetti upward from where it stands. It takes no room. */
export const ConfettiCannon = memo(function ConfettiCannon({
  enabled,
  duration = 4000,
  maxHeight = 160,
  delay = 0,
  confettiCount = 250,
  fadeOutThreshold = 0.8,
  xIntercept = 0.8,
}: ConfettiCannonProps) {
  const { accentColor: accent } = useTheme();
  const isDeferred = useDeferLoading();
  const clock = useSharedValue(0);
  const pieces = useMemo(
    () =>
      Array.from({ length: isDeferred ? 0 : confettiCount }, () =>
        createCannonPiece({ accent, maxHeight, reach: SCREEN_HEIGHT / 2 }),
      ),
    [isDeferred, confettiCount, accent, maxHeight],
  );
  useAnimatedReaction(
    () => enabled.get(),
    (fires) =>
      clock.set(fires ? withDelay(delay, withTiming(1, { duration, easing: Easing.linear })) : 0),
  );

  const flight = { clock, enabled, fadeOutThreshold, xIntercept };
  return (
    <View aria-hidden style={styles.muzzle}>
      {pieces.map((piece, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces never change places.
        <ConfettiPath key={index} piece={piece} {...flight} />
      ))}
    </View>
  );
});

type ConfettiPathProps = {
  piece: CannonPiece;
  clock: SharedValue<number>;
  enabled: SharedValue<boolean>;
  fadeOutThreshold: number;
  xIntercept: number;
};

/** One piece. Each is a view of its own, which the device moves without drawing it again. */
export function ConfettiPath(props: ConfettiPathProps) {
  const { piece, clock, enabled, fadeOutThreshold, xIntercept } = props;
  const motion = useAnimatedStyle(() => {
    const time = clock.get();
    return {
      opacity:
        time > fadeOutThreshold ? (1 - time) / (1 - fadeOutThreshold) : Number(enabled.get()),
      transform: [
        { translateX: time * piece.maxX + piece.offset },
        { translateY: verticalFunction(time, piece.maxY, xIntercept) },
        { rotate: `${time * piece.maxZ}deg` },
      ],
    };
  });
  return (
    <Animated.View style={[styles.piece, motion]}>
      <ConfettiPathShape shape={piece.shape} fill={piece.color} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  muzzle: { alignSelf: 'center', width: 0, height: 0, pointerEvents: 'none' },
  piece: { position: 'absolute', width: 20, height: 14, transformOrigin: 'top left' },
});
