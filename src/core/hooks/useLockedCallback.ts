import { type DependencyList, useCallback, useRef } from 'react';

const nothing = () => {};

/**
 * A callback that can't run again before its action has called `unlock`. Nothing else releases it,
 * so an action that can fail unlocks in a `finally`.
 */
export function useLockedCallback<Args extends unknown[], Result>(
  factory: (unlock: () => void) => (...args: Args) => Result,
  dependencies: DependencyList = [],
): (...args: Args) => Result | typeof nothing {
  const locked = useRef(false);
  return useCallback((...args: Args) => {
    if (locked.current) return nothing;
    locked.current = true;
    const unlock = () => {
      locked.current = false;
    };
    return factory(unlock)(...args);
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when to make it anew.
  }, dependencies);
}
