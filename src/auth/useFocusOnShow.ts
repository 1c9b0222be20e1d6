import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback } from 'react';

/** Puts the cursor into a field once the screen has slid in. Not when it is left before. */
export function useFocusOnShow(field: RefObject<{ focus(): void } | null>) {
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => field.current?.focus(), 600);
      return () => clearTimeout(timer);
    }, [field]),
  );
}
