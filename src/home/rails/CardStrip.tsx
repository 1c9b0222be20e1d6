/*
 * Draws a rail's cards in a list, or blank cards of the same size in their place. The list reports
 * which cards are in view, and the index of the first is kept as state. That index decides which
 * card's pictures can be dragged and, if animations are enabled, which card plays. A card reports
 * a drag of its pictures back to the strip, which stops scrolling until it ends.
 */
import { type ComponentProps, type Ref, useCallback, useState } from 'react';
import { StyleSheet, View, type ViewToken } from 'react-native';
import { FlatList } from 'react-native-gesture-handler';
import { useTracking } from '@/core/events/tracking';
import { spacing, useTheme } from '@/ui/theme';
import { openRestaurant } from '../discovery/openRestaurant';
import { snappingStrip } from '../discovery/snappingStrip';
import type { CarouselTile } from '../feed/carouselTiles';
import type { CarouselConfig } from '../feed/homeFeed';
import { isNewlyAddedCarousel } from '../railOrder';
import { CARD_HEIGHT, CARD_RADIUS, CARD_WIDTH } from './card/cardSize';
import { NewExploreLocationCard } from './card/NewExploreLocationCard';

type CardStripProps = {
  config: CarouselConfig;
  cards: CarouselTile[];
  shuffleSeed: number;
  animationsEnabled: boolean;
  ref: Ref<FlatList<CarouselTile>>;
};

/**
 * Stands before each card as its left margin and once after the last as padding, so a step from
 * card to card is the width plus one gap.
 */
const GAP = spacing.screenPadding;
const snapping = snappingStrip(CARD_WIDTH + GAP);
/**
 * The next card peeking in at the edge stays below 90 percent and does not count as in view. The
 * object lives outside the component because a FlatList does not accept a changed viewability
 * config.
 */
const viewability = { itemVisiblePercentThreshold: 90 };

/** A rail's cards, side by side. The first one in view is the one whose pictures can move. */
export function CardStrip({ config, cards, shuffleSeed, animationsEnabled, ref }: CardStripProps) {
  const carouselTitle = config.name.toLowerCase();
  const { log } = useTracking();
  // No card has index -1, so none is active before the first report, or while no card shows enough
  // of itself.
  const [firstInView, setFirstInView] = useState(-1);
  // True while a card's pictures are dragged, so that one sideways drag does not move the list as
  // well.
  const [isPaging, setPaging] = useState(false);

  // The list refuses another function than the one that it began with.
  const follow = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken[] }) =>
      setFirstInView(viewableItems[0]?.index ?? -1),
    [],
  );

  return (
    <FlatList
      ref={ref}
      {...snapping}
      data={cards}
      keyExtractor={({ location }) => `new-explore-carousel-${location.id}`}
      renderItem={({ item, index }) => (
        <Slot
          {...item}
          carouselTitle={carouselTitle}
          imageShuffleSeed={shuffleSeed}
          isActiveInCarousel={index === firstInView}
          isVisible={animationsEnabled && index === firstInView}
          hideNewlyAddedBadge={isNewlyAddedCarousel(config)}
          onImageTouchActiveChange={setPaging}
        />
      )}
      nestedScrollEnabled
      scrollEnabled={!isPaging}
      viewabilityConfig={viewability}
      onViewableItemsChanged={follow}
      onScrollEndDrag={() =>
        log('swipe_location_carousel_on_explore', { carousel_title: carouselTitle })
      }
      contentContainerStyle={styles.cards}
    />
  );
}

type SlotProps = Omit<ComponentProps<typeof NewExploreLocationCard>, 'onPress'> & {
  carouselTitle: string;
};

/**
 * A component of its own, since each card needs its own remembered press handler and hooks cannot
 * be called inside renderItem.
 */
function Slot({ carouselTitle, ...card }: SlotProps) {
  const { location } = card;
  const { log } = useTracking({ params: { carousel_title: carouselTitle } });
  // With a new function the card would render whenever its list does.
  const open = useCallback(() => {
    log('click_location_carousel_on_explore', { project_location_id: location.id });
    openRestaurant(location);
  }, [log, location]);
  return (
    <View style={styles.slot}>
      <NewExploreLocationCard {...card} onPress={open} />
    </View>
  );
}

/** Takes the room of a strip with so many cards, of which two at most would show. */
export function BlankStrip({ count }: { count: number }) {
  // Shares the slot's width and margin with the real cards, so nothing shifts when they take over.
  const card = [styles.slot, styles.blankCard, { backgroundColor: useTheme().tileColor }];
  return (
    <View style={[styles.cards, styles.blankStrip]}>
      {count > 0 && <View style={card} />}
      {count > 1 && <View style={card} />}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { paddingTop: 8, paddingRight: GAP },
  slot: { width: CARD_WIDTH, marginLeft: GAP },
  blankStrip: { flexDirection: 'row', overflow: 'hidden' },
  blankCard: { height: CARD_HEIGHT, borderRadius: CARD_RADIUS },
});
