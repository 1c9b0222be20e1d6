import { type DependencyList, useMemo, useRef } from 'react';

/** Like `useMemo`, but the factory is handed what it gave last time. */
export function useMemoEnhanced<T>(factory: (previous?: T) => T, dependencies: DependencyList): T {
  const last = useRef<T>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
  const value = useMemo(() => factory(last.current), dependencies);
  last.current = value;
  return value;
}
