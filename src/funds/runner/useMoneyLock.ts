import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useObserved } from '@/core/observable';
import { taps } from '@/platform/display/taps';
import { type MoneyLock, moneyLock } from './moneyLock';

/**
 * For whoever keeps a choice or a basket for several pages: its lock lives as long, so that a member who goes back
 * from the payment page, and returns to it, finds it as it was. Another bill or basket has a lock of its own: whoever
 * goes on to one has left the first.
 */
export function useLastingLock(subject?: string, place?: number): MoneyLock {
  const [held, setHeld] = useState(() => ({ subject, place, lock: moneyLock() }));
  // Whoever has only gone back to the check number is told there what became of the bill.
  const isBack = subject === undefined && held.place === place;
  if (held.subject !== subject && !isBack) setHeld({ subject, place, lock: moneyLock() });
  const { lock } = held;
  const { open } = lock;
  useEffect(open, [open]);
  return lock;
}

/**
 * The lock of a page that moves money: its own, or a lasting one. A press counts only for what the finger was put
 * on: it is dropped when the page has shown another amount since.
 */
export function useMoneyLock(shown: string | number | undefined, lasting?: MoneyLock) {
  const own = useLastingLock();
  const { state, hold: holdLock } = lasting ?? own;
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
