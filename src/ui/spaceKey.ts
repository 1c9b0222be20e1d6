import { Platform } from 'react-native';

/** In a browser the space bar presses a button by itself. With this it presses a check box too. */
export const pressedBySpace = (press: () => void) =>
  Platform.OS === 'web' && {
    onKeyDownCapture(event: { key: string; preventDefault(): void }) {
      if (event.key !== ' ') return;
      // The page would scroll.
      event.preventDefault();
      press();
    },
  };
