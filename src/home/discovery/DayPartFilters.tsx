import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useLatest } from '@/core/hooks/useLatest';
import { appState } from '@/platform/system/appState';
import { FilterButtons, type FilterButtonsRef } from '@/ui/fields/FilterButtons';
import type { CarouselTile } from '../feed/carouselTiles';
import {
  buildFeaturedFilterLookup,
  buildOrderedDayPartFilters,
  type DayPartType,
  getCurrentDayPart,
} from '../feed/dayParts';

type DayPartFiltersProps = {
  /** All of the rail's, whichever day part is chosen. */
  tiles: CarouselTile[];
  /** Absent: "All". */
  value?: DayPartType;
  onPress: (dayPart: DayPartType | undefined) => void;
};

/** Narrows a rail to a part of the day. A member who returns to the app finds the present one chosen. */
export function DayPartFilters({ tiles, value, onPress }: DayPartFiltersProps) {
  const { log } = useTracking();
  const row = useRef<FilterButtonsRef>(null);
  const counts = buildFeaturedFilterLookup(tiles);

  const followClock = useLatest(() => {
    const current = getCurrentDayPart();
    onPress(counts[current] > 0 ? current : undefined);
    row.current?.scrollToOffset({ offset: 0, animated: false });
  });
  useEffect(
    () =>
      appState.subscribe((status) => {
        if (status === 'active') followClock.current();
      }),
    [followClock],
  );

  return (
    <FilterButtons
      ref={row}
      accessibilityLabel="Part of the day"
      filters={buildOrderedDayPartFilters(counts)}
      value={value}
      onPress={(dayPart) => {
        log('choose_carousel_filter_on_explore', { filter_option_selected: dayPart });
        onPress(dayPart);
      }}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 14 } });
