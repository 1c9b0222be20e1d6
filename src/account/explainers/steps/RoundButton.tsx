import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/Touchable';

type RoundButtonProps = {
  label: string;
  onPress: () => void;
  /** How black its ground is, from 0 to 1. */
  shade: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A white icon that lies over a picture. */
export const RoundButton = ({ label, onPress, shade, style, children }: RoundButtonProps) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={() => onPress()}
    style={[styles.button, { backgroundColor: `rgba(0, 0, 0, ${shade})` }, style]}
  >
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
  },
});
