import { useEffect, useEffectEvent, useRef } from 'react';
import { type Coordinates, getDistance } from './ruler';

/** In miles. Nobody gets so far between two fixes. */
const ANOTHER_TOWN = 10;

/**
 * Tells when the member turns out to be elsewhere: a phone starts with the position of its last use,
 * or with none, and finds itself some seconds later.
 */
export function useRelocation(
  position: Coordinates | undefined,
  onRelocation: (position: Coordinates) => void,
) {
  const last = useRef(position);
  const tell = useEffectEvent(onRelocation);
  useEffect(() => {
    const before = last.current;
    if (!position) return;
    last.current = position;
    if (position === before) return;
    if (!before || getDistance(before, position, 'miles') > ANOTHER_TOWN) tell(position);
  }, [position]);
}
