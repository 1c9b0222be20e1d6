import { memo, useEffect, useMemo, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useDeferLoading } from '@/ui/deferLoading';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@/ui/theme';
import {
  type BurstParticle,
  createParticles,
  DURATION_MS,
  PIECE_H,
  PIECE_W,
  placeParticle,
} from './burstParticles';

const LAYER_LIFE = 2200;

type ConfettiBurstProps = {
  /** The first true starts the burst. There is no second one. */
  visible: boolean;
  particleCount?: number;
  originX?: number;
  originY?: number;
};

/** Gold confetti, thrown upwards from one point. */
export function ConfettiBurst({
  visible,
  particleCount = Platform.select({ ios: 100, android: 50, default: 80 }),
  originX = SCREEN_WIDTH / 2,
  originY = 0.4 * SCREEN_HEIGHT,
}: ConfettiBurstProps) {
  const isDeferred = useDeferLoading();
  const clock = useSharedValue(0);
  const [phase, setPhase] = useState<'waiting' | 'flying' | 'over'>('waiting');
  if (visible && phase === 'waiting') setPhase('flying');
  const isFlying = phase === 'flying';

  useEffect(() => {
    if (!isFlying) return;
    clock.set(withTiming(1, { duration: DURATION_MS, easing: Easing.linear }));
    const timer = setTimeout(() => setPhase('over'), LAYER_LIFE);
    return () => clearTimeout(timer);
  }, [isFlying, clock]);

  const pieces = useMemo(
    () => (isFlying && !isDeferred ? createParticles(particleCount) : []),
    [isFlying, isDeferred, particleCount],
  );
  if (pieces.length === 0) return null;
  return (
    <View testID="burst-host" aria-hidden style={styles.layer}>
      {pieces.map((piece) => (
        <Piece key={piece.id} {...{ piece, clock, originX, originY }} />
      ))}
    </View>
  );
}

type PieceProps = {
  piece: BurstParticle;
  clock: SharedValue<number>;
  originX: number;
  originY: number;
};

const Piece = memo(function Piece({ piece, clock, originX, originY }: PieceProps) {
  const flight = useAnimatedStyle(() => {
    const { x, y, rotation, opacity } = placeParticle(piece, clock.get());
    return {
      opacity,
      transform: [
        { translateX: originX + x },
        { translateY: originY + y },
        { rotate: `${rotation}deg` },
      ],
    };
  });
  return (
    <Animated.View
      testID="burst-particle"
      style={[styles.piece, { backgroundColor: piece.color }, flight]}
    />
  );
});

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 999_999, overflow: 'hidden', pointerEvents: 'none' },
  piece: {
    position: 'absolute',
    top: -PIECE_H / 2,
    left: -PIECE_W / 2,
    width: PIECE_W,
    height: PIECE_H,
    borderRadius: 1.5,
  },
});
