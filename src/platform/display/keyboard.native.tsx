import {
  AndroidSoftInputModes,
  KeyboardController,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';

export { KeyboardProvider } from 'react-native-keyboard-controller';

/** Frame by frame, for animated styles. Counted upwards, so it is below zero while the keyboard shows. */
export const useKeyboardHeight = (): { get(): number } => useReanimatedKeyboardAnimation().height;

const modes = {
  resize: AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE,
  pan: AndroidSoftInputModes.SOFT_INPUT_ADJUST_PAN,
};

export const setSoftInputMode = (mode: keyof typeof modes) =>
  KeyboardController.setInputMode(modes[mode]);
