import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether the screen around the caller is the one in front. Outside of all screens it always is. */
export function useIsInView(): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (draw: () => void) => {
      const endings = [
        navigation?.addListener('focus', draw),
        navigation?.addListener('blur', draw),
      ];
      return () => {
        for (const end of endings) end?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
