import { afterInteractions } from '@/core/async';

/** A keyboard that comes up while the page still moves makes both stutter. Gives a way to cancel. */
export function focusWhenSettled(focus: () => void) {
  let isCancelled = false;
  afterInteractions(() => requestAnimationFrame(() => isCancelled || focus()));
  return () => {
    isCancelled = true;
  };
}
