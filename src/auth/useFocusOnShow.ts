import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback } from 'react';
import { Platform, TextInput } from 'react-native';

const fieldInUse = () =>
  Platform.OS === 'web'
    ? document.querySelector('input:focus')
    : TextInput.State.currentlyFocusedInput();

/**
 * Puts the cursor into a field once the screen has slid in. Not when the member has left by then, or
 * has begun with another field.
 */
export function useFocusOnShow(field: RefObject<{ focus(): void } | null>) {
  useFocusEffect(
    useCallback(() => {
      const before = fieldInUse();
      const timer = setTimeout(() => {
        const inUse = fieldInUse();
        if (!inUse || inUse === before) field.current?.focus();
      }, 600);
      return () => clearTimeout(timer);
    }, [field]),
  );
}
