/*
 * Shows a sideways list of reviews, or three placeholder cards during the first load. The query
 * hook joins the loaded pages and tells when there is nothing to show, in which case the whole
 * section goes away. Nearing the end of the list asks for the next page.
 */
import { ActivityIndicator, FlatList, StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { spacing, useTheme } from '@/ui/theme';
import { Section, sideways } from '../Section';
import { ReviewItem, ReviewItemPlaceholder } from './ReviewItem';
import { useLocationReviews } from './reviewsQuery';

/** What guests say about a location. More is loaded as the member scrolls on. */
export function Reviews({ locationId }: { locationId: number }) {
  const { accentColor } = useTheme();
  const { data, isLoading, hideReviews, ...paging } = useLocationReviews(locationId);
  // Past this line there is at least one review, or the first load is still running.
  if (hideReviews) return null;

  // A lone review fills the width, so there is nothing to scroll or bounce towards.
  const isSingle = data.length === 1;
  // The list may report its end again while a page is on its way; this keeps that from starting a
  // second fetch.
  const canLoadMore = paging.hasNextPage && !paging.isFetchingNextPage;
  return (
    <Section title="Review Highlights" subtitle="Summarized by AI">
      {isLoading ? (
        <ReviewsLoading />
      ) : (
        <Animated.View entering={FadeIn}>
          <FlatList
            {...sideways}
            // The cards can't be pressed: a keyboard scrolls the list itself.
            tabIndex={0}
            role="group"
            aria-label="Reviews"
            data={data}
            scrollEnabled={!isSingle}
            bounces={!isSingle}
            renderItem={({ item }) => <ReviewItem {...item} expanded={isSingle} />}
            onEndReachedThreshold={0.5}
            onEndReached={() => canLoadMore && paging.fetchNextPage()}
            ListFooterComponentStyle={styles.end}
            ListFooterComponent={
              canLoadMore ? <ActivityIndicator aria-label="Loading" color={accentColor} /> : null
            }
          />
        </Animated.View>
      )}
    </Section>
  );
}

export const ReviewsLoading = () => (
  <Animated.View entering={FadeIn} style={styles.placeholders}>
    <ReviewItemPlaceholder />
    <ReviewItemPlaceholder />
    <ReviewItemPlaceholder />
  </Animated.View>
);

/**
 * The placeholders are wider together than the screen, so the row cuts off what sticks out.
 */
const styles = StyleSheet.create({
  placeholders: {
    flexDirection: 'row',
    gap: 12,
    paddingLeft: spacing.screenPadding,
    overflow: 'hidden',
  },
  end: { justifyContent: 'center' },
});
