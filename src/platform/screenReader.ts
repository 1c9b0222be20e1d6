import type { ScreenReader } from './screenReader.types';

const inBrowser = typeof document !== 'undefined';

/** Screen readers read out whatever text changes in here. */
function liveRegion() {
  const found = document.getElementById('announcements');
  if (found) return found;
  const region = document.createElement('div');
  region.id = 'announcements';
  region.setAttribute('aria-live', 'polite');
  region.style.cssText =
    'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(region);
  return region;
}

const isHere = (view: unknown): view is HTMLElement =>
  inBrowser && view instanceof HTMLElement && view.isConnected;

const focus = (view: unknown) => {
  if (isHere(view)) view.focus({ preventScroll: true });
};

export const screenReader: ScreenReader = {
  announce(text) {
    if (inBrowser) liveRegion().textContent = text;
  },
  focus(view) {
    if (!inBrowser || !document.activeElement?.matches('input, textarea')) focus(view);
  },
  enter(modal) {
    const place = inBrowser ? document.activeElement : null;
    focus(modal);
    return () => focus(place);
  },
};
