import { useEffect, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { device } from '@/platform/system/device';
import { Concealable } from '../Concealable';
import { SCREEN_HEIGHT, useTheme } from '../theme';
import { Button, type ButtonProps } from './Button';
import { barGeometry } from './keyboardBar';

/** What moves along with the bar takes as long. */
export const KEYBOARD_ANIMATION_DURATION = 200;
/** The room that a page leaves for it. */
export const MAX_KEYBOARD_AVOID_BUTTON_HEIGHT = 90;

type KeyboardAvoidButtonProps = ButtonProps & {
  visible: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  /** Told how tall the bar becomes. */
  animatedButtonHeight?: SharedValue<number>;
  /** Told how far down the bar is shifted. */
  animatedButtonOffset?: SharedValue<number>;
};

/** The action of a page: a bar at its lower edge that slides in when there is something to confirm. */
export function KeyboardAvoidButton({
  visible,
  testID,
  containerStyles,
  animatedButtonHeight,
  animatedButtonOffset,
  style,
  ...button
}: KeyboardAvoidButtonProps) {
  const { insets } = useTheme();
  const isKeyboardShown = useKeyboardShown();
  const { height, shift } = barGeometry({
    isVisible: visible,
    isKeyboardShown,
    bottomInset: insets.bottom,
    screenHeight: SCREEN_HEIGHT,
    isIOS: device.platformName === 'ios',
  });

  useEffect(() => {
    animatedButtonHeight?.set(height);
    animatedButtonOffset?.set(shift);
  }, [height, shift, animatedButtonHeight, animatedButtonOffset]);

  const motion = useAnimatedStyle(() => {
    const glide = { duration: KEYBOARD_ANIMATION_DURATION };
    return {
      height: withTiming(height, glide),
      opacity: withTiming(visible ? 1 : 0, glide),
      transform: [{ translateY: withTiming(shift, glide) }],
    };
  });

  return (
    <Animated.View
      testID={testID}
      style={[styles.bar, !visible && styles.untouchable, motion, containerStyles]}
    >
      <Concealable hidden={!visible} style={styles.fill}>
        <Button {...button} labelPosition="top" style={[styles.button, style]} />
      </Concealable>
    </Animated.View>
  );
}

function useKeyboardShown(): boolean {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const listen = (event: Parameters<typeof Keyboard.addListener>[0], shown: boolean) =>
      Keyboard.addListener(event, () => setShown(shown));
    // Android tells only afterwards, iOS beforehand as well.
    const subscriptions = [
      listen('keyboardWillShow', true),
      listen('keyboardDidShow', true),
      listen('keyboardWillHide', false),
      listen('keyboardDidHide', false),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return isShown;
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: -1 },
  // A phone would take a press while the bar is still sliding away.
  untouchable: { pointerEvents: 'none' },
  fill: { flex: 1 },
  button: {
    flex: 1,
    paddingTop: 24,
    outlineOffset: -6,
    borderRadius: 0,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
});
