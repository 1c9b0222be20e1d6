import { useEffect, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

/** When the check mark has all but risen out of the way. */
export const FIRST_ENTRY = 2300;

const ENTRY_OFFSET = 40;

export type Entry = ReturnType<typeof useEntry>;

/** Entries of up to four blocks, each of which fades in and rises to its place after its delay. */
export const useStaggeredEntry = (delays: [number, number?, number?, number?]) =>
  [useEntry(delays[0]), useEntry(delays[1]), useEntry(delays[2]), useEntry(delays[3])] as const;

function useEntry(delay: number | undefined) {
  const opacity = useSharedValue(0);
  const offset = useSharedValue(ENTRY_OFFSET);
  const [hasEntered, setEntered] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the entrance keeps its first timing.
  useEffect(() => {
    if (delay === undefined) return;
    const fade = { duration: 400, easing: Easing.out(Easing.ease) };
    const rise = { duration: 500, easing: Easing.out(Easing.cubic) };
    opacity.set(withDelay(delay, withTiming(1, fade)));
    offset.set(withDelay(delay, withTiming(0, rise)));
    const entry = setTimeout(() => setEntered(true), delay);
    return () => {
      clearTimeout(entry);
      cancelAnimation(opacity);
      cancelAnimation(offset);
    };
  }, []);

  const motion = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: offset.get() }],
  }));
  return { motion, hasEntered };
}
