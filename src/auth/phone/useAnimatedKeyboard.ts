import { useEffect } from 'react';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { useKeyboardHeight } from '@/platform/display/keyboard';
import { device } from '@/platform/system/device';

function useTrackedKeyboard() {
  const below = useKeyboardHeight();
  const height = useDerivedValue(() => -below.get());
  const isOpen = useDerivedValue(() => height.get() > 0);
  return { isOpen, height };
}

/** Follows the keyboard by the system's own reports, which come when it has moved. */
export function useLegacyAnimatedKeyboard() {
  const isOpen = useSharedValue(false);
  const height = useSharedValue(0);

  useEffect(() => {
    const open = (event: KeyboardEvent) => {
      Keyboard.scheduleLayoutAnimation(event);
      isOpen.set(true);
      height.set(event.endCoordinates?.height ?? 0);
    };
    const close = (event: KeyboardEvent) => {
      Keyboard.scheduleLayoutAnimation(event);
      isOpen.set(false);
      height.set(0);
    };
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', open),
      Keyboard.addListener('keyboardDidShow', open),
      Keyboard.addListener('keyboardWillHide', close),
      Keyboard.addListener('keyboardDidHide', close),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [isOpen, height]);

  return { isOpen, height };
}

/** Whether the keyboard shows and how high it is, for animated styles. */
export const useAnimatedKeyboard =
  device.platformName === 'android' ? useLegacyAnimatedKeyboard : useTrackedKeyboard;
