import { type EffectCallback, useEffect } from 'react';
import { useLatest } from '@/core/hooks/useLatest';

/** Runs an effect each time its page comes to the top, and cleans up when the page is covered. */
export function useWhenActive(isActive: boolean, effect: EffectCallback) {
  const latest = useLatest(effect);
  useEffect(() => (isActive ? latest.current() : undefined), [isActive, latest]);
}
