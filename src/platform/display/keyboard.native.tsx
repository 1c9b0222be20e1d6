import type { ReactNode } from 'react';
import {
  AndroidSoftInputModes,
  KeyboardController,
  KeyboardProvider as Provider,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';

export const KeyboardProvider = ({ children }: { children?: ReactNode }) => (
  <Provider statusBarTranslucent navigationBarTranslucent>
    {children}
  </Provider>
);

/** Frame by frame, for animated styles. Counted upwards, so it is below zero while the keyboard shows. */
export const useKeyboardHeight = (): { get(): number } => useReanimatedKeyboardAnimation().height;

const modes = {
  resize: AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE,
  pan: AndroidSoftInputModes.SOFT_INPUT_ADJUST_PAN,
};

export const setSoftInputMode = (mode: keyof typeof modes) =>
  KeyboardController.setInputMode(modes[mode]);
