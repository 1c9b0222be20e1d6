import { useState } from 'react';
import { useWhenActive } from '@/ui/pager/useWhenActive';

const DOUBLE_TAP = 400;

/**
 * The pay button stands where the button stood that led to its page. It waits for this, so that the
 * second half of a double tap doesn't pay what the member hasn't seen.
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
