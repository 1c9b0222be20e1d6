import { useEffect } from 'react';

/** Runs the callback of the first render, once, when the component goes away. */
export function useUnmountCallback(callback: () => unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first one counts.
  useEffect(() => () => void callback(), []);
}
