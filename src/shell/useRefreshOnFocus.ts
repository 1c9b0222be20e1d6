import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/**
 * Refreshes whenever the member comes back to the screen, but not as it first shows. Another function
 * counts as a coming back too, so hand it one that stays the same.
 */
export function useRefreshOnFocus(refresh: () => unknown) {
  const isFirst = useRef(true);
  useFocusEffect(
    useCallback(() => {
      if (isFirst.current) isFirst.current = false;
      else refresh();
    }, [refresh]),
  );
}
