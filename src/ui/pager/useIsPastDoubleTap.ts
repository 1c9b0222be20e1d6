import { useState } from 'react';
import { useWhenActive } from './useWhenActive';

export const DOUBLE_TAP = 400;

/**
 * A page's button stands where the button stood that led to the page. It waits for this, so that the
 * second half of a double tap doesn't skip the page, or pay what the member hasn't seen.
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
