import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { cachedSelector } from '@/domain/cachedSelector';
import type { Location } from '@/domain/entities';
import { selectDistances } from '@/domain/position/distanceTable';
import { selectAllLocations, useSelector } from '@/domain/selectors';
import { openRestaurant } from '@/home/discovery/openRestaurant';
import { FilterPills } from '@/home/feed/featuredFilters';
import { spacing } from '@/ui/theme';
import { InfoText } from '@/ui/typography';
import { shuffleTopItems } from '../seededShuffle';
import { TrendingLocationRow } from './TrendingLocationRow';
import { TRENDING_ROWS, type TrendingTabType, trendingTabs } from './trendingLists';

const selectTabs = cachedSelector([selectAllLocations, selectDistances], trendingTabs);

/** A few restaurants close by: those in demand, those with awards, or the new ones. */
export const NewExploreTrendingSection = memo(function NewExploreTrendingSection(props: {
  shuffleSeed: number;
}) {
  const tabs = useSelector(selectTabs);
  const [chosen, setChosen] = useState<TrendingTabType>('trending');
  const { log } = useTracking({ params: { filter: chosen } });
  // With a new function every row would render again.
  const open = useCallback(
    (location: Location) => {
      log('click_trending_location', { project_location_id: location.id });
      openRestaurant(location);
    },
    [log],
  );
  if (tabs.every(({ locations }) => locations.length === 0)) return null;

  const { locations = [] } = tabs.find(({ type }) => type === chosen) ?? {};
  const rows = shuffleTopItems(locations, TRENDING_ROWS, `${props.shuffleSeed}-${chosen}-trending`);
  return (
    <View style={styles.section}>
      <FilterPills
        accessibilityLabel="Top lists"
        filters={tabs}
        value={chosen}
        onPress={setChosen}
      />
      <View style={styles.rows}>
        {rows.map((location) => (
          <TrendingLocationRow key={location.id} location={location} onPress={open} />
        ))}
        {rows.length === 0 && (
          <InfoText center color="secondaryTextColor" style={styles.none}>
            Nothing here yet
          </InfoText>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  section: { marginTop: 32 },
  rows: { gap: 14, marginTop: 16, paddingHorizontal: spacing.screenPadding },
  none: { paddingVertical: 24 },
});
