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
    'position:absolute;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(region);
  return region;
}

// Until its first click a browser rings whatever gets the focus, as in a modal that a link opens.
const focusOptions: FocusOptions = { preventScroll: true, focusVisible: false };
if (inBrowser)
  addEventListener('keydown', () => delete focusOptions.focusVisible, {
    capture: true,
    once: true,
  });

const focus = (view: unknown) => {
  if (inBrowser && view instanceof HTMLElement) view.focus(focusOptions);
};

/** Where a modal could not lead back to, since the next one had already covered it. */
let coveredPlace: Element | null = null;

export const screenReader: ScreenReader = {
  // A browser doesn't tell.
  isOn: async () => false,
  onChange: () => () => {},
  announce(text) {
    if (inBrowser) liveRegion().textContent = text;
  },
  readOut() {},
  focus(view) {
    if (inBrowser && document.activeElement?.contains(view as Node | null)) focus(view);
  },
  enter(modal) {
    if (!inBrowser) return () => {};
    const place = coveredPlace ?? document.activeElement;
    coveredPlace = null;
    focus(modal);
    return () => {
      focus(place);
      if (place !== document.activeElement && place?.closest('[inert]')) coveredPlace = place;
    };
  },
};
