import { useRef } from 'react';
import { now } from '@/core/clock';
import { useRefState } from '@/core/hooks/useRefState';

/**
 * A lock that a burst of taps opens for good: each within `window` milliseconds of the one before,
 * but the last. The reference tells of it within the tap that opens it.
 */
export function useTapLock(taps: number, window = 1000) {
  const [isLocked, setLocked, locked] = useRefState(true);
  const burst = useRef({ count: 0, lastAt: 0 });

  function onLockTap() {
    const { count, lastAt } = burst.current;
    if (count === taps - 1) setLocked(false);
    else if (count === 0 || now() - lastAt <= window)
      burst.current = { count: count + 1, lastAt: now() };
    else burst.current = { count: 0, lastAt: 0 };
  }

  return [isLocked, onLockTap, locked] as const;
}
