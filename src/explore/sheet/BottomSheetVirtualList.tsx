import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { SCREEN_HEIGHT } from '@/ui/theme';

type SheetScrolling = NonNullable<Parameters<typeof useBottomSheetScrollableCreator>[0]>;

type BottomSheetVirtualListProps<Item> = FlashListProps<Item> &
  SheetScrolling & { ref?: Ref<FlashListRef<Item>> };

/** A long list that recycles its rows, and scrolls with the same finger that drags its sheet. */
export function BottomSheetVirtualList<Item>({
  focusHook,
  scrollEventsHandlersHook,
  enableFooterMarginAdjustment,
  ...list
}: BottomSheetVirtualListProps<Item>) {
  const Scrollable = useBottomSheetScrollableCreator({
    focusHook,
    scrollEventsHandlersHook,
    enableFooterMarginAdjustment,
  });
  return (
    <View style={styles.bounds}>
      <FlashList {...list} renderScrollComponent={Scrollable} />
    </View>
  );
}

// Until the sheet has its height the list would take that of all rows, and render them all.
const styles = StyleSheet.create({ bounds: { flex: 1, maxHeight: SCREEN_HEIGHT } });
