import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import Animated, { type AnimatedProps, type AnimatedStyle } from 'react-native-reanimated';
import { now } from '@/core/clock';
import { colors, isColorLight } from '@/core/colors';
import { useRefState } from '@/core/hooks/useRefState';
import { Spinner, type SpinnerType } from '../feedback/Spinner';
import { useTheme } from '../theme';
import { Heading, type TextProps } from '../typography';

const AnimatedTouchable = Animated.createAnimatedComponent(TouchableOpacity);

export type ButtonHandle = {
  /** Presses the button from code, also while it is disabled or only its spinner lingers. */
  press(): Promise<unknown>;
};

type OwnProps = {
  label?: ReactNode;
  /** Before the label, or alone. */
  icon?: ReactNode;
  rightIcon?: ReactNode;
  children?: ReactNode;
  /** While its promise is open, the button shows a spinner and takes no other press. */
  onPress: (event?: GestureResponderEvent) => unknown;
  /** A colour, or the name of one. */
  color?: string;
  style?: StyleProp<AnimatedStyle<ViewStyle>>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  rounded?: boolean;
  circular?: boolean;
  loading?: boolean;
  disabled?: boolean;
  disabledOpacity?: number;
  labelPosition?: 'center' | 'top';
  buttonRef?: Ref<ButtonHandle>;
  loadingAnimationType?: SpinnerType;
};

export type ButtonProps = OwnProps &
  Omit<TouchableOpacityProps, keyof OwnProps> &
  Pick<AnimatedProps<ViewProps>, 'layout' | 'entering' | 'exiting'>;

/** A spinner that has been seen stays for a moment, so that nothing flickers. */
const SLOW = 100;
const LEAST_BUSY = 500;

export function Button({
  label,
  icon,
  rightIcon,
  children,
  onPress,
  color,
  style,
  textStyle,
  iconStyle,
  rounded,
  circular,
  loading = false,
  disabled = false,
  activeOpacity = 0.9,
  disabledOpacity = 0.2,
  labelPosition = 'center',
  buttonRef,
  loadingAnimationType,
  ...body
}: ButtonProps) {
  const { primaryActionColor, primaryActionTextColor } = useTheme();
  const [isPressing, setPressing, pressing] = useRefState(false);
  const isBusy = isPressing || loading;
  const isRunning = useRef(false);
  const lingering = useRef<ReturnType<typeof setTimeout>>(undefined);

  const press = async (event?: GestureResponderEvent) => {
    if (isRunning.current || loading) return undefined;
    isRunning.current = true;
    clearTimeout(lingering.current);
    const start = now();
    let hasBeenSeen = pressing.current;
    const timer = setTimeout(() => {
      hasBeenSeen = true;
    }, SLOW);
    setPressing(true);
    try {
      const outcome = onPress(event);
      return outcome instanceof Promise ? await outcome : outcome;
    } finally {
      isRunning.current = false;
      clearTimeout(timer);
      const rest = start + LEAST_BUSY - now();
      if (hasBeenSeen && rest > 0) lingering.current = setTimeout(() => setPressing(false), rest);
      else setPressing(false);
    }
  };
  useImperativeHandle(buttonRef, () => ({ press }));

  const own = StyleSheet.flatten(style as StyleProp<ViewStyle>)?.backgroundColor;
  const fill = color
    ? (colors[color as keyof typeof colors] ?? color)
    : String(own ?? primaryActionColor);
  const labelColor =
    fill === primaryActionColor ? primaryActionTextColor : isColorLight(fill) ? 'black' : 'white';
  const textColor = StyleSheet.flatten(textStyle)?.color ?? labelColor;
  const isAlone = !label && !children;

  return (
    <AnimatedTouchable
      accessibilityRole="button"
      aria-busy={isBusy}
      {...body}
      // A busy button refuses presses by itself: disabled, it would lose the keyboard's focus.
      disabled={disabled && !isBusy}
      activeOpacity={isBusy ? 1 : activeOpacity}
      onPress={(event) => !pressing.current && press(event)}
      style={[
        styles.body,
        rounded && styles.rounded,
        circular && styles.circular,
        labelPosition === 'top' && styles.top,
        style,
        { backgroundColor: fill },
        disabled && !isBusy && { opacity: disabledOpacity },
      ]}
    >
      {icon && isAlone && icon}
      {label && icon && <View style={[styles.icon, iconStyle]}>{icon}</View>}
      {label && (
        <ButtonLabel loading={isBusy} style={[{ color: labelColor }, textStyle]}>
          {label}
        </ButtonLabel>
      )}
      {children && <View style={[styles.row, isBusy && styles.transparent]}>{children}</View>}
      {rightIcon}
      {isBusy && (
        <View
          style={[
            styles.cover,
            { backgroundColor: fill === 'transparent' ? primaryActionColor : fill },
          ]}
        >
          <Spinner type={loadingAnimationType} color={String(textColor)} />
        </View>
      )}
    </AnimatedTouchable>
  );
}

export const ButtonLabel = ({ loading, style, ...text }: TextProps & { loading?: boolean }) => (
  <Heading
    numberOfLines={1}
    maxFontSizeMultiplier={1}
    {...text}
    style={[styles.label, style, loading && styles.transparent]}
  />
);

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 110,
    maxWidth: '100%',
    minHeight: 48,
    padding: 16,
    borderRadius: 12,
    overflow: 'hidden',
  },
  rounded: { borderRadius: 50 },
  circular: { minWidth: 54, padding: 0, borderRadius: 42 },
  top: { alignItems: 'flex-start' },
  icon: { minWidth: 18, minHeight: 18, marginRight: 8 },
  label: { flexShrink: 1, marginTop: 2, color: 'black', textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  transparent: { opacity: 0 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
