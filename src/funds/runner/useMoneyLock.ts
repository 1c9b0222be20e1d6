import { useEffect, useState } from 'react';
import { useObserved } from '@/core/observable';
import { moneyLock } from './moneyLock';

/** The lock of a page that moves money. It lives as long as the page. */
export function useMoneyLock() {
  const [{ state, hold, open }] = useState(moneyLock);
  useEffect(open, [open]);
  const now = useObserved(state);
  return { hold, isBusy: now === 'busy', isTaken: now !== 'free' };
}
