import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/** For a query's `notifyOnChangeProps`: it draws its screen anew only while that has the focus. */
export function useFocusNotifyOnChangeProps<Name extends string>(names: Name[] | (() => Name[])) {
  const hasFocus = useRef(true);
  useFocusEffect(
    useCallback(() => {
      hasFocus.current = true;
      return () => {
        hasFocus.current = false;
      };
    }, []),
  );
  return (): Name[] => {
    if (!hasFocus.current) return [];
    return typeof names === 'function' ? names() : names;
  };
}
