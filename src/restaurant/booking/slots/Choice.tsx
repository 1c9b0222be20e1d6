import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

type ChoiceProps = {
  isChosen: boolean;
  accessibilityLabel?: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A party size, a day or a time. The chosen one is blue. */
export function Choice({ isChosen, style, ...choice }: ChoiceProps) {
  const { borderBlue, tileColor, separatorColor } = useTheme();
  const colors = isChosen
    ? { backgroundColor: borderBlue, borderColor: borderBlue }
    : { backgroundColor: tileColor, borderColor: separatorColor };
  return (
    <Touchable
      {...choice}
      role="radio"
      aria-checked={isChosen}
      style={[styles.choice, colors, style]}
    />
  );
}

const styles = StyleSheet.create({
  choice: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, outlineOffset: -4 },
});
