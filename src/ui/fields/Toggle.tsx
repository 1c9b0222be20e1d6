/*
 * Draws a switch whose position comes wholly from the value prop: a press only calls back with the
 * opposite, and the handle moves once the parent passes the new value in. Track and handle share
 * one transition, so they change together.
 */
import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { useTheme } from '../theme';

type ToggleProps = Pick<PressableProps, 'testID' | 'accessibilityLabel' | 'tabIndex'> & {
  value?: boolean;
  onChange?: (next: boolean) => void;
  width?: number;
  height?: number;
  handleColor?: string;
  inactiveHandleColor?: string;
  inactiveBackgroundColor?: string;
  borderColor?: string;
};

/** A small switch. */
export function Toggle({
  value = false,
  onChange,
  width = 36,
  height,
  handleColor = 'white',
  inactiveHandleColor = 'white',
  inactiveBackgroundColor,
  borderColor,
  ...pressable
}: ToggleProps) {
  const theme = useTheme();
  const isLight = theme.type === 'light';
  // The handle is 6 lower than a given height, so 30 makes it 24. Without one, the track is 22
  // high and the handle 14.
  const side = height ? height - 6 : 14;
  // The outline is there only while the switch is off. The handle wears the same one, but just in
  // the light theme.
  const border = {
    borderWidth: value ? 0 : 1,
    borderColor: borderColor ?? (theme.type === 'dark' ? theme.midnightLighter : theme.borderColor),
  };
  const offColor = inactiveBackgroundColor ?? theme.tileAccent;

  return (
    <Pressable
      accessibilityRole="switch"
      aria-checked={value}
      hitSlop={10}
      {...pressable}
      onPress={() => onChange?.(!value)}
      style={styles.round}
    >
      <Animated.View
        style={[
          styles.round,
          styles.track,
          border,
          { width, height: height ?? 22, backgroundColor: value ? theme.borderBlue : offColor },
          gliding,
        ]}
      >
        <Animated.View
          style={[
            styles.round,
            isLight && border,
            isLight && !borderColor && styles.raised,
            {
              width: side,
              height: side,
              backgroundColor: value ? handleColor : inactiveHandleColor,
              transform: [{ translateX: value ? side - 1 : 3 }],
            },
            gliding,
          ]}
        />
      </Animated.View>
    </Pressable>
  );
}

/**
 * Fill, border width and position take the same time. A property that isn't listed, such as the
 * border's colour, changes at once.
 */
const gliding = {
  transitionProperty: ['backgroundColor', 'borderWidth', 'transform'],
  transitionDuration: '150ms',
} satisfies CSSTransitionProperties;

const styles = StyleSheet.create({
  round: { borderRadius: 100 },
  track: { justifyContent: 'center' },
  raised: { boxShadow: '0 2px 4px rgba(0, 0, 0, 0.1)' },
});
