import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { useTheme } from '@/ui/theme';

/** A quiet action beside the page's main one. */
export function PillButton({ style, ...button }: ButtonProps) {
  const { tileAction, fontColor } = useTheme();
  return (
    <Button
      {...button}
      rounded
      color={tileAction}
      hitSlop={4}
      style={[styles.pill, style]}
      textStyle={[styles.label, { color: fontColor }]}
    />
  );
}

const styles = StyleSheet.create({
  pill: { gap: 6, minHeight: 38, height: 38, paddingVertical: 0, paddingHorizontal: 16 },
  label: { fontSize: 14 },
});
