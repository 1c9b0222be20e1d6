import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { LocationMenuItem } from '../LocationMenuItem';
import type { LocationMenuCategory } from '../locationMenu';

type SectionProps = { category: LocationMenuCategory; showImage: boolean };

/** A category with its items, or with its sub-categories in their place. */
export const MenuCategorySection = memo(function Section({ category, showImage }: SectionProps) {
  const { title, items, subCategories } = category;
  if (subCategories.length > 0)
    return (
      <View>
        <Heading
          accessibilityRole="header"
          color="secondaryTextColor"
          style={[styles.title, styles.aboveSections]}
        >
          {title}
        </Heading>
        {subCategories.map((part, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: categories have no ids, and titles repeat.
          <Section key={index} category={part} showImage={showImage} />
        ))}
      </View>
    );

  return (
    <View style={styles.block}>
      <Heading accessibilityRole="header" style={[styles.title, styles.aboveItems]}>
        {title}
      </Heading>
      {items.map((item, index) => (
        <LocationMenuItem
          // biome-ignore lint/suspicious/noArrayIndexKey: items have no ids, and names repeat.
          key={index}
          item={item}
          variant="list"
          showImage={showImage}
          style={index === items.length - 1 && styles.lastItem}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { paddingHorizontal: spacing.screenPadding },
  title: { fontSize: 22, lineHeight: 24 },
  aboveSections: { paddingTop: 12, paddingHorizontal: spacing.screenPadding },
  aboveItems: { paddingTop: 24, paddingBottom: 12 },
  lastItem: { borderBottomWidth: 0 },
});
