import type { ComponentProps } from 'react';
import { type AccessibilityRole, TouchableOpacity } from 'react-native';

/** Anything to press that has no shape of its own: it dims at once, and a little. */
export const Touchable = (props: ComponentProps<typeof TouchableOpacity>) => (
  <TouchableOpacity
    delayPressIn={0}
    activeOpacity={0.8}
    // Phones would drop the role under its other name.
    accessibilityRole={props.role as AccessibilityRole | undefined}
    {...props}
  />
);
