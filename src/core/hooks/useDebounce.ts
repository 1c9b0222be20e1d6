import { type DependencyList, useMemo } from 'react';
import { debounce } from '../async';
import { useLatest } from './useLatest';

/**
 * `debounce` for a screen. It runs the action of the latest render. It is made once, and anew (with
 * a fresh wait) when a dependency changes.
 */
export function useDebounce<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  wait = 300,
  dependencies: DependencyList = [],
) {
  const latest = useLatest(action);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when to make it anew.
  return useMemo(() => debounce((...args: Args) => latest.current(...args), wait), dependencies);
}
