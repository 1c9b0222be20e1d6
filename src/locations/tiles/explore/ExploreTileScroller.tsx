import { type ReactNode, type Ref, type RefObject, useMemo, useRef, useState } from 'react';
import { FlatList, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useDebounce } from '@/core/hooks/useDebounce';
import type { Location } from '@/domain/entities';
import { sortLocationsAroundCenter } from '@/domain/position/distanceOrder';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { isLocated } from '@/domain/position/ruler';
import type { MapHandle } from '@/platform/map/map.types';
import { SCREEN_WIDTH, spacing } from '@/ui/theme';
import { ExploreLocationTile } from './ExploreLocationTile';
import type { RewardDay } from './useTileReward';

type ExploreTileScrollerProps = RewardDay & {
  ref?: Ref<FlatList<Location>>;
  locations: Location[];
  /** Follows the tile in view, at the zoom of the region that it shows. */
  mapRef?: RefObject<Pick<MapHandle, 'animateToRegion'> | null>;
  regionRef: RefObject<Region | null | undefined>;
  /** Comes first, and the others by their distance from it. Another one starts the strip anew. */
  centeredLocation?: Location;
  /** Without a centered location the strip starts from this one. Without both it is empty. */
  selectedLocation?: Location;
  /** Told of the tile in view, and of none beyond the ends. */
  setSelectedLocation?: (location: Location | undefined) => void;
  navigateToLocation?: (location: Location) => void;
  /** In place of each tile's own. */
  actions?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const GAP = spacing.screenPadding;
const TILE_WIDTH = SCREEN_WIDTH - 4 * GAP;
const PAGE = TILE_WIDTH + GAP;

/** A map that is so near to a location, in degrees, is there. */
const THERE = 0.0001;

/** The strip of restaurants over the foot of a map, one tile a page. */
export const ExploreTileScroller = (props: ExploreTileScrollerProps) => (
  <Strip key={`bottom-location-scroller-${props.centeredLocation?.id}`} {...props} />
);

function Strip(props: ExploreTileScrollerProps) {
  const { locations, centeredLocation, selectedLocation, actions, dayOfWeek, cashBackPercent } =
    props;
  const { log } = useTracking();
  const [start] = useState({ centeredLocation, anchor: centeredLocation ?? selectedLocation });
  const tiles = useMemo(
    () => orderTiles(locations, start.anchor, start.centeredLocation),
    [locations, start],
  );
  const lastInView = useRef<number>(undefined);

  const open = useDebounce((location: Location) => {
    log('click_location_carousel_on_map', { project_location_id: location.id });
    props.navigateToLocation?.(location);
  }, 1000);

  function follow(offset: number) {
    const tile = tiles[Math.round(offset / PAGE)];
    if (tile && tile.id !== lastInView.current) {
      const region = regionOn(tile, props.regionRef.current);
      if (region) props.mapRef?.current?.animateToRegion(region);
    }
    lastInView.current = tile?.id;
    if (tile?.id !== selectedLocation?.id) props.setSelectedLocation?.(tile);
  }

  if (tiles.length === 0) return null;
  return (
    <FlatList
      ref={props.ref}
      testID="exploreTileScroller"
      data={tiles}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => (
        <ExploreLocationTile
          {...{ actions, dayOfWeek, cashBackPercent }}
          location={item}
          onPress={open}
          style={index === 0 ? styles.firstTile : styles.tile}
        />
      )}
      getItemLayout={(_, index) => ({ index, length: PAGE, offset: index * PAGE })}
      initialNumToRender={2}
      maxToRenderPerBatch={4}
      windowSize={6}
      horizontal
      // A browser knows no interval and snaps to the tiles. On iOS paging would overrule the interval.
      pagingEnabled={Platform.OS !== 'ios'}
      snapToInterval={PAGE}
      snapToAlignment="start"
      disableIntervalMomentum
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      onScrollEndDrag={() => log('swipe_location_carousel_on_map')}
      style={[styles.strip, props.style]}
      contentContainerStyle={styles.content}
    />
  );
}

function orderTiles(locations: Location[], anchor?: Location, first?: Location): Location[] {
  if (!anchor) return [];
  const center = anchor.location;
  const sorted = isLocated(center) ? sortLocationsAroundCenter(locations, center) : locations;
  return first ? [first, ...sorted.filter(({ id }) => id !== first.id)] : sorted;
}

/** Nothing when the map is there already. */
function regionOn({ location }: Location, shown: Region | null | undefined): Region | undefined {
  if (!isLocated(location)) return undefined;
  const { latitude, longitude } = location;
  if (!shown) return { latitude, longitude, latitudeDelta: 1, longitudeDelta: 1 };
  const apart = Math.max(
    Math.abs(shown.latitude - latitude),
    Math.abs(shown.longitude - longitude),
  );
  return apart < THERE ? undefined : { ...shown, latitude, longitude };
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, ...Platform.select({ web: { scrollPaddingLeft: 2 * GAP } as object }) },
  // The tiles' shadows need room.
  content: { alignItems: 'flex-end', paddingHorizontal: GAP, paddingVertical: 8 },
  tile: { width: TILE_WIDTH, marginRight: GAP },
  firstTile: { width: TILE_WIDTH + GAP, marginRight: GAP },
});
