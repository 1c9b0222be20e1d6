import { type DependencyList, useMemo } from 'react';
import { debounce } from '../async';

/** `debounce` for a screen: made once, and anew (with a fresh wait) when a dependency changes. */
export function useDebounce<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  wait = 300,
  dependencies: DependencyList = [],
) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when to make it anew.
  return useMemo(() => debounce(action, wait), dependencies);
}
