import { useEffect } from 'react';
import { observable } from '@/core/observable';

/** Whether a rail's overlay is open anywhere. */
export const EXPANDED_CAROUSEL_OPEN = observable(false);

/** There can be two: one on the home tab, and one in a modal over it. */
let openCount = 0;

function count(change: number) {
  openCount += change;
  EXPANDED_CAROUSEL_OPEN.set(openCount > 0);
}

export const useCountAsExpanded = () =>
  useEffect(() => {
    count(1);
    return () => count(-1);
  }, []);
