import { useEffect } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { TabEventEmitter } from '@/shell/tabBar';

/** Runs at each press on the home tab's button. */
export function useHomeTabPress(onPress: () => void) {
  const latest = useLatest(onPress);
  useEffect(
    () =>
      TabEventEmitter.registerListener(({ screenName }) => {
        if (screenName === 'Discovery') latest.current();
      }).remove,
    [latest],
  );
}
