import { useMemo, useRef, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Location } from '@/domain/entities';
import { countLabel } from '@/domain/labels';
import { selectDistances } from '@/domain/position/distanceTable';
import { useLocationIdsNearUser } from '@/domain/position/proximityHooks';
import { useSelector } from '@/domain/selectors';
import { Overlay } from '@/shell/overlayLayer';
import { SCREEN_HEIGHT, spacing, TAB_BAR_HEIGHT, useTheme } from '@/ui/theme';
import type { CarouselTile } from '../feed/carouselTiles';
import {
  buildFeaturedFilterLookup,
  buildOrderedFeaturedFilters,
  type DayPartType,
  type FeaturedFilterType,
} from '../feed/dayParts';
import { FilterPills } from '../feed/featuredFilters';
import { SearchResultsHeader } from '../SearchResultsHeader';
import { UNIVERSAL_HEADER_HEIGHT } from '../UniversalHeader';
import { DayPartFilters } from './DayPartFilters';
import { LocationDiscoveryTile } from './DiscoveryTile';
import { useCountAsExpanded } from './expandedCarousels';
import { expandedTiles } from './expandedTiles';
import { OverlayContainer } from './OverlayContainer';
import { openRestaurant } from './openRestaurant';
import { useHomeTabPress } from './useHomeTabPress';

type ExpandedCarouselProps = {
  name: string;
  type: string;
  tiles: CarouselTile[];
  initialFilter?: DayPartType;
  showDayPartFilter?: boolean;
  /** It has the featured pills in place of the day parts, and the order of popularity. */
  isFeaturedRail?: boolean;
  initialFeaturedFilter?: FeaturedFilterType;
  popularityScoreVariant?: string;
  expandedContainerStyle?: StyleProp<ViewStyle>;
  /** Header and filters stay above the list, and the overlay reaches the screen's lower edge. */
  stickyFilters?: boolean;
  onNavigate?: () => void;
  closeOverlay: () => void;
};

const NEARBY_MILES = 30;
const TILE_HEIGHT = 285;
const TILES_IN_VIEW = Math.ceil(
  (SCREEN_HEIGHT - UNIVERSAL_HEADER_HEIGHT - TAB_BAR_HEIGHT) / TILE_HEIGHT,
);

/** All tiles of a rail, one below the other, over the screen. */
export function DiscoveryExpandedCarousel(props: ExpandedCarouselProps) {
  const { name, type, tiles, isFeaturedRail, stickyFilters, closeOverlay } = props;
  const { insets } = useTheme();
  const list = useRef<FlatList<CarouselTile>>(null);
  const scrolled = useRef(0);
  const [dayPart, setDayPart] = useState(props.initialFilter);
  const [featured, setFeatured] = useState(props.initialFeaturedFilter ?? 'popular');

  const pills = useMemo(
    () => buildOrderedFeaturedFilters(buildFeaturedFilterLookup(tiles)),
    [tiles],
  );
  if (featured !== 'popular' && !pills.some((pill) => pill.type === featured))
    setFeatured('popular');

  const filter = isFeaturedRail ? featured : dayPart;
  const shown = useMemo(
    () => expandedTiles(tiles, filter, props.popularityScoreVariant),
    [tiles, filter, props.popularityScoreVariant],
  );
  const nearbyIds = useLocationIdsNearUser({ miles: NEARBY_MILES });
  const nearby = shown.filter(
    ({ location }) => type === 'similarNearby' || nearbyIds.includes(location.id),
  );
  // Nobody knows how many are near to a member who could be anywhere.
  const hasPosition = useSelector(selectDistances) !== undefined;
  const count = hasPosition
    ? `${countLabel(nearby.length, 'location')} nearby`
    : countLabel(shown.length, 'location');

  useCountAsExpanded();
  useHomeTabPress(() => {
    if (scrolled.current > 0) list.current?.scrollToOffset({ offset: 0, animated: true });
    else closeOverlay();
  });

  function choosePill(chosen: FeaturedFilterType) {
    setFeatured(chosen);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  function open(location: Location) {
    props.onNavigate?.();
    closeOverlay();
    openRestaurant(location);
  }

  const header = (
    <View style={stickyFilters && { paddingTop: insets.top, gap: 2 }}>
      <SearchResultsHeader
        tagLine="VIEW ALL"
        searchQuery={name}
        description={count}
        onClose={closeOverlay}
        style={styles.borderless}
      />
      {isFeaturedRail ? (
        <FilterPills filters={pills} value={featured} onPress={choosePill} style={styles.pills} />
      ) : (
        props.showDayPartFilter && (
          <DayPartFilters tiles={tiles} value={dayPart} onPress={setDayPart} />
        )
      )}
    </View>
  );
  return (
    <Overlay>
      <OverlayContainer
        closeOverlay={closeOverlay}
        style={[!stickyFilters && styles.aboveTabBar, props.expandedContainerStyle]}
      >
        {stickyFilters && header}
        <FlatList
          ref={list}
          data={shown}
          keyExtractor={({ location }) => `expanded-carousel-${location.id}`}
          renderItem={({ item }) => (
            <LocationDiscoveryTile
              {...item}
              onPress={() => open(item.location)}
              style={styles.tile}
            />
          )}
          ListHeaderComponent={stickyFilters ? undefined : header}
          // A browser doesn't tell when a scroll comes to rest.
          onScroll={({ nativeEvent }) => {
            scrolled.current = nativeEvent.contentOffset.y;
          }}
          initialNumToRender={TILES_IN_VIEW}
          windowSize={5}
          nestedScrollEnabled
          contentContainerStyle={stickyFilters && styles.end}
        />
      </OverlayContainer>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  aboveTabBar: { paddingBottom: TAB_BAR_HEIGHT - 2 },
  borderless: { borderTopWidth: 0, borderBottomWidth: 0 },
  pills: { marginBottom: 14 },
  tile: { marginHorizontal: spacing.screenPadding, marginBottom: 24 },
  end: { paddingBottom: 24 },
});
