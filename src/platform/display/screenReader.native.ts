import { AccessibilityInfo, type HostInstance } from 'react-native';
import type { ScreenReader } from './screenReader.types';

export const screenReader: ScreenReader = {
  isOn: () => AccessibilityInfo.isScreenReaderEnabled().catch(() => false),
  onChange(listener) {
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', listener);
    return () => subscription.remove();
  },
  announce: (text) => AccessibilityInfo.announceForAccessibility(text),
  // An iPhone first reads where it has gone, since what it was on is covered now.
  readOut: (text) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true }),
  focus(view) {
    if (view) AccessibilityInfo.sendAccessibilityEvent(view as HostInstance, 'focus');
  },
  // The system finds its own way in and out, but says nothing of it.
  enter: () => () => {},
};
