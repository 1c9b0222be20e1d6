import { useEffect, useState } from 'react';
import { afterInteractions } from '@/core/async';

/** True while heavy parts should wait: until the thread has time for them, and then a little more. */
export function useDeferLoading({ additionalDelay = 0 } = {}) {
  const [isDeferred, setDeferred] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the delay at the first drawing counts.
  useEffect(() => {
    let isGone = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    afterInteractions(() => {
      if (!isGone) timer = setTimeout(() => setDeferred(false), additionalDelay);
    });
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, []);

  return isDeferred;
}
