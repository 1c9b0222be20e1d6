import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';
import type { MenuItemOrder } from '../model/item/useMenuItemOrder';
import { findInvalidModifier } from '../model/item/validity';
import type { ModifierGroups } from '../model/orderMenu';
import type { OrderScreenProps } from '../order/orderPages';
import type { ModifierBlockHandle } from './MenuModifers';

/** The page scrolls only once the sheet is at its top. */
const EXPANSION = 300;

/** The block's red border stays clear of the sheet's round corners. */
const CORNER = 24;

/** Points the member at the first block that lacks a choice. */
export function useIncompleteBlock(
  choices: MenuItemOrder,
  groups: ModifierGroups,
  sheetRef: OrderScreenProps['sheetRef'],
) {
  const scrollRef = useRef<BottomSheetScrollViewMethods>(null);
  const contentRef = useRef<View>(null);
  const [blocks] = useState(() => new Map<string, ModifierBlockHandle | null>());
  const viewHeight = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function reveal({ containerRef }: ModifierBlockHandle) {
    if (!contentRef.current) return;
    containerRef.current?.measureLayout(contentRef.current, (_, top) => {
      const scroll = () =>
        scrollRef.current?.scrollTo({ y: Math.max(top - CORNER, 0), animated: true });
      clearTimeout(timer.current);
      if (top <= viewHeight.current) return scroll();
      sheetRef.current?.expand();
      timer.current = setTimeout(scroll, EXPANSION);
    });
  }

  function showIncomplete() {
    const [portion] = choices.incompletePortions;
    const block = blocks.get((portion ?? choices.incompleteModifiers[0])?.posId ?? '');
    if (!block) return;
    const [suspects, selections] = portion
      ? [portion.modifiers, choices.portionSelections[portion.posId]]
      : [choices.incompleteModifiers.slice(0, 1), choices.modifierSelections];
    const [invalid] = suspects.flatMap(
      (group) => findInvalidModifier(group, selections?.[group.posId], groups) ?? [],
    );
    block.flag(invalid?.posId);
    block.openModifier?.(suspects[0]?.posId);
    reveal(block);
  }

  return {
    scrollRef,
    contentRef,
    showIncomplete,
    blockRef: (posId: string) => (handle: ModifierBlockHandle | null) => {
      blocks.set(posId, handle);
    },
    onScrollLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      if (layout.height > 0) viewHeight.current = layout.height;
    },
  };
}
