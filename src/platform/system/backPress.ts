import type { FollowBackButton, OnBackPress } from './backPress.types';

const listeners: (() => boolean)[] = [];

const isUsedUp = () => [...listeners].reverse().some((listener) => listener());

function press(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
  if (isUsedUp()) event.preventDefault();
}

// Text fields keep their key presses to themselves: they are seen only on the way down.
const capture = true;

export const onBackPress: OnBackPress = (listener) => {
  if (listeners.length === 0) globalThis.addEventListener?.('keydown', press, { capture });
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.lastIndexOf(listener), 1);
    if (listeners.length === 0) globalThis.removeEventListener?.('keydown', press, { capture });
  };
};

const isAppEntry = () => Boolean(history.state?.isAppEntry);

/**
 * The browser's history holds one entry of the app's own, above that of the page. A step back from it
 * is a press of "back", and the entry is taken up again.
 */
export const followBackButton: FollowBackButton = (goBack) => {
  // A browser skips entries that a page has made before it was touched.
  const keepEntry = () => {
    if (!isAppEntry()) history.pushState({ isAppEntry: true }, '');
  };
  const step = () => {
    if (isAppEntry()) return;
    if (isUsedUp() || goBack()) history.forward();
    else history.back();
  };
  addEventListener('click', keepEntry, { capture });
  addEventListener('keydown', keepEntry, { capture });
  addEventListener('popstate', step);
  return () => {
    removeEventListener('click', keepEntry, { capture });
    removeEventListener('keydown', keepEntry, { capture });
    removeEventListener('popstate', step);
  };
};
