/*
 * Shows the cuisines as pills in two columns and reports each press to the parent, which owns the
 * selection. The only state kept here is whether the list is collapsed. A press is logged and then
 * handed on, and the pills are marked from the selectedCuisines that come back. MoreButton flips
 * the collapsed state when there is more to show than the short list holds.
 */
import { memo, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { getAllTags } from '@/domain/storeHooks';
import { Filter, useOptionColors } from '@/ui/fields/OptionFilter';
import { ChevronDownIcon, ChevronUpIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import type { Cuisine } from '../exploreFilterModel';
import { PillContent } from './PillContent';

/**
 * With 14 cuisines a collapsed list shows 10 and the button; with exactly 10 there is nothing to
 * unfold and no button.
 */
const SHOWN_WHILE_COLLAPSED = 10;

type CuisineFilterProps = {
  selectedCuisines?: Cuisine[];
  onSelectCuisine: (cuisine: Cuisine) => void;
  /**
   * While this is false the whole list is shown, whatever defaultCollapsed says.
   */
  isCollapsible?: boolean;
  defaultCollapsed?: boolean;
};

export const CuisineFilter = memo(
  ({
    selectedCuisines = [],
    onSelectCuisine,
    isCollapsible = false,
    defaultCollapsed = true,
  }: CuisineFilterProps) => {
    const { log } = useTracking();
    // defaultCollapsed counts on the first render only; changing it later doesn't fold or unfold
    // the list.
    const [isCollapsed, setCollapsed] = useState(defaultCollapsed);
    // The filter makes a new array, so sorting in place leaves the list from getAllTags in its own
    // order. Names are compared by character code, which puts capitals before small letters.
    const cuisines = getAllTags()
      .filter(({ category }) => category === 'Tag Category')
      .sort((one, other) => (one.name < other.name ? -1 : 1));
    const shown =
      isCollapsible && isCollapsed ? cuisines.slice(0, SHOWN_WHILE_COLLAPSED) : cuisines;

    // Runs for choosing and for unchoosing alike: the handler gets the cuisine that was pressed,
    // not the new selection.
    const select = (cuisine: Cuisine) => {
      log('click_sub_filter', { filter_selected: 'cuisine', sub_filter_selected: cuisine.name });
      onSelectCuisine(cuisine);
    };
    const toggleCollapsed = () => {
      // Has to come before the state change, since it animates the next layout that follows.
      LayoutAnimation.easeInEaseOut();
      setCollapsed(!isCollapsed);
    };

    return (
      <View style={styles.section}>
        <Filter.Title title="Cuisine Type" />
        <View style={styles.pills}>
          {shown.map((cuisine) => (
            <CuisinePill
              key={cuisine.name}
              cuisine={cuisine}
              isSelected={selectedCuisines.some(({ slug }) => slug === cuisine.slug)}
              onPress={() => select(cuisine)}
            />
          ))}
        </View>
        {isCollapsible && cuisines.length > SHOWN_WHILE_COLLAPSED && (
          <MoreButton isCollapsed={isCollapsed} onPress={toggleCollapsed} />
        )}
      </View>
    );
  },
);

type CuisinePillProps = { cuisine: Cuisine; isSelected: boolean; onPress: () => void };

/**
 * Selection is decided by the caller, which compares slugs, so a selected cuisine needn't be the
 * same object as the listed one. Not every cuisine has an iconElement; without one the pill shows
 * its name alone.
 */
function CuisinePill({ cuisine, isSelected, onPress }: CuisinePillProps) {
  const { primaryActionColor } = useTheme();
  const { idle, chosen } = useOptionColors();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`${cuisine.name} cuisine`}
      accessibilityHint="Select to toggle"
      accessibilityState={{ selected: isSelected }}
      aria-pressed={isSelected}
      style={[styles.pill, isSelected ? chosen : idle]}
      onPress={onPress}
    >
      <PillContent
        label={cuisine.name}
        Icon={'iconElement' in cuisine ? cuisine.iconElement : undefined}
        color={primaryActionColor}
        isSelected={isSelected}
      />
    </Touchable>
  );
}

/**
 * The chevron and the text tell what a press will do, not the present state.
 */
function MoreButton({ isCollapsed, onPress }: { isCollapsed: boolean; onPress: () => void }) {
  const { fontColor } = useTheme();
  const Chevron = isCollapsed ? ChevronDownIcon : ChevronUpIcon;
  return (
    <Touchable accessibilityRole="button" style={styles.more} onPress={onPress}>
      <Label>{isCollapsed ? 'Show More' : 'Show Less'}</Label>
      <Chevron fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: spacing.screenPadding },
  pills: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '48.5%',
    marginBottom: 12,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 32,
  },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 10, padding: 12 },
});
