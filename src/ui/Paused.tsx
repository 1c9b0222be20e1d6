import type { Store } from '@reduxjs/toolkit';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Provider, useStore } from 'react-redux';

type PausedProps = { isPaused: boolean; children?: ReactNode };

/**
 * While it is paused, neither the view around it nor a change of the store draws what stands inside.
 * What has changed meanwhile shows as soon as it goes on. Effects and timers inside keep running.
 *
 * Suspending the content would do the same, but React 19.2 tries again without end once two places are
 * suspended for good.
 */
export function Paused({ isPaused, children }: PausedProps) {
  const outer = useStore();
  const [pausable] = useState(() => createPausableStore(outer));
  const shown = useRef(children);
  if (!isPaused) shown.current = children;
  useLayoutEffect(() => pausable.setPaused(isPaused), [pausable, isPaused]);
  return <Provider store={pausable.store}>{shown.current}</Provider>;
}

/** The same store, whose news can be held back. */
export function createPausableStore(outer: Store) {
  let isPaused = false;
  const waiting = new Set<() => void>();
  const store: Store = {
    ...outer,
    subscribe(listener) {
      const unsubscribe = outer.subscribe(() => {
        if (isPaused) waiting.add(listener);
        else listener();
      });
      return () => {
        waiting.delete(listener);
        unsubscribe();
      };
    },
  };
  return {
    store,
    setPaused(next: boolean) {
      isPaused = next;
      if (isPaused) return;
      const late = [...waiting];
      waiting.clear();
      for (const listener of late) listener();
    },
  };
}
