import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { CrossIcon } from '@/ui/icons/marks';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

/** The round cross in the upper right corner, over a picture. */
export function CloseButton(button: Omit<ComponentProps<typeof Touchable>, 'style'>) {
  const { type, tileColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      hitSlop={32}
      {...button}
      style={[styles.button, { backgroundColor: tileColor }]}
    >
      <CrossIcon width={14} height={14} fill={type === 'dark' ? 'white' : 'black'} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
  },
});
