import { useEffect, useRef, useState } from 'react';
import { type FlatListProps, StyleSheet } from 'react-native';
import { FlatList } from 'react-native-gesture-handler';
import { spacing } from '@/ui/theme';

type StripProps<Item> = FlatListProps<Item> & {
  /** The width of a chip, and the gap at its right. */
  pitch: number;
  /** The chip to scroll to. None below 0. */
  first: number;
};

/** A row of chips of one width, so that any of them can be scrolled to unmeasured. */
export function Strip<Item>({ pitch, first, ...list }: StripProps<Item>) {
  const strip = useRef<FlatList<Item>>(null);
  const [isLaidOut, setLaidOut] = useState(false);
  useEffect(() => {
    if (isLaidOut && first >= 0) strip.current?.scrollToOffset({ offset: first * pitch });
  }, [isLaidOut, first, pitch]);

  return (
    <FlatList
      ref={strip}
      horizontal
      nestedScrollEnabled
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={100}
      getItemLayout={(_, index) => ({ index, length: pitch, offset: index * pitch })}
      onContentSizeChange={() => setLaidOut(true)}
      contentContainerStyle={styles.row}
      {...list}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingLeft: spacing.screenPadding } });
