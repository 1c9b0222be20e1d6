import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '../Touchable';

type IconButtonProps = ComponentProps<typeof Touchable> & {
  /** The icon's width and height: to its surroundings the button is no larger. */
  size: number;
  accessibilityLabel: string;
};

/** An icon to press, with room for a finger around it: a browser knows no `hitSlop`. */
export const IconButton = ({ size, style, ...touchable }: IconButtonProps) => (
  <Touchable
    accessibilityRole="button"
    {...touchable}
    style={[styles.target, { margin: (size - TARGET) / 2 }, style]}
  />
);

const TARGET = 44;

const styles = StyleSheet.create({
  target: {
    width: TARGET,
    height: TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TARGET / 2,
  },
});
