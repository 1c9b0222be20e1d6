import type { FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useDebounce } from '@/core/hooks/useDebounce';
import type { Location } from '@/domain/entities';
import { useGeoLocation } from '@/domain/position/devicePosition';
import { useAllLocationsNearUser, useLocationProximity } from '@/domain/position/proximityHooks';
import { useLocationSearch } from '@/domain/search/useLocationSearch';
import { selectAllLocations, useSelector } from '@/domain/selectors';
import { getBrandsTimestamp } from '@/domain/storeHooks';
import { MissingCatalog } from '@/locations/MissingCatalog';
import { BrandButton } from '@/locations/tiles/BrandButton';
import { RecyclingList } from '@/ui/layout/RecyclingList';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { spacing, useTheme } from '@/ui/theme';
import { EmptySearch } from './EmptySearch';
import { LocationHightlightSection } from './LocationHighlightCard';
import { LocationSearchField } from './LocationSearchField';
import { type LocationPickerProps, useChooseLocation } from './useChooseLocation';
import { useDefaultCheckoutLocation } from './useDefaultCheckoutLocation';

/** Every restaurant, the nearest first. */
export function BrandedLocationSelector(page: LocationPickerProps) {
  const { insets } = useTheme();
  const { log } = useTracking();
  const hasCatalog = getBrandsTimestamp() > 0;
  const list = useRef<FlashListRef<Location>>(null);
  const [text, setText] = useState('');
  const { rows, isSearching, showMore } = useNearbyRows(text);
  const { closestLocation, highlightClosestLocation } = useDefaultCheckoutLocation(
    rows[0],
    rows[1],
  );
  const highlighted = highlightClosestLocation ? closestLocation : undefined;

  const chooseLocation = useChooseLocation(page);
  const choose = useDebounce((location: Location) => {
    log('choose_location_for_payment', { project_location_id: location.id });
    chooseLocation(location);
  }, 400);
  useWhenActive(page.isActive, () => void log('visit_location_selection_screen_for_payment'));

  if (!hasCatalog) return <MissingCatalog />;
  return (
    <View style={styles.page}>
      <LocationSearchField
        placeholder="Search name or zip code"
        value={text}
        onChangeValue={(typed) => {
          setText(typed);
          list.current?.scrollToOffset({ offset: 0, animated: false });
        }}
        onEndEditing={() => log('search_location_for_payment')}
      />
      <RecyclingList
        ref={list}
        data={rows}
        extraData={highlighted}
        keyExtractor={({ id }) => `location-row-${id}`}
        getItemType={(location) => (location === highlighted ? 'highlight' : 'row')}
        renderItem={({ item }) => {
          const Row = item === highlighted ? LocationHightlightSection : NearbyRow;
          return <Row location={item} onPress={() => choose(item)} />;
        }}
        ListEmptyComponent={<EmptySearch query={text} loading={isSearching} />}
        onEndReached={showMore}
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: insets.bottom + spacing.screenPadding }}
      />
    </View>
  );
}

const PAGE = 50;

/** The whole catalog is put in order only while a text is searched in it. */
function useNearbyRows(text: string) {
  const [limit, setLimit] = useState(PAGE);
  const nearest = useAllLocationsNearUser({ count: limit });
  const near = useAllLocationsNearUser({ count: text ? undefined : 0 });
  const everywhere = useSelector(selectAllLocations);
  // Nobody may know where the member is. They can still name their restaurant.
  const isLocated = useGeoLocation().currentPosition !== undefined;
  const all = isLocated ? near : everywhere;
  const search = useLocationSearch(all, PAGE);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a text is searched once its list is there.
  useLayoutEffect(() => void search.searchQuery(text), [text, all]);
  return {
    rows: text ? search.results : nearest,
    isSearching: text !== '' && search.loading,
    showMore() {
      if (!text && nearest.length === limit) setLimit(limit + PAGE);
    },
  };
}

function NearbyRow({ location, onPress }: { location: Location; onPress: () => void }) {
  const distance = useLocationProximity(location);
  return (
    <BrandButton
      accessible
      accessibilityLabel={`${location.name}, ${location.address}`}
      brand={location.getBrand()}
      title={location.name}
      proximity={distance?.label}
      description={location.address}
      onPress={onPress}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { paddingVertical: 8, paddingHorizontal: spacing.screenPadding },
});
