import { useLayoutEffect, useRef } from 'react';

/** A reference to the value of the latest drawing. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  }, [value]);
  return latest;
}
