import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';

export { KeyboardProvider } from 'react-native-keyboard-controller';

/** Frame by frame, for animated styles. Counted upwards, so it is below zero while the keyboard shows. */
export const useKeyboardHeight = (): { get(): number } => useReanimatedKeyboardAnimation().height;
