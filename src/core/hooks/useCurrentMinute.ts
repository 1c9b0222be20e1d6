import { useEffect, useReducer } from 'react';
import { now } from '../clock';

const MINUTE = 60_000;

/** When the present minute began. It draws a screen at rest anew, whose texts change by the minute. */
export function useCurrentMinute(): number {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const timer = setTimeout(redraw, MINUTE - (now() % MINUTE));
    return () => clearTimeout(timer);
  });
  return now() - (now() % MINUTE);
}
