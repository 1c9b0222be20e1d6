import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useKeyboardHeight } from '@/platform/display/keyboard';
import { useTheme } from '../theme';

type AboveKeyboardProps = { color?: string; children: ReactNode };

/** A screen that ends where the phone's keyboard begins, so that its action bar stays in sight. */
export function AboveKeyboard({ color, children }: AboveKeyboardProps) {
  const { backgroundColor } = useTheme();
  const keyboardHeight = useKeyboardHeight();
  const room = useAnimatedStyle(() => ({ paddingBottom: -keyboardHeight.get() }));
  return (
    <Animated.View style={[styles.screen, { backgroundColor: color ?? backgroundColor }, room]}>
      <View style={styles.screen}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // A hidden action bar waits below the screen.
  screen: { flex: 1, overflow: 'hidden' },
});
