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

export const screenReader: ScreenReader = {
  announce(text) {
    if (inBrowser) liveRegion().textContent = text;
  },
  focus(view) {
    const isTyping = inBrowser && document.activeElement?.matches('input, textarea');
    if (view instanceof HTMLElement && !isTyping) view.focus({ preventScroll: true });
  },
  keepPlace() {
    const place = inBrowser ? document.activeElement : null;
    return () => {
      if (place instanceof HTMLElement && place.isConnected) place.focus({ preventScroll: true });
    };
  },
};
