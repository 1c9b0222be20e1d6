import { windowSize } from '../screen.mjs';
import { FRAME } from '../timers.mjs';

// Nothing is laid out here, but a strip of pages, each as wide as the window, is as long as they are many.
const pagesOf = (strip) => strip.children[0]?.children ?? [];

/** How far each strip is scrolled, in pages. */
const offsets = new Map();
/** The timers of the next looks at them. */
const looks = new Map();

export function modules() {
  offsets.clear();
  looks.clear();
  return {};
}

const scroll = {
  commands: {
    // A view that is told to scroll is there at once.
    scrollTo(view, [x, y], phone) {
      offsets.set(view.tag, x / windowSize.width);
      // The pages that the app takes off with it may go a frame or two later.
      scroll.changed(view, phone);
      // Only worklets hear of it.
      phone.later(() => phone.fireOnUiThread(view, 'onScroll', { contentOffset: { x, y } }));
    },
    scrollToEnd: (view) => offsets.set(view.tag, pagesOf(view).length - 1),
  },
  changed(view, phone) {
    if (!view.props.pagingEnabled) return;
    phone.global.clearTimeout(looks.get(view.tag));
    lookSoon(view, phone);
  },
};

/** In frames. They are counted, since any of them may take a busy computer long. */
const TIME_TO_SCROLL = 10;

function lookSoon(strip, phone, frames = TIME_TO_SCROLL) {
  const look = () => (frames > 0 ? lookSoon(strip, phone, frames - 1) : lookAtPage(strip, phone));
  looks.set(strip.tag, phone.later(look, FRAME));
}

/** A pager hides all pages but its top one, also from touch. */
function lookAtPage(strip, phone) {
  const pages = pagesOf(strip);
  const page = pages[Math.min(offsets.get(strip.tag) ?? 0, pages.length - 1)];
  const content = page?.children ?? [];
  if (content.length === 1 && content[0].props.importantForAccessibility === 'no-hide-descendants')
    phone.fail('The strip has stopped at a page that is hidden and takes no touch');
}

export const views = { RCTScrollView: scroll, AndroidHorizontalScrollView: scroll };
