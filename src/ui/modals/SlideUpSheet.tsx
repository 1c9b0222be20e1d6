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

/** A list or a map inside takes a stroke after ten points: it has to be first. */
const DRAG_START = 20;

/** What a modal may set of its sheet. */
export type SheetOptions = {
  /** Called when the sheet starts to open. */
  onOpen?: () => void;
  onOverlayPress?: () => void;
  closeOnOverlayTap?: boolean;
  /** It can be dragged down. */
  panGestureEnabled?: boolean;
  /** False: a toss from where it rests doesn't close it, only a drag over the whole distance. */
  closeSnapPointStraightEnabled?: boolean;
};

type SlideUpSheetProps = SheetOptions & {
  sheetRef?: (handle: ModalRef | null) => void;
  /** Called when the sheet has left the screen. */
  onClosed?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * A sheet that slides up from the lower edge and dims what it covers. It is dragged by any part of it
 * that doesn't scroll by itself.
 */
export function SlideUpSheet(props: SlideUpSheetProps) {
  const { sheetRef, closeOnOverlayTap, onOverlayPress, style, children } = props;
  const { panGestureEnabled = false, closeSnapPointStraightEnabled: closesByToss = true } = props;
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
    .enabled(panGestureEnabled)
    .activeOffsetY(DRAG_START)
    .failOffsetX([-DRAG_START, DRAG_START])
    .onUpdate(({ translationY }) => {
      shift.set(Math.max(0, translationY));
    })
    .onEnd(({ translationY, velocityY }) => {
      const isTossedOff = closesByToss && translationY + velocityY * MOMENTUM > sheetHeight.get();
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
