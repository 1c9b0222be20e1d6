import { useCallback, useEffect, useRef, useState } from 'react';
import { useNetInfo } from '@/domain/networkMonitor';

/** The ids of the news that the member has put away. They last as long as the caller. */
export function useDismissedNews() {
  const [ids, setIds] = useState<string[]>([]);
  const dismiss = useCallback((id: string) => setIds((held) => [...held, id]), []);
  const bringBack = useCallback(
    (...kinds: string[]) =>
      setIds((held) => {
        const kept = held.filter((id) => !kinds.some((kind) => id.startsWith(kind)));
        return kept.length === held.length ? held : kept;
      }),
    [],
  );

  // The next outage is news again.
  const { isInternetReachable } = useNetInfo();
  const wasUnreachable = useRef(isInternetReachable !== true);
  useEffect(() => {
    if (isInternetReachable === false) wasUnreachable.current = true;
    if (!isInternetReachable || !wasUnreachable.current) return;
    wasUnreachable.current = false;
    bringBack('network', 'wifi-available');
  }, [isInternetReachable, bringBack]);

  return { ids, dismiss, bringBack };
}
