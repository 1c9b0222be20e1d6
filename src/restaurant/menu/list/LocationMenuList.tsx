import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useFeature } from '@/store/features';
import { closeOnDrag } from '@/ui/fields/keepFocus';
import { spacing, useTheme } from '@/ui/theme';
import type { LocationMenu } from '../locationMenu';
import { LocationMenuListSkeleton } from './LocationMenuListSkeleton';
import { MenuCategorySection } from './MenuCategorySection';
import { MenuPills } from './MenuPills';
import type { MenuSelection, SelectedMenu } from './menuSelection';
import { StickyCategoryList } from './StickyCategoryList';
import { useSectionScroll } from './useSectionScroll';

type LocationMenuListProps = {
  data: LocationMenu[];
  selection: MenuSelection;
  isLoading?: boolean;
  /** The header stays at the top, and names the categories too. */
  showStickyCategories?: boolean;
  /** Lets the member pick from all menus and their categories. */
  onMenuSelectPress?: (onSelect: (chosen: SelectedMenu) => void) => void;
  /** Shows when the menu has no categories. */
  emptyView?: ReactNode;
};

/** One of a restaurant's menus, below the choice of the others. */
export function LocationMenuList({
  data,
  selection,
  isLoading,
  showStickyCategories = true,
  onMenuSelectPress,
  emptyView,
}: LocationMenuListProps) {
  const { tileColor } = useTheme();
  const { locationMenuGallery } = useFeature();
  const { menuIndex, categoryIndex } = selection.selectedMenu;
  const categories = data[menuIndex]?.categories ?? [];
  const { keyOf, measure, scrollProps } = useSectionScroll(selection, categories.length);
  if (isLoading) return <LocationMenuListSkeleton />;

  const hasChips = showStickyCategories && categories.length > 1;
  const header = data.length > 0 && (
    <View style={[styles.header, !hasChips && styles.withoutChips]}>
      <MenuPills
        menus={data}
        menuIndex={menuIndex}
        onMenuIndexChange={selection.onMenuIndexChange}
        onListViewPress={onMenuSelectPress && (() => onMenuSelectPress(selection.setSelectedMenu))}
      />
      {hasChips && (
        <StickyCategoryList
          key={menuIndex}
          categories={categories}
          activeIndex={categoryIndex}
          onPress={({ index }) => selection.onCategoryIndexChange(index)}
        />
      )}
    </View>
  );

  return (
    <View style={[styles.list, { backgroundColor: tileColor }]}>
      {showStickyCategories && header}
      <ScrollView
        {...scrollProps}
        // Without pictures nothing in it would take the keyboard's focus.
        tabIndex={0}
        keyboardDismissMode={closeOnDrag}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {!showStickyCategories && header}
        {categories.length === 0 && emptyView}
        {categories.map((category, index) => (
          <View key={keyOf(index)} onLayout={(event) => measure(index, event)}>
            <MenuCategorySection category={category} showImage={locationMenuGallery.active} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  header: { paddingTop: 14 },
  withoutChips: { paddingBottom: spacing.screenPadding },
  content: { paddingBottom: 6 * spacing.screenPadding },
});
