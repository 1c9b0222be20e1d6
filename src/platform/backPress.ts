import type { OnBackPress } from './backPress.types';

const listeners: (() => boolean)[] = [];

function press(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
  if ([...listeners].reverse().some((listener) => listener())) event.preventDefault();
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
