import { useState } from 'react';
import { useWhenActive } from './useWhenActive';

/** Its second half comes within this time, in milliseconds. */
export const DOUBLE_TAP = 400;

/**
 * False for a moment after a page has come to the top. The pager lets no press through to the page
 * before. A button that a page draws outside of itself has to wait for this.
 */
export function useIsPastDoubleTap(isActive: boolean): boolean {
  const [isPast, setPast] = useState(false);
  useWhenActive(isActive, () => {
    const timer = setTimeout(() => setPast(true), DOUBLE_TAP);
    return () => {
      clearTimeout(timer);
      setPast(false);
    };
  });
  return isPast;
}
