/*
 * Draws the categories as tabs in a horizontal list, with a line under the whole row and a
 * coloured mark under the active tab. The parent owns `activeIndex`: a press reports the category
 * and its index, and the row scrolls when the new index arrives. A scroll that the list cannot do
 * yet is tried once more after a short wait.
 */
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { Heading } from '@/ui/typography';
import type { LocationMenuCategory } from '../locationMenu';
import { useRuleColor } from '../useRuleColor';

type StickyCategoryListProps = {
  categories: LocationMenuCategory[];
  activeIndex: number;
  onPress: (chip: { category: LocationMenuCategory; index: number }) => void;
};

/** A menu's categories in a row, which keeps the marked one at its start. */
export function StickyCategoryList({ categories, activeIndex, onPress }: StickyCategoryListProps) {
  const ruleColor = useRuleColor();
  const row = useRef<FlatList<LocationMenuCategory>>(null);
  // Cut to the last category, because the list cannot scroll past its end: with 3 categories an
  // index of 5 becomes 2.
  const index = Math.min(activeIndex, categories.length - 1);
  // Set by the list's callback during a call to `scrollToIndex` and read straight after it. It is
  // a ref because nothing drawn depends on it.
  const hasFailed = useRef(false);

  useEffect(() => {
    let retry: ReturnType<typeof setTimeout>;
    const scrollToIndex = () => row.current?.scrollToIndex({ index, animated: true });
    const frame = requestAnimationFrame(() => {
      hasFailed.current = false;
      scrollToIndex();
      // A failure of the second try only sets the flag again, which the next scroll resets, so
      // there is no endless retrying.
      if (hasFailed.current) retry = setTimeout(scrollToIndex, 100);
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(retry);
    };
  }, [index]);

  return (
    <View>
      <View style={[styles.line, { backgroundColor: ruleColor }]} />
      <FlatList
        ref={row}
        horizontal
        nestedScrollEnabled
        role="tablist"
        aria-label="Categories"
        data={categories}
        extraData={activeIndex}
        initialNumToRender={categories.length}
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        onScrollToIndexFailed={() => {
          // Without this handler React Native throws when it is told to scroll to an item it has
          // not measured.
          hasFailed.current = true;
        }}
        renderItem={({ item: category, index }) => (
          <Touchable
            role="tab"
            aria-selected={index === activeIndex}
            onPress={() => onPress({ category, index })}
            style={styles.chip}
          >
            <Heading>{category.title}</Heading>
            {index === activeIndex && <View style={[styles.line, styles.mark]} />}
          </Touchable>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { paddingVertical: 15, paddingHorizontal: 20 },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 6 },
  mark: { backgroundColor: '#007aff' },
});
