import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { RecyclingList, type RecyclingListProps } from '@/ui/layout/RecyclingList';
import { SCREEN_HEIGHT } from '@/ui/theme';

type SheetScrolling = NonNullable<Parameters<typeof useBottomSheetScrollableCreator>[0]>;

type BottomSheetVirtualListProps<Item> = RecyclingListProps<Item> & SheetScrolling;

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
      <RecyclingList {...list} renderScrollComponent={Scrollable} />
    </View>
  );
}

// Until the sheet has its height the list would take that of all rows, and render them all.
const styles = StyleSheet.create({ bounds: { flex: 1, maxHeight: SCREEN_HEIGHT } });
