import { StyleSheet, View } from 'react-native';
import { NavigationRef } from '@/core/navigation';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { openExplore } from '@/shell/openExplore';
import { useNavigation } from '@/shell/useNavigation';
import { PinIcon } from '@/ui/icons/places';
import { SearchIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';

/** Through the reference: the home tab is gone by the time the member has chosen. */
const showOnMap = (searchConfig: SearchConfig) =>
  NavigationRef.current?.navigate('Explore', {
    searchConfig,
    ...(searchConfig.region && { initialRegion: searchConfig.region }),
    // The map would go where all pizza of the country is in view, and list what is near its middle.
    resetMapCenter: false,
  });

/** The two ways from the home tab to the map. */
export function SearchRow() {
  const { tileColor, borderColor, secondaryTextColor, yellow } = useTheme();
  const navigation = useNavigation();
  const pill = [styles.pill, { backgroundColor: tileColor, borderColor }];
  return (
    <View style={styles.row}>
      <Touchable
        testID="ExploreSearch.OpenButton"
        accessibilityRole="button"
        accessibilityLabel="Search for cuisines, restaurants or locations"
        onPress={() => navigation.navigate('ExploreSearch', { setSearchConfig: showOnMap })}
        style={[pill, styles.search]}
      >
        <SearchIcon width={16} height={16} fill={secondaryTextColor} />
        <Label color="secondaryTextColor">Search</Label>
      </Touchable>
      <Touchable accessibilityRole="button" onPress={openExplore} style={pill}>
        <PinIcon width={13} height={17} fill={yellow} />
        <Label>Nearby</Label>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 8,
    paddingTop: 14,
    paddingBottom: 6,
    paddingHorizontal: spacing.screenPadding,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 22,
  },
  search: { flex: 1 },
});
