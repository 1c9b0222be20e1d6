import { Platform } from 'react-native';

type KeyPress = { key: string; preventDefault(): void };

/** Answers keys in a browser, where the press would otherwise scroll the page. */
const answering = (answer: (key: string) => (() => void) | undefined) =>
  Platform.OS === 'web' && {
    onKeyDownCapture(event: KeyPress) {
      const action = answer(event.key);
      if (!action) return;
      event.preventDefault();
      action();
    },
  };

/** A browser lets the space bar press buttons only. With this it presses a check box too. */
export const pressedBySpace = (press: () => void) =>
  answering((key) => (key === ' ' ? press : undefined));

/** The arrow keys move a choice among options that stand in rows of so many. */
export const movedByArrows = (perRow: number, move: (places: number) => void) =>
  answering((key) => {
    const steps = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -perRow, ArrowDown: perRow };
    return key in steps ? () => move(steps[key as keyof typeof steps]) : undefined;
  });

/** For a button that only a gesture handler listens to: the keys that press any other. */
export const pressedByKeys = (press: () => void) =>
  answering((key) => (key === ' ' || key === 'Enter' ? press : undefined));
