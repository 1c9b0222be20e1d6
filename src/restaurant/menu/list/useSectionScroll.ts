import { useEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView,
} from 'react-native';
import type { MenuSelection } from './menuSelection';
import { sectionInView, sectionTop } from './sectionPlaces';

/** How long a section is in view before it counts. */
const GLANCE = 180;

/** Scrolls a menu's sections to the chosen one, and tells which one the member has scrolled to. */
export function useSectionScroll(selection: MenuSelection, sectionCount: number) {
  const { selectedMenu, destination, onDrag, onSectionSeen } = selection;
  const { menuIndex } = selectedMenu;
  const ref = useRef<ScrollView>(null);

  const [measured, setMeasured] = useState<Record<string, number>>({});
  const keyOf = (index: number) => `${menuIndex}/${index}`;
  const keys = Array.from({ length: sectionCount }, (_, index) => keyOf(index));
  const heights = keys.map((key) => measured[key] ?? 0);

  // Another menu's sections are measured only after they are drawn: the scroll waits for that.
  const top =
    destination && keys.every((key) => key in measured)
      ? sectionTop(heights, Math.min(destination.categoryIndex, sectionCount - 1))
      : undefined;
  useEffect(() => {
    if (!destination || top === undefined) return;
    const frame = requestAnimationFrame(() => ref.current?.scrollTo({ y: top, animated: true }));
    return () => cancelAnimationFrame(frame);
  }, [destination, top]);

  const glance = useRef<{ index: number; timer: ReturnType<typeof setTimeout> }>(undefined);
  useEffect(() => () => clearTimeout(glance.current?.timer), []);
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    const index = sectionInView(heights, contentOffset.y, layoutMeasurement.height);
    if (index < 0 || index === glance.current?.index) return;
    clearTimeout(glance.current?.timer);
    const timer = setTimeout(() => {
      glance.current = undefined;
      onSectionSeen(index);
    }, GLANCE);
    glance.current = { index, timer };
  }

  return {
    keyOf,
    measure: (index: number, { nativeEvent }: LayoutChangeEvent) => {
      const { height } = nativeEvent.layout;
      setMeasured((known) => ({ ...known, [keyOf(index)]: height }));
    },
    scrollProps: {
      ref,
      onScroll,
      scrollEventThrottle: 50,
      onScrollBeginDrag: onDrag,
      // A browser tells of no drag.
      ...(Platform.OS === 'web' && { onTouchMove: onDrag, onWheel: onDrag, onKeyDown: onDrag }),
    },
  };
}
