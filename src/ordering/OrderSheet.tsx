import BottomSheet from '@gorhom/bottom-sheet';
import { type ReactNode, type RefObject, useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { device } from '@/platform/system/device';
import { AboveKeyboard } from '@/ui/layout/AboveKeyboard';
import { unscrollable } from '@/ui/modals/ModalSheet';
import { useFirstPlace } from '@/ui/modals/useFirstPlace';
import { SCREEN_HEIGHT, useTheme } from '@/ui/theme';
import { ORDER_HEADER_HEIGHT } from './order/header/OnlineOrderHeader';
import type { SheetMode } from './order/orderPages';

type OrderSheetProps = {
  ref: RefObject<BottomSheet | null>;
  mode: SheetMode;
  /** Right below the title bar the sheet's corners are square. */
  hasHeader: boolean;
  children: ReactNode;
};

const NEAR_TOP = 0.2 * SCREEN_HEIGHT;

/** A finger that moves sideways is left to the pages and the rows of chips. */
const DRAG_START: [number, number] = [-5, 5];

/**
 * A sheet with one height leaves every finger to its page, whose plain scroll view would else lose it.
 * Switching the gesture off would mount the pages anew.
 */
const NO_DRAG: [number, number] = [-SCREEN_HEIGHT, SCREEN_HEIGHT];

/** Holds the order's pages. It can be lowered as far as its mode allows, but never closed. */
export function OrderSheet({ ref, mode, hasHeader, children }: OrderSheetProps) {
  const { tileColor } = useTheme();
  const snapPoints = useSnapPoints(mode);
  const canBeLowered = mode === 'EXPANDABLE' || mode === 'NORMAL';
  const top = useSharedValue(0);
  const radius = useDerivedValue(() => (hasHeader && top.get() <= NEAR_TOP ? 0 : 24));
  const corners = useAnimatedStyle(() => ({
    borderTopLeftRadius: withTiming(radius.get()),
    borderTopRightRadius: withTiming(radius.get()),
  }));

  const index = snapPoints.length - 1;
  const { height } = useSafeAreaFrame();
  const containerLayoutState = useFirstPlace(ref, { index, top, height });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each mode begins at its top.
  useEffect(() => ref.current?.expand(), [mode]);

  return (
    <BottomSheet
      ref={ref}
      index={index}
      snapPoints={snapPoints}
      animatedPosition={top}
      animateOnMount={false}
      enableDynamicSizing={false}
      containerLayoutState={containerLayoutState}
      enableOverDrag={false}
      overDragResistanceFactor={0}
      activeOffsetY={canBeLowered ? DRAG_START : NO_DRAG}
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      handleComponent={null}
      backgroundComponent={null}
      containerStyle={unscrollable}
      style={[styles.sheet, { backgroundColor: tileColor }, corners]}
    >
      <AboveKeyboard color={tileColor}>{children}</AboveKeyboard>
    </BottomSheet>
  );
}

/**
 * The sheet keeps the index of its stop when the stops change, and throws for an index that it doesn't
 * know yet. So every mode has three, of which the last alone is the top; the others may coincide.
 */
function useSnapPoints(mode: SheetMode) {
  const { height } = useSafeAreaFrame();
  const inset = useTheme().insets.top;
  return useMemo(() => {
    const belowHeader = height - ORDER_HEADER_HEIGHT - inset;
    const only = (top: number) => [top - 0.01, top - 0.01, top];
    return {
      FULL_SCREEN: only(SCREEN_HEIGHT + (device.platformName === 'android' ? inset : 0)),
      NON_DISMISSIBLE: only(belowHeader),
      EXPANDABLE: ['70%', '70%', belowHeader],
      NORMAL: [80, '70%', belowHeader],
    }[mode];
  }, [mode, height, inset]);
}

const styles = StyleSheet.create({ sheet: { overflow: 'hidden' } });
