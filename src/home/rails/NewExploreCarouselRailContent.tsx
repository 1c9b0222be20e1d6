import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FlatList } from 'react-native-gesture-handler';
import { deepEqual } from '@/core/equality';
import { useTracking } from '@/core/events/tracking';
import { hasSameItems } from '@/domain/cachedSelector';
import { CarouselTitleRow } from '../discovery/CarouselTitleRow';
import { DayPartFilters } from '../discovery/DayPartFilters';
import { DiscoveryExpandedCarousel } from '../discovery/DiscoveryExpandedCarousel';
import type { CarouselTile } from '../feed/carouselTiles';
import { buildFeaturedFilterLookup, buildOrderedFeaturedFilters } from '../feed/dayParts';
import { FilterPills } from '../feed/featuredFilters';
import { isFeaturedCarousel } from '../railOrder';
import { BlankStrip, CardStrip } from './CardStrip';
import { getRailTitle } from './railTitle';
import { type RailInputs, useRailTiles } from './useRailTiles';

type RailContentProps = RailInputs & {
  reducedTopSpacing?: boolean;
  /** The rail's first card in view may play its pictures. */
  animationsEnabled?: boolean;
  /** Until then blank cards keep their place. */
  showsCards: boolean;
};

export type RailProps = Omit<RailContentProps, 'sourceLocations' | 'featuredFallbackLocations'>;

/** A rail of the home tab: its title, its filters and its cards. Without tiles there is none. */
export const NewExploreCarouselRailContent = memo(RailContent, areSameInputs);

/** Locations lead to each other, so only their identity counts. */
function areSameInputs(one: RailContentProps, other: RailContentProps) {
  // The two lists are taken out here and compared by their items, the rest by depth. A missing
  // fallback list counts as an empty one, so going from undefined to [] causes no render.
  const { sourceLocations, featuredFallbackLocations = [], ...rest } = one;
  const { sourceLocations: source, featuredFallbackLocations: fallback = [], ...next } = other;
  return (
    deepEqual(rest, next) &&
    hasSameItems(sourceLocations, source) &&
    hasSameItems(featuredFallbackLocations, fallback)
  );
}

function RailContent(props: RailContentProps) {
  // Everything not named here goes to useRailTiles as it is.
  const { reducedTopSpacing, animationsEnabled = true, showsCards, ...inputs } = props;
  const { config, shuffleSeed, popularityScoreVariant } = inputs;
  const { name, type, showDayPartFilter } = config;
  const { log } = useTracking({ params: { carousel_title: name.toLowerCase() } });
  // The rest, named filters, holds both the chosen filter values and their setters.
  const { tiles, cards, shownCount, ...filters } = useRailTiles(inputs);
  // The overlay is mounted only while this is true, so each opening takes the filters chosen at
  // that moment as its initial ones.
  const [expanded, setExpanded] = useState(false);
  const strip = useRef<FlatList<CarouselTile>>(null);
  // Stands below the hooks, which must run in the same order on every render. It looks at the
  // tiles and not at the cards: if a filter leaves no cards, the title and filters stay and
  // another filter can be chosen.
  if (tiles.length === 0) return null;

  // A featured rail gets the featured pills even if its config asks for day parts, so the two rows
  // never show together.
  const isFeaturedRail = isFeaturedCarousel(config);
  // Another filter brings other cards, and the old offset could lie in their middle or past their
  // end. The ref is null while blank cards show, and then nothing happens.
  const rewind = () => strip.current?.scrollToOffset({ offset: 0, animated: false });

  // Given to the title row only if there is more than one tile.
  function viewAll() {
    setExpanded(true);
    log('click_view_all_in_carousel');
  }

  return (
    <View testID="Rail" style={reducedTopSpacing ? styles.close : styles.apart}>
      <CarouselTitleRow
        title={getRailTitle(config, shownCount)}
        onViewAll={tiles.length > 1 ? viewAll : undefined}
      />
      {isFeaturedRail && (
        <FilterPills
          accessibilityLabel="Featured restaurants"
          filters={buildOrderedFeaturedFilters(buildFeaturedFilterLookup(tiles))}
          value={filters.featuredFilter}
          onPress={(filter) => {
            filters.setFeaturedFilter(filter);
            rewind();
          }}
          style={styles.pills}
        />
      )}
      {!isFeaturedRail && showDayPartFilter && (
        <DayPartFilters
          tiles={tiles}
          value={filters.dayPart}
          onPress={(dayPart) => {
            filters.setDayPart(dayPart);
            rewind();
          }}
        />
      )}
      {showsCards ? (
        <CardStrip ref={strip} {...{ config, cards, shuffleSeed, animationsEnabled }} />
      ) : (
        <BlankStrip count={cards.length} />
      )}
      {expanded && (
        <DiscoveryExpandedCarousel
          {...{ name, type, tiles, showDayPartFilter, isFeaturedRail, popularityScoreVariant }}
          initialFilter={filters.dayPart}
          initialFeaturedFilter={filters.featuredFilter}
          stickyFilters
          closeOverlay={() => setExpanded(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  apart: { marginTop: 18 },
  close: { marginTop: 2 },
  pills: { marginBottom: 6 },
});
