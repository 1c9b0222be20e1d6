import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { recordEvent } from '@/core/events/record';
import { listKeeper } from '@/domain/cachedSelector';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { useGeoLocation } from '@/domain/position/devicePosition';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { useRelocation } from '@/domain/position/useRelocation';
import { useGroupBalances, useSettings } from '@/domain/storeHooks';
import { ExploreTileScroller } from '@/locations/tiles/explore/ExploreTileScroller';
import { openRestaurantPage } from '@/shell/openRestaurantPage';
import type { GroupDetailParams, ScreenNavigation } from '@/shell/routes';
import { FormTextField } from '@/ui/fields/FormTextField';
import { SearchIcon } from '@/ui/icons/things';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import { LocationMap } from '../Map';
import { INITIAL_MAP, regionAround } from '../mapRegions';
import { getMarkers, type MapFilter } from './getMarkers';
import { useMapSearch } from './useMapSearch';

export type MapPageParams = {
  /** The opener's own: the restaurant's page is pushed there. A link has none. */
  navigation?: Pick<ScreenNavigation, 'push'>;
  region?: Region;
  /** Only its locations. A brand goes before a group, and both before the filter. */
  group?: BrandGroup;
  brand?: Brand;
  filter?: MapFilter;
  fitToMarkers?: Coordinates[];
  selectedLocation?: Location;
  /** Runs at once, unless there is a region. */
  search?: string;
  /** In place of opening the restaurant's page. */
  navigateToLocation?: (location: Location, region: Region, search: string) => void;
};

/** Restaurants on a map, with a search above and the chosen one's tile below. */
export function MapModalPage(props: MapPageParams & { closeModal: () => void }) {
  const { group, brand, navigation } = props;
  const { insets, searchColor } = useTheme();
  const { forceOpenModal } = useModal();
  const search = useMapSearch();
  const { currentPosition } = useGeoLocation();
  const initialRegion = useFirstRegion(props.region, currentPosition);
  useRelocation(currentPosition, (position) => {
    const isElsewhere = props.region || props.fitToMarkers || search.query;
    if (!isElsewhere) search.mapRef.current?.animateToRegion(regionAround(position, AROUND));
  });
  const region = useRef(initialRegion);
  const [selected, setSelected] = useState(props.selectedLocation);
  const [centered, setCentered] = useState(props.selectedLocation);

  const filter = group || brand ? 'CUSTOM' : (props.filter ?? 'ALL');
  const balances = useGroupBalances();
  const [keepList] = useState(listKeeper);
  const locations = useMemo(
    () => keepList(getMarkers(balances, search.results, filter, group, brand, selected)),
    [keepList, balances, search.results, filter, group, brand, selected],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens.
  useEffect(() => {
    recordEvent('map_open');
    if (!props.search || props.region) return;
    search.setQuery(props.search);
    search.performSearch();
  }, []);

  const choose = useCallback((location?: Location) => {
    setSelected(location);
    setCentered(location);
  }, []);

  // With the same handlers the map isn't drawn again for each letter that is typed.
  const mapHandlers = useMemo(
    () => ({
      onTapMarker: choose,
      onTapCluster: ([first]: Location[]) => choose(first),
      onTapMap() {
        Keyboard.dismiss();
        choose(undefined);
      },
      onRegionChange(shown: Region) {
        region.current = shown;
      },
    }),
    [choose],
  );

  function openRestaurant(location: Location) {
    const left = { region: { ...region.current }, search: search.query };
    props.closeModal();
    if (props.navigateToLocation)
      return props.navigateToLocation(location, left.region, left.search);
    const again = {
      ...left,
      group,
      brand,
      filter,
      navigation,
      selectedLocation: location,
    } as const;
    const page: GroupDetailParams = {
      groupId: location.groupId,
      brandId: location.brandSlug,
      locationId: location.id,
      backButtonLabel: 'Back to Map',
      onBack: () => void forceOpenModal('Map', again),
    };
    if (navigation) navigation.push('GroupDetail', page);
    else openRestaurantPage(page);
  }

  return (
    <View style={styles.page}>
      <FormTextField
        icon={SearchIcon}
        placeholder="Search..."
        accessibilityLabel="Search the map"
        returnKeyType="search"
        autoCorrect={false}
        value={search.query}
        clearButtonMode={search.locked ? 'always' : 'while-editing'}
        onChangeValue={(text) => {
          search.setQuery(text);
          if (text === '') search.unlock();
        }}
        onSubmitEditing={search.performSearch}
        onFocus={() => choose(undefined)}
        containerStyle={styles.search}
        style={[styles.field, { backgroundColor: searchColor }]}
      />
      <ExploreTileScroller
        locations={locations}
        mapRef={search.mapRef}
        regionRef={region}
        centeredLocation={centered}
        selectedLocation={selected}
        setSelectedLocation={setSelected}
        navigateToLocation={openRestaurant}
        style={[styles.tiles, { bottom: insets.bottom || 15 }]}
      />
      {/* Last, so that the keyboard and a screen reader needn't pass all markers first. */}
      <LocationMap
        {...mapHandlers}
        zoomOnTap
        showsUserLocation
        locations={locations}
        mapRef={search.mapRef}
        initialRegion={initialRegion}
        fitToMarkers={props.fitToMarkers}
        selectedLocation={selected?.id}
      />
    </View>
  );
}

/** So many degrees show around the member. */
const AROUND = 0.7;

function useFirstRegion(given: Region | undefined, position: Coordinates | undefined): Region {
  const { country = 'US' } = useSettings();
  const countries: Record<string, Region> = INITIAL_MAP;
  const around = position && regionAround(position, AROUND);
  return useState(given ?? around ?? countries[country] ?? INITIAL_MAP.US)[0];
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: {
    position: 'absolute',
    zIndex: 1,
    top: spacing.small,
    left: spacing.screenPadding,
    right: spacing.screenPadding,
  },
  field: { height: 52, boxShadow: '0 2px 10px rgba(0, 0, 0, 0.16)' },
  tiles: { position: 'absolute', zIndex: 1, left: 0, right: 0 },
});
