import { type RefObject, useCallback, useRef, useState } from 'react';

type Update<T> = T | ((latest: T) => T);

/** State whose latest value can be read at once, by code that runs between two drawings. */
export function useRefState<T>(initial: T): [T, (update: Update<T>) => void, RefObject<T>] {
  const [state, setState] = useState(initial);
  const latest = useRef(state);
  const set = useCallback((update: Update<T>) => {
    latest.current =
      typeof update === 'function' ? (update as (latest: T) => T)(latest.current) : update;
    // In a function of its own, since the value may itself be a function.
    const value = latest.current;
    setState(() => value);
  }, []);
  return [state, set, latest];
}
