import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { Heading } from '@/ui/typography';
import type { LocationMenuCategory } from '../locationMenu';
import { useRuleColor } from '../useRuleColor';

type StickyCategoryListProps = {
  categories: LocationMenuCategory[];
  activeIndex: number;
  onPress: (chip: { category: LocationMenuCategory; index: number }) => void;
};

/**
 * A menu's categories in a row, which keeps the marked one at its start. It is no virtual list: those
 * can't stand inside the pager, which scrolls sideways too.
 */
export function StickyCategoryList({ categories, activeIndex, onPress }: StickyCategoryListProps) {
  const ruleColor = useRuleColor();
  const row = useRef<ScrollView>(null);
  const widths = useRef<number[]>([]);

  function scrollToIndex(index: number) {
    const x = widths.current.slice(0, index).reduce((sum, width) => sum + width, 0);
    row.current?.scrollTo({ x, animated: true });
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the function reads only references.
  useEffect(() => scrollToIndex(activeIndex), [activeIndex]);

  return (
    <View>
      <View style={[styles.line, { backgroundColor: ruleColor }]} />
      <ScrollView
        ref={row}
        horizontal
        role="tablist"
        aria-label="Categories"
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
      >
        {categories.map((category, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: two categories may bear the same title.
            key={index}
            onLayout={({ nativeEvent }) => {
              widths.current[index] = nativeEvent.layout.width;
              if (index < activeIndex) scrollToIndex(activeIndex);
            }}
          >
            <Touchable
              role="tab"
              aria-selected={index === activeIndex}
              onPress={() => onPress({ category, index })}
              style={styles.chip}
            >
              <Heading>{category.title}</Heading>
              {index === activeIndex && <View style={[styles.line, styles.mark]} />}
            </Touchable>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { paddingVertical: 15, paddingHorizontal: 20 },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 6 },
  mark: { backgroundColor: '#007aff' },
});
