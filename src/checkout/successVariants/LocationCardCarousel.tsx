import { useCallback, useEffect } from 'react';
import { FlatList, Platform, StyleSheet, View } from 'react-native';
import dinnerTable from '@/assets/images/wooden-rustic-dinnertable.png';
import { afterInteractions } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import { NavigationRef } from '@/core/navigation';
import type { Location } from '@/domain/entities';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { openRestaurantPage } from '@/shell/openRestaurantPage';
import { ChevronRightIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, SectionTitle } from '@/ui/typography';
import {
  CARD_GAP,
  CARD_STEP,
  GalleryCard,
  type GalleryCardProps,
  ViewAllCard,
} from './carouselCards';
import { type DismissMethod, type PaySuccessVariantProps, SIDE_MARGIN } from './variantProps';

type LocationCardCarouselProps = Pick<GalleryCardProps, 'getBadgeLabel'> &
  Pick<
    PaySuccessVariantProps,
    'onWillNavigate' | 'runPostPaymentCleanup' | 'carouselAnalyticsRef'
  > & {
    title: string;
    subtitle: string;
    locations: Location[];
    /** What the map looks for after "View All". */
    searchConfig: SearchConfig;
  };

type Card = { type: 'location'; location: Location } | { type: 'viewAll' };

/** Restaurants to go to next, and a last card that leads to all of them. */
export function LocationCardCarousel(props: LocationCardCarouselProps) {
  const { title, subtitle, locations, getBadgeLabel, carouselAnalyticsRef: analytics } = props;
  const { fontColor } = useTheme();
  const latest = useLatest(props);
  const viewAll = useCallback(() => leaveForMap(latest.current), [latest]);
  const open = useCallback((one: Location) => leaveForRestaurant(latest.current, one), [latest]);

  const locationCount = locations.length;
  useEffect(() => {
    if (locationCount > 0) analytics.current ??= { locationCount, furthestCardSeen: 0 };
  }, [locationCount, analytics]);

  function noteRest(offset: number) {
    const seen = analytics.current;
    if (seen)
      seen.furthestCardSeen = Math.max(seen.furthestCardSeen, Math.round(offset / CARD_STEP));
  }

  if (locationCount === 0) return null;
  const cards: Card[] = [
    ...locations.map((location): Card => ({ type: 'location', location })),
    { type: 'viewAll' },
  ];
  return (
    <View testID="cashBackLocationCarousel" style={styles.carousel}>
      <View style={styles.header}>
        <SectionTitle accessibilityRole="header" style={styles.title}>
          {title}
        </SectionTitle>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="View all locations"
          onPress={viewAll}
          style={styles.link}
        >
          <InfoText>View All</InfoText>
          <ChevronRightIcon width={10} height={10} fill={fontColor} />
        </Touchable>
      </View>
      <InfoText color="secondaryTextColor" style={styles.subtitle}>
        {subtitle}
      </InfoText>
      <FlatList
        data={cards}
        keyExtractor={(card, index) =>
          card.type === 'location' ? `loc-${card.location.id}` : `view-all-${index}`
        }
        renderItem={({ item }) =>
          item.type === 'location' ? (
            <GalleryCard location={item.location} onPress={open} getBadgeLabel={getBadgeLabel} />
          ) : (
            <ViewAllCard image={dinnerTable} onPress={viewAll} />
          )
        }
        getItemLayout={(_, index) => ({ index, length: CARD_STEP, offset: index * CARD_STEP })}
        horizontal
        // A browser knows no interval and snaps to the cards.
        pagingEnabled={Platform.OS === 'web'}
        snapToInterval={CARD_STEP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        nestedScrollEnabled
        onMomentumScrollEnd={({ nativeEvent }) => noteRest(nativeEvent.contentOffset.x)}
        style={styles.list}
        contentContainerStyle={styles.cards}
      />
    </View>
  );
}

function leaveForMap(carousel: LocationCardCarouselProps) {
  const params = {
    searchConfig: carousel.searchConfig,
    resetMapCenter: false,
    fromPaySuccess: true,
  };
  leave(carousel, 'navigate_explore', () => NavigationRef.current?.navigate('Explore', params));
}

function leaveForRestaurant(carousel: LocationCardCarouselProps, location: Location) {
  const { id, groupId, brandSlug } = location;
  const seen = carousel.carouselAnalyticsRef.current;
  if (seen) {
    seen.tappedCardSlug = brandSlug;
    seen.tappedCardIndex = carousel.locations.indexOf(location);
  }
  leave(carousel, 'navigate_location', () =>
    openRestaurantPage({ groupId, brandId: brandSlug, locationId: id }),
  );
}

function leave(carousel: LocationCardCarouselProps, method: DismissMethod, navigate: () => void) {
  carousel.onWillNavigate(method);
  carousel.runPostPaymentCleanup();
  afterInteractions(navigate);
}

const EDGE = spacing.screenPadding;

const styles = StyleSheet.create({
  carousel: { marginTop: 28, marginHorizontal: -SIDE_MARGIN },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: EDGE },
  title: { flex: 1, lineHeight: ResponsiveSize(26) },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 8, margin: -8 },
  subtitle: { marginTop: 2, marginHorizontal: EDGE, lineHeight: ResponsiveSize(18) },
  list: { marginTop: 14, ...Platform.select({ web: { scrollPaddingLeft: EDGE } as object }) },
  cards: { paddingLeft: EDGE, paddingRight: EDGE - CARD_GAP },
});
