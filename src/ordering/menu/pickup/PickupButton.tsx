import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { pressedBySpace } from '@/ui/keyPresses';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Label, SubText } from '@/ui/typography';

type PickupButtonProps = ComponentProps<typeof Touchable> & {
  label: string;
  info?: string;
  active: boolean;
  onPress: () => void;
};

export function PickupButton({ label, info, active, style, ...press }: PickupButtonProps) {
  const theme = useTheme();
  const color = active ? theme.white : theme.fontColor;
  const backgroundColor = active ? theme.borderBlue : theme.tileAccent;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      {...pressedBySpace(press.onPress)}
      {...press}
      style={[styles.button, { backgroundColor }, style]}
    >
      <Label color={color} style={active && styles.chosen}>
        {label}
      </Label>
      {info ? (
        <SubText color={color} opacity={0.6} style={styles.info}>
          {info}
        </SubText>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: spacing.screenPadding,
    borderRadius: 8,
  },
  chosen: { fontFamily: fonts.bold },
  info: { marginTop: 6 },
});
