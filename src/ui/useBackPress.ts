import { useEffect, useLayoutEffect } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { onBackPress } from '@/platform/system/backPress';

/** Answers the phone's own "back" and the Escape key while the caller is shown. True uses it up. */
export function useBackPress(listener: () => boolean) {
  const latest = useLatest(listener);
  useEffect(() => onBackPress(() => latest.current()), [latest]);
}

/** The same for a frame: the content inside is asked first. */
export function useBackPressAround(listener: () => boolean) {
  const latest = useLatest(listener);
  // Listeners are asked latest first, and a layout effect comes before all effects of the content.
  useLayoutEffect(() => onBackPress(() => latest.current()), [latest]);
}
