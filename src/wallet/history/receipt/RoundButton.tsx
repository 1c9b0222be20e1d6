import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import type { IconProps } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

export type RoundButtonProps = ComponentProps<typeof Touchable> & {
  icon: ComponentType<IconProps>;
  accessibilityLabel: string;
};

export function RoundButton({ icon: Icon, style, ...touchable }: RoundButtonProps) {
  const { tileAccent, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      {...touchable}
      style={[styles.button, { backgroundColor: tileAccent }, style]}
    >
      <Icon width={20} height={20} fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 50,
    height: 50,
    borderRadius: 25,
  },
});
