import { useEffect, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  Easing,
  useReducedMotion,
  useSharedValue,
  type WithTimingConfig,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/core/hooks/useLatest';
import { modulo, pageAfterDrag } from './paging';

export const AUTOPLAY_PERIOD = 3000;

const autoplaySlide = { duration: 800, easing: Easing.inOut(Easing.ease) };
const swipeSlide = { duration: 250, easing: Easing.out(Easing.ease) };
const snapBack = { duration: 200 };

type PagerOptions = {
  count: number;
  /** The pictures may play by themselves. */
  isVisible: boolean;
  canDrag: boolean;
  onDragChange: (isDragging: boolean) => void;
};

/** Moves a ring of pictures: by itself, until the member has once swiped it. */
export function usePicturePager({ count, isVisible, canDrag, onDragChange }: PagerOptions) {
  const [chosenIndex, setIndex] = useState(0);
  const [wasSwiped, setSwiped] = useState(false);
  const isStill = useReducedMotion();
  const isPlaying = isVisible && count > 1 && !wasSwiped && !isStill;
  const activeIndex = Math.max(0, Math.min(chosenIndex, count - 1));

  const containerWidth = useSharedValue(0);
  const scrollX = useSharedValue(0);
  /** Absent while no finger holds the pictures. */
  const dragStart = useSharedValue<number | undefined>(undefined);

  function commitSwipe(index: number) {
    setSwiped(true);
    setIndex(index);
  }

  /** A slide that is interrupted commits nothing. */
  function slideTo(page: number, slide: WithTimingConfig, commit: (index: number) => void) {
    'worklet';
    scrollX.set(
      withTiming(page * containerWidth.get(), slide, (isFinished) => {
        if (!isFinished) return;
        const index = modulo(page, count);
        scrollX.set(index * containerWidth.get());
        scheduleOnRN(commit, index);
      }),
    );
  }

  const advance = useLatest(() => {
    if (dragStart.get() !== undefined) return;
    if (containerWidth.get() === 0) setIndex(modulo(activeIndex + 1, count));
    else slideTo(activeIndex + 1, autoplaySlide, setIndex);
  });
  useEffect(() => {
    if (!isPlaying) return;
    const timer = setInterval(() => advance.current(), AUTOPLAY_PERIOD);
    return () => clearInterval(timer);
  }, [isPlaying, advance]);

  const rewinds = !isVisible && !wasSwiped;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a slide has put a new index in its place already.
  useEffect(() => {
    const index = rewinds ? 0 : activeIndex;
    scrollX.set(index * containerWidth.get());
    setIndex(index);
  }, [rewinds, count]);

  const drag = Gesture.Pan()
    .enabled(canDrag && count > 1)
    .maxPointers(1)
    .activeOffsetX([-6, 6])
    .failOffsetY([-12, 12])
    .onStart(() => {
      cancelAnimation(scrollX);
      dragStart.set(scrollX.get());
      scheduleOnRN(onDragChange, true);
    })
    .onUpdate(({ translationX }) => scrollX.set((dragStart.get() ?? 0) - translationX))
    .onEnd((release, isReleased) => {
      const page = isReleased
        ? pageAfterDrag(activeIndex, containerWidth.get(), release)
        : activeIndex;
      if (page === activeIndex) scrollX.set(withTiming(page * containerWidth.get(), snapBack));
      else slideTo(page, swipeSlide, commitSwipe);
    })
    .onFinalize(() => {
      dragStart.set(undefined);
      scheduleOnRN(onDragChange, false);
    });

  function setWidth(measured: number) {
    containerWidth.set(measured);
    scrollX.set(activeIndex * measured);
  }

  return { activeIndex, isPlaying, containerWidth, scrollX, drag, setWidth };
}
