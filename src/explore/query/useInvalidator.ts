import { useEffect, useState } from 'react';
import { now } from '@/core/clock';

/** For so many milliseconds the answers about a search hold. Then it is made anew. */
export const SEARCH_LIFETIME = 300_000;

/** A time stamp that is renewed every so many milliseconds, for as long as the caller is shown. */
export function useInvalidator(interval: number): number {
  const [stamp, setStamp] = useState(now);
  useEffect(() => {
    if (interval <= 0) return;
    const timer = setInterval(() => setStamp(now()), interval);
    return () => clearInterval(timer);
  }, [interval]);
  return stamp;
}
