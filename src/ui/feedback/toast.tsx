import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { haptics } from '@/platform/display/haptics';
import type { HapticKind } from '@/platform/display/haptics.types';
import { screenReader } from '@/platform/display/screenReader';
import { IconButton } from '../buttons/IconButton';
import { Concealable } from '../Concealable';
import { CrossIcon } from '../icons';
import { TAB_BAR_HEIGHT, useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import { BaseText } from '../typography';

export type ToastOptions = {
  /** How long it stands, in milliseconds. */
  duration?: number;
  hapticFeedback?: HapticKind;
  variant?: 'default' | 'light' | 'clipboard';
  /** Left of the text. It brings its own right margin. */
  icon?: ReactNode;
  /** Shows a closing cross. */
  dismissible?: boolean;
  /** The distance from the lower edge of the screen. */
  bottomOffset?: number;
};

type ShowToast = (label: string, options?: ToastOptions) => void;

/** The one layer that shows toasts, once it has been drawn. */
const layer: { showToast?: ShowToast } = {};

/** For code outside views. */
export const showToast: ShowToast = (label, options) => layer.showToast?.(label, options);
const toast = { showToast };

/** A short message above everything else. */
export const useToast = () => toast;

const SLIDE = 500;
const HIDDEN = -100;

export function ToastProvider() {
  const [shown, setShown] = useState<ToastOptions & { label: string }>();
  const [place, setPlace] = useState(HIDDEN);
  const bottom = useSharedValue(HIDDEN);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const hide = () => {
    clearTimeout(timer.current);
    setPlace(HIDDEN);
  };
  useEffect(() => {
    layer.showToast = (label, options = {}) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setPlace(HIDDEN), options.duration || 1200);
      setShown({ label, ...options });
      // A toast that replaces another stands where that one stood.
      setPlace((current) => (current === HIDDEN ? (options.bottomOffset ?? 120) : current));
      if (options.hapticFeedback) haptics.trigger(options.hapticFeedback);
      screenReader.announce(label);
    };
    return () => clearTimeout(timer.current);
  }, []);

  useEffect(() => bottom.set(withTiming(place, { duration: SLIDE })), [place, bottom]);

  const hasCross = shown?.dismissible;
  const slide = useAnimatedStyle(() => ({
    bottom: bottom.get(),
    // Lower down it slides over buttons, and whoever presses there means those.
    pointerEvents: hasCross && bottom.get() >= TAB_BAR_HEIGHT ? 'auto' : 'none',
  }));

  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.place, slide]}>
        <Concealable hidden={place === HIDDEN}>
          {shown && <Toast {...shown} onDismiss={hide} />}
        </Concealable>
      </Animated.View>
    </View>
  );
}

type ToastProps = ToastOptions & { label: string; onDismiss: () => void };

function Toast({ label, icon, variant = 'default', dismissible, onDismiss }: ToastProps) {
  const { tileAccent, borderColor, fontColor } = useTheme();
  const isClipboard = variant === 'clipboard';
  const look =
    variant === 'default'
      ? [styles.default, { backgroundColor: tileAccent, borderColor }]
      : [styles.white, styles[variant]];
  const color = variant === 'default' ? fontColor : 'black';

  return (
    <View style={[styles.pill, look]}>
      {icon}
      <BaseText style={[styles.label, isClipboard && styles.apart, { color }]}>{label}</BaseText>
      {dismissible && (
        <View style={!isClipboard && styles.cross}>
          <IconButton accessibilityLabel="Dismiss" size={10} onPress={onDismiss}>
            <CrossIcon width={10} height={10} fill="#aaaaaa" />
          </IconButton>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    zIndex: 20_000_000,
    pointerEvents: 'box-none',
  },
  place: { position: 'absolute', alignSelf: 'center', maxWidth: '92%' },
  pill: { flexDirection: 'row', alignItems: 'center', borderRadius: 100 },
  default: { borderWidth: 2, paddingVertical: 8, paddingHorizontal: 34 },
  white: { backgroundColor: 'white', boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)' },
  light: { paddingVertical: 12, paddingLeft: 12, paddingRight: 16 },
  clipboard: { paddingVertical: 12, paddingHorizontal: 14 },
  label: {
    flexShrink: 1,
    fontSize: ResponsiveSize(14),
    lineHeight: ResponsiveSize(20),
    textAlign: 'center',
  },
  apart: { marginLeft: 10, marginRight: 14 },
  cross: { marginLeft: 32 },
});
