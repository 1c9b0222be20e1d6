import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { TickOutline } from '../icons';
import { pressedBySpace } from '../keyPresses';
import { Touchable } from '../Touchable';
import { type Theme, useTheme } from '../theme';

/** The name of a colour of the theme. */
type ThemeColor = {
  [Key in keyof Theme]: Theme[Key] extends string ? Key : never;
}[keyof Theme];

type CheckBoxProps = Omit<ComponentProps<typeof Touchable>, 'onPress' | 'children'> & {
  active?: boolean;
  /** Asks for the opposite state. The box changes once it is handed back. */
  onChange?: (active: boolean) => void;
  size?: number;
  invalid?: boolean;
  activeColor?: ThemeColor;
  inactiveColor?: ThemeColor;
  borderInactiveColor?: ThemeColor;
};

export function CheckBox({
  active = false,
  onChange,
  size = 24,
  invalid,
  activeColor = 'borderBlue',
  inactiveColor,
  borderInactiveColor,
  style,
  ...touchable
}: CheckBoxProps) {
  const theme = useTheme();
  const press = () => onChange?.(!active);

  const idleBorder = borderInactiveColor
    ? hexWithOpacity(theme[borderInactiveColor], 0.14)
    : hexWithOpacity(theme[inactiveColor ?? 'fontColor'], 0.2);
  const [borderColor, backgroundColor] = active
    ? [theme[activeColor], theme[activeColor]]
    : [invalid ? theme.red : idleBorder, inactiveColor ? theme[inactiveColor] : 'transparent'];

  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={active}
      {...(!touchable.disabled && pressedBySpace(press))}
      {...touchable}
      onPress={press}
      style={[styles.box, { width: size, height: size, borderColor, backgroundColor }, style]}
    >
      {active && (
        <TickOutline width={size / 2} height={size / 2} fill="white" style={styles.tick} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 4 },
  tick: { top: 1 },
});
