import { useEffect, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

const SHIMMER_WIDTH = 250;
const PAUSE = 100;

/** Moves a band of light across a tile, again and again, once the tile is measured. */
export function useShimmer(delay = 0, duration = 6000) {
  const [tileDims, setTileDims] = useState({ width: 0, height: 0 });
  const position = useSharedValue(-SHIMMER_WIDTH);
  const { width } = tileDims;

  useEffect(() => {
    if (width <= 0) return;
    const sweep = withSequence(
      withTiming(width + SHIMMER_WIDTH, { duration, easing: Easing.inOut(Easing.ease) }),
      withDelay(PAUSE, withTiming(-SHIMMER_WIDTH, { duration: 0 })),
    );
    position.set(-SHIMMER_WIDTH);
    position.set(withDelay(delay, withRepeat(sweep, -1)));
    return () => cancelAnimation(position);
  }, [width, delay, duration, position]);

  const shimmerStyle = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() }] }));
  return { shimmerStyle, tileDims, setTileDims, SHIMMER_WIDTH };
}
