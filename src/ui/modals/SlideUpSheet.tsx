import { type ReactNode, useImperativeHandle, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/core/hooks/useLatest';
import type { ModalRef } from '.';

export const MODAL_ANIMATION_DURATION = 240;

/** So far down the sheet has to be dragged to close, unless it is tossed off the screen. */
const CLOSING_DISTANCE = 250;
const MOMENTUM = 0.75;

type SlideUpSheetProps = {
  sheetRef?: (handle: ModalRef | null) => void;
  onOpen?: () => void;
  /** Called when the sheet has left the screen. */
  onClosed?: () => void;
  onOverlayPress?: () => void;
  closeOnOverlayTap: boolean;
  canDrag: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A sheet that slides up from the lower edge and dims what it covers. It is dragged by its top. */
export function SlideUpSheet(props: SlideUpSheetProps) {
  const { sheetRef, closeOnOverlayTap, canDrag, onOverlayPress, style, children } = props;
  const latest = useLatest(props);
  const { height } = useSafeAreaFrame();
  const shift = useSharedValue(height);
  const sheetHeight = useSharedValue(height);
  const isClosing = useRef(false);

  const slide = { duration: MODAL_ANIMATION_DURATION };
  const closed = () => latest.current.onClosed?.();
  const close = () => {
    if (isClosing.current) return;
    isClosing.current = true;
    shift.set(withTiming(height, slide, () => scheduleOnRN(closed)));
  };
  const open = () => {
    latest.current.onOpen?.();
    shift.set(withTiming(0, slide));
  };
  const handle = useLatest({ open, close });
  useImperativeHandle(
    sheetRef,
    () => ({ open: () => handle.current.open(), close: () => handle.current.close() }),
    [handle],
  );

  const drag = Gesture.Pan()
    .enabled(canDrag)
    .hitSlop({ top: 0, height: 80 })
    .activeOffsetY(10)
    .onUpdate(({ translationY }) => {
      shift.set(Math.max(0, translationY));
    })
    .onEnd(({ translationY, velocityY }) => {
      const isTossedOff = translationY + velocityY * MOMENTUM > sheetHeight.get();
      if (translationY > CLOSING_DISTANCE || isTossedOff) scheduleOnRN(close);
      else shift.set(withTiming(0, slide));
    });

  const sheetMotion = useAnimatedStyle(() => ({ transform: [{ translateY: shift.get() }] }));
  const overlayMotion = useAnimatedStyle(() => ({ opacity: 1 - shift.get() / height }));

  return (
    <View style={styles.screen}>
      <Animated.View style={[styles.overlay, overlayMotion]} aria-hidden>
        <Pressable
          style={styles.fill}
          tabIndex={-1}
          onPress={() => {
            onOverlayPress?.();
            if (closeOnOverlayTap) close();
          }}
        />
      </Animated.View>
      <GestureDetector gesture={drag}>
        <Animated.View
          onLayout={({ nativeEvent }) => sheetHeight.set(nativeEvent.layout.height)}
          style={[style, sheetMotion]}
        >
          {children}
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  fill: { flex: 1 },
});
