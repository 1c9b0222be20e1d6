import BottomSheet, { type BottomSheetBackdropProps, BottomSheetView } from '@gorhom/bottom-sheet';
import { type ReactNode, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { type DimensionValue, Platform, Pressable, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { Easing, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { useLatest } from '@/core/hooks/useLatest';
import { PortalHost, PortalProvider } from '../portal';
import { useTheme } from '../theme';
import { useBackPressAround } from '../useBackPress';
import type { ModalControls } from '.';
import { MODAL_ANIMATION_DURATION } from './SlideUpSheet';

type SnapPoints = (number | string)[];

type ModalSheetProps = ModalControls & {
  /** Heights in points, or in percent of the screen ("50%"). Without them the content decides. */
  snapPoints?: SnapPoints | SharedValue<SnapPoints>;
  /** In place of the grey bar, below a `ModalHeader` of the content. */
  handleComponent?: () => ReactNode;
  children?: ReactNode;
};

/**
 * The `containerStyle` of a sheet. Else a browser shifts the sheet up to a button that gets the focus
 * while it is out of sight. The sheet sets `overflow` itself.
 */
export const unscrollable = Platform.select({
  web: { overflowX: 'clip', overflowY: 'clip' } as object,
});

/** The `handleComponent` of a sheet whose content begins at its very top. */
export const noHandle = () => null;

/**
 * The frame of smaller modals: a sheet that can always be dragged away. A list inside is one of the
 * sheet library's (`BottomSheetFlatList`), so that it scrolls and drags with the same finger.
 */
export function ModalSheet({
  modalRef,
  onClose,
  closeModal,
  snapPoints,
  handleComponent,
  children,
}: ModalSheetProps) {
  const { backgroundColor, insets } = useTheme();
  const tallest = useSafeAreaFrame().height - insets.top;
  const [isOpen, setOpen] = useState(false);
  const sheet = useRef<BottomSheet>(null);
  const hasAppeared = useRef(false);
  const closed = useLatest(onClose);
  const stops = snapPoints && ('value' in snapPoints ? snapPoints.value : snapPoints);

  useImperativeHandle(
    modalRef,
    () => ({
      open: () => setOpen(true),
      // Until it has begun to move, the sheet can't close: then there is nothing to see either.
      close: () => (hasAppeared.current ? sheet.current?.forceClose() : closed.current()),
    }),
    [closed],
  );
  useBackPressAround(() => {
    closeModal();
    return true;
  });

  const [handleHeight, setHandleHeight] = useState(0);
  const handle = useLatest(handleComponent);
  // Always the same component, or a header would be mounted anew with every drawing.
  const SheetHandle = useCallback(() => {
    const renderOwn = handle.current;
    return (
      <View onLayout={({ nativeEvent }) => setHandleHeight(nativeEvent.layout.height)}>
        {renderOwn && <PortalHost name="ModalHeader" />}
        {renderOwn ? renderOwn() : <View style={styles.bar} />}
      </View>
    );
  }, [handle]);
  const Backdrop = useCallback(
    (backdrop: BottomSheetBackdropProps) => <SheetBackdrop {...backdrop} onPress={closeModal} />,
    [closeModal],
  );

  return (
    <GestureHandlerRootView style={styles.screen}>
      <PortalProvider>
        {isOpen && (
          <BottomSheet
            ref={sheet}
            index={stops ? stops.length - 1 : 0}
            snapPoints={snapPoints}
            enableDynamicSizing={!snapPoints}
            maxDynamicContentSize={tallest}
            enablePanDownToClose
            onAnimate={() => {
              hasAppeared.current = true;
            }}
            onClose={onClose}
            accessible={false}
            accessibilityRole={null}
            accessibilityLabel={null}
            backgroundComponent={null}
            containerStyle={unscrollable}
            style={[styles.sheet, { backgroundColor }]}
            animationConfigs={slide}
            handleComponent={SheetHandle}
            backdropComponent={Backdrop}
          >
            {stops ? (
              <View style={[styles.fill, { minHeight: stops[0] as DimensionValue }]}>
                {children}
              </View>
            ) : (
              <BottomSheetView
                focusHook={leaveToList}
                style={{ maxHeight: tallest - handleHeight }}
              >
                {children}
              </BottomSheetView>
            )}
          </BottomSheet>
        )}
        <PortalHost name="Overlay" />
      </PortalProvider>
    </GestureHandlerRootView>
  );
}

const slide = { duration: MODAL_ANIMATION_DURATION, easing: Easing.out(Easing.cubic) };

/** The view would claim the sheet's drags for itself, also those that a list inside answers. */
const leaveToList = () => {};

type SheetBackdropProps = BottomSheetBackdropProps & { onPress: () => void };

/** Dims the screen as far as the sheet has come up, and wholly from its second stop. */
function SheetBackdrop({ animatedIndex, style, onPress }: SheetBackdropProps) {
  const dimming = useAnimatedStyle(() => ({
    opacity: Math.min(1, 0.6 * (1 + animatedIndex.get())),
  }));
  return (
    <Animated.View style={[style, styles.backdrop, dimming]} aria-hidden>
      <Pressable style={styles.fill} tabIndex={-1} onPress={() => onPress()} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
  backdrop: { backgroundColor: 'black' },
  fill: { flex: 1 },
  bar: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: '#A5A4AA',
  },
});
