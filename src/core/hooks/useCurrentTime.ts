import { useEffect, useReducer } from 'react';
import { useAppStateStore } from '../appState';
import { now } from '../clock';

export const MINUTE = 60_000;

/**
 * The present moment, for a screen at rest whose texts follow it. The screen is drawn anew at each whole minute,
 * or at each that lies whole minutes before the `end`, and when the app comes back to the front.
 */
export function useCurrentTime(end?: number): number {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useAppStateStore();
  useEffect(() => {
    const second = (end || 0) % MINUTE;
    const untilChange = (second - (now() % MINUTE) + MINUTE) % MINUTE;
    // At the whole minute itself, as many minutes are left as before.
    const timer = setTimeout(redraw, untilChange + 1);
    return () => clearTimeout(timer);
  });
  return now();
}
