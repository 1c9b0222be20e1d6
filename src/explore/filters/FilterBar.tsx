import { memo, useEffect, useRef } from 'react';
import { type LayoutRectangle, StyleSheet, type View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { usePreferences } from '@/account/survey/surveyQuery';
import { useTracking } from '@/core/events/tracking';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useNavigation } from '@/shell/useNavigation';
import { useRefreshOnFocus } from '@/shell/useRefreshOnFocus';
import { useFeature } from '@/store/features';
import { useModal } from '@/ui/modals/useModal';
import { spacing } from '@/ui/theme';
import {
  type FilterType,
  isToggleFilter,
  type SingleSelectFilter,
  type ToggleFilter,
} from './exploreFilterModel';
import { AllFiltersButton, CHIP_HEIGHT, FilterChip } from './FilterChip';
import { activeKeys, clearFilter, filterChips } from './filterChips';

export const FILTER_BAR_HEIGHT = CHIP_HEIGHT;

type FilterBarProps = {
  /** What the chips show. */
  searchConfig: SearchConfig;
  /** With the chips that have just been pressed, and show only with their results. */
  latestSearch: () => SearchConfig;
  setSearchConfig: (config: SearchConfig) => void;
  /** False: without the button for all filters. */
  showExpandButton?: boolean;
  /** Where the rating chip is in the window, whenever it may have moved. */
  onRatingChipLayout?: (rect: LayoutRectangle) => void;
  /** The member has just paid. The next price sheet is told so, and no later one. */
  fromPaySuccess?: boolean;
  onFromPaySuccessConsumed?: () => void;
};

/**
 * The row of chips above the map. It filters nothing itself: it hands the screen a new search. The
 * screen renders several times for each of them.
 */
export const FilterBar = memo(function FilterBar({
  showExpandButton = true,
  onRatingChipLayout,
  ...bar
}: FilterBarProps) {
  const { delivery, recommendedFilter } = useFeature();
  const { variableRateSupported } = useCashRates();
  const row = useRef<ScrollView>(null);
  const ratingChip = useRef<View>(null);
  const scrollToStart = () => row.current?.scrollTo({ x: 0, animated: true });
  const { openAllFilters, press, pressTrailing } = useChipActions(bar, scrollToStart);

  const active = activeKeys(bar.searchConfig);
  const chips = filterChips(bar.searchConfig, {
    cashBack: variableRateSupported,
    delivery: delivery.active,
    recommended: recommendedFilter.active,
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a filter that a link has set comes into view too.
  useEffect(() => void scrollToStart(), [active.join()]);

  const reportRatingChip =
    onRatingChipLayout &&
    (() =>
      ratingChip.current?.measureInWindow((x, y, width, height) =>
        onRatingChipLayout({ x, y, width, height }),
      ));
  // A chip that is only moved, by its neighbours or by a banner above, gets no layout event.
  useEffect(() => reportRatingChip?.());

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onScroll={reportRatingChip}
      scrollEventThrottle={50}
      style={styles.bar}
      contentContainerStyle={styles.row}
    >
      {showExpandButton && (
        <AllFiltersButton
          isActive={active.some((key) => key !== 'sort')}
          onPress={openAllFilters}
        />
      )}
      {chips.map((chip) => (
        <FilterChip
          key={chip.key}
          chip={chip}
          onPress={() => press(chip.key)}
          onTrailingPress={() => pressTrailing(chip.key)}
          {...(chip.key === 'rating' && { ref: ratingChip, onLayout: reportRatingChip })}
        />
      ))}
    </ScrollView>
  );
});

const sheets = {
  rating: 'RatingFilter',
  sort: 'SortFilter',
  openAt: 'OpenFilter',
  cashBack: 'CashBackFilter',
  cuisine: 'CuisineFilter',
} as const;

function useChipActions(bar: FilterBarProps, scrollToStart: () => void) {
  const { setSearchConfig, fromPaySuccess, onFromPaySuccessConsumed } = bar;
  const { log } = useTracking();
  const { openModal } = useModal();
  const navigation = useNavigation();
  const { responseValid, updatePreferenceResponses } = usePreferences();
  useRefreshOnFocus(updatePreferenceResponses);
  const shown = bar.searchConfig;
  const latest = () => ({ ...bar.latestSearch(), expandAllLocations: true });

  function toggle(key: ToggleFilter) {
    if (key === 'isRecommended' && !responseValid && !shown.isRecommended) {
      const onSurveyCompleted = () => setSearchConfig({ ...latest(), isRecommended: true });
      return navigation.navigate('DinePreferences', { onSurveyCompleted });
    }
    setSearchConfig({ ...latest(), [key]: !shown[key] });
    scrollToStart();
  }

  function openSheet(key: SingleSelectFilter) {
    const params = { searchConfig: latest(), setSearchConfig, onFilterApply: scrollToStart };
    if (key !== 'price') return openModal(sheets[key], params);
    openModal('PriceFilter', { ...params, fromPaySuccess });
    if (fromPaySuccess) onFromPaySuccessConsumed?.();
  }

  function press(key: FilterType) {
    log('click_filter_type', { filter_selected: key });
    // The cuisine sheet can't show a tag that came from a search or a link.
    const hasOtherTags = !shown.cuisines?.length && Boolean(shown.filters?.length);
    if (isToggleFilter(key)) toggle(key);
    else if (key === 'cuisine' && hasOtherTags)
      setSearchConfig({ ...latest(), cuisines: [], filters: [] });
    else openSheet(key);
  }

  return {
    press,
    pressTrailing(key: FilterType) {
      if (key === 'sort' || isToggleFilter(key)) press(key);
      else setSearchConfig(clearFilter(latest(), key));
    },
    openAllFilters() {
      log('click_filters_icon');
      openModal('SlideUpFilter', { searchConfig: latest(), setSearchConfig });
    },
  };
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, height: FILTER_BAR_HEIGHT },
  row: { gap: 10, paddingHorizontal: spacing.screenPadding },
});
