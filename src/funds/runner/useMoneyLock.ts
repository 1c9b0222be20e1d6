import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useObserved } from '@/core/observable';
import { taps } from '@/platform/display/taps';
import { moneyLock } from './moneyLock';

/**
 * The lock of a page that moves money. It lives as long as the page. A press counts only for what the finger was
 * put on: it is dropped when the page has shown another amount since.
 */
export function useMoneyLock(shown: string | number | undefined) {
  const [{ state, hold: holdLock, open }] = useState(moneyLock);
  useEffect(open, [open]);
  const changedAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever another amount shows.
  useLayoutEffect(() => {
    changedAt.current = performance.now();
  }, [shown]);
  const hold: typeof holdLock = async (press) =>
    (taps.touchedAt() ?? changedAt.current) < changedAt.current ? undefined : holdLock(press);
  const now = useObserved(state);
  return { hold, isBusy: now === 'busy', isTaken: now !== 'free' };
}
