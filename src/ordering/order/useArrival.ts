import { afterInteractions } from '@/core/async';
import { useWhenActive } from '@/ui/pager/useWhenActive';

/** Runs each time the page has come to the top and the motion is over, unless it is covered again by then. */
export function useArrival(isActive: boolean, arrive: () => void) {
  useWhenActive(isActive, () => {
    let isOnTop = true;
    afterInteractions(() => isOnTop && arrive());
    return () => {
      isOnTop = false;
    };
  });
}
