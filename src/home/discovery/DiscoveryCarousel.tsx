import { memo, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FlatList } from 'react-native-gesture-handler';
import { deepEqual } from '@/core/equality';
import { useTracking } from '@/core/events/tracking';
import type { Location } from '@/domain/entities';
import { unpluralize } from '@/domain/labels';
import { SCREEN_WIDTH, spacing } from '@/ui/theme';
import { areSameTiles, type CarouselTile } from '../feed/carouselTiles';
import { type DayPartType, dayPartIfServed, getInitialDayPartFilter } from '../feed/dayParts';
import { CarouselTitleRow } from './CarouselTitleRow';
import { DayPartFilters } from './DayPartFilters';
import { DiscoveryExpandedCarousel } from './DiscoveryExpandedCarousel';
import { LocationDiscoveryTile } from './DiscoveryTile';
import { openRestaurant } from './openRestaurant';
import { snappingStrip } from './snappingStrip';
import { usePacedTiles } from './usePacedTiles';

export type DiscoveryCarouselProps = {
  name: string;
  type: string;
  tiles: CarouselTile[];
  showDayPartFilter?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  expandedContainerStyle?: StyleProp<ViewStyle>;
  /** Called before a tile opens its restaurant. */
  onNavigate?: () => void;
};

/** A tile and the gap before it. The next one shows at the screen's edge. */
const PAGE = 0.8 * SCREEN_WIDTH;

/** A rail of restaurants under its title. Without tiles there is none. */
export const DiscoveryCarousel = memo(
  Carousel,
  ({ tiles, ...props }, { tiles: nextTiles, ...nextProps }) =>
    areSameTiles(tiles, nextTiles) && deepEqual(props, nextProps),
);

function Carousel(props: DiscoveryCarouselProps) {
  const { name, type, tiles, showDayPartFilter, expandedContainerStyle, onNavigate } = props;
  const { log } = useTracking({ params: { carousel_title: name.toLowerCase() } });
  const strip = useRef<FlatList<CarouselTile>>(null);
  const [expanded, setExpanded] = useState(false);
  const [chosenDayPart, setDayPart] = useState(() =>
    showDayPartFilter ? getInitialDayPartFilter(tiles) : undefined,
  );
  const dayPart = dayPartIfServed(tiles, chosenDayPart);
  const shown = usePacedTiles(tiles, dayPart);
  if (tiles.length === 0) return null;

  function viewAll() {
    setExpanded(true);
    log('click_view_all_in_carousel');
  }

  function choose(chosen: DayPartType | undefined) {
    setDayPart(chosen);
    strip.current?.scrollToOffset({ offset: 0, animated: false });
  }

  function open(location: Location) {
    log('click_location_carousel_on_explore', { project_location_id: location.id });
    onNavigate?.();
    openRestaurant(location);
  }

  return (
    <View style={[styles.carousel, props.containerStyle]}>
      <CarouselTitleRow
        title={unpluralize(shown.length, name)}
        onViewAll={tiles.length > 1 ? viewAll : undefined}
      />
      {showDayPartFilter && <DayPartFilters tiles={tiles} value={dayPart} onPress={choose} />}
      <FlatList
        ref={strip}
        data={shown}
        keyExtractor={({ location }) => `horizontal-carousel-${location.id}`}
        renderItem={({ item }) => (
          <LocationDiscoveryTile
            {...item}
            onPress={() => open(item.location)}
            style={styles.tile}
          />
        )}
        nestedScrollEnabled
        {...snappingStrip(PAGE)}
        onScrollEndDrag={() => log('swipe_location_carousel_on_explore')}
        contentContainerStyle={styles.tiles}
      />
      {expanded && (
        <DiscoveryExpandedCarousel
          {...{ name, type, tiles, showDayPartFilter, expandedContainerStyle, onNavigate }}
          initialFilter={dayPart}
          closeOverlay={() => setExpanded(false)}
        />
      )}
    </View>
  );
}

const { screenPadding } = spacing;

const styles = StyleSheet.create({
  carousel: { marginTop: 18 },
  tiles: { paddingRight: screenPadding },
  tile: { width: PAGE - screenPadding, marginLeft: screenPadding },
});
