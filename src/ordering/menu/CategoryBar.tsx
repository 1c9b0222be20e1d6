import { memo, useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import type { OrderCategory } from '../model/orderMenu';

export const CATEGORY_BAR_HEIGHT = 60;

type CategoryBarProps = {
  categories: OrderCategory[];
  /** Without one the first chip is lit. A sub-category lights none. */
  activeId?: string;
  onPress: (name: string) => void;
};

export const CategoryBar = memo(function CategoryBar(props: CategoryBarProps) {
  const { categories, activeId, onPress } = props;
  const { tileColor, tileAction, accentColor } = useTheme();
  const chips = useRef<FlatList<OrderCategory>>(null);
  const lit = activeId === undefined ? 0 : categories.findIndex(({ posId }) => posId === activeId);

  useEffect(() => chips.current?.scrollToIndex({ index: Math.max(0, lit - 1) }), [lit]);

  return (
    <View style={{ backgroundColor: tileColor }}>
      <View style={[styles.baseLine, { backgroundColor: tileAction }]} />
      <FlatList
        ref={chips}
        accessibilityRole="tablist"
        data={categories}
        extraData={lit}
        keyExtractor={({ posId }) => posId}
        renderItem={({ item: { name }, index }) => (
          <Touchable
            accessibilityRole="tab"
            aria-selected={index === lit}
            onPress={() => onPress(name)}
            style={[styles.chip, { borderBottomColor: index === lit ? accentColor : tileAction }]}
          >
            <Heading style={styles.name}>{name}</Heading>
          </Touchable>
        )}
        initialNumToRender={categories.length}
        onScrollToIndexFailed={() => {}}
        horizontal
        nestedScrollEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      />
    </View>
  );
});

const LINE = 6;

const styles = StyleSheet.create({
  baseLine: { position: 'absolute', left: 0, right: 0, bottom: 0, height: LINE },
  chip: {
    justifyContent: 'center',
    height: CATEGORY_BAR_HEIGHT,
    paddingHorizontal: spacing.screenPadding,
    borderBottomWidth: LINE,
    outlineOffset: -4,
  },
  name: { lineHeight: 18 },
});
