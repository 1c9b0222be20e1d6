import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { useLatest } from '@/core/hooks/useLatest';

export type RecyclingListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/** A long list that renders only the rows near the view, and may shrink at any time. */
export const RecyclingList = <Item,>(list: RecyclingListProps<Item>) => (
  <FlashList {...list} CellRendererComponent={RowFrame} />
);

/**
 * A browser reports a layout a timer later, to the handler that the row had before. That handler
 * throws when the row has been recycled meanwhile and the list no longer reaches its former index.
 */
function RowFrame({ onLayout, ...view }: ViewProps) {
  const latest = useLatest(onLayout);
  return <View {...view} onLayout={(event) => latest.current?.(event)} />;
}
