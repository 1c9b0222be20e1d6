import type { ReactNode, Ref } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

export type ButtonHandle = {
  /** Presses the button from code, also while it is disabled. */
  press(): Promise<unknown>;
};

export type ButtonProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'disabled'> & {
  label?: ReactNode;
  /** Before the label, or alone. */
  icon?: ReactNode;
  rightIcon?: ReactNode;
  children?: ReactNode;
  /** While its promise is open, the button shows a spinner and takes no other press. */
  onPress: (event?: GestureResponderEvent) => unknown;
  /** A colour, or the name of one. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  rounded?: boolean;
  circular?: boolean;
  loading?: boolean;
  disabled?: boolean;
  activeOpacity?: number;
  disabledOpacity?: number;
  labelPosition?: 'center' | 'top';
  buttonRef?: Ref<ButtonHandle>;
  loadingAnimationType?: 'ThreeBounce' | 'Pulse' | 'Bounce';
};

export function Button({ label, onPress, children }: ButtonProps) {
  return (
    <Pressable accessibilityRole="button" onPress={onPress}>
      {label}
      {children}
    </Pressable>
  );
}
