/*
 * Draws a restaurant's card: pictures above, words below, a badge and a heart on top. The card and
 * its picture pager share a ref that tells a press from the end of a drag. The heart lies beside
 * the touchable area and not in it, so pressing it does not open the restaurant. The words form a
 * memoized component of their own, which is also where offers and cash back are read.
 */
import { memo, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Location } from '@/domain/entities';
import { useSelector } from '@/domain/selectors';
import { useNextCashBackPeriodForLocation } from '@/domain/wallet/creditBack';
import { selectOffersByLocation } from '@/domain/wallet/offerSelectors';
import { cardBadge } from '@/home/feed/badgeRules';
import type { TileBadge } from '@/home/feed/carouselTiles';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText } from '@/ui/typography';
import { PictureBadge, toCardBadge } from './BadgePill';
import { cardPictures, cardTagLine } from './cardContent';
import { CARD_HEIGHT, CARD_RADIUS, PICTURE_HEIGHT } from './cardSize';
import { FavoriteButton } from './FavoriteButton';
import { LocationFacts } from './LocationFacts';
import { PicturePager } from './PicturePager';

type LocationCardProps = {
  location: Location;
  badge?: TileBadge;
  /**
   * Should keep its identity from render to render, or the memo around the card has no effect.
   */
  onPress: () => void;
  /** The card is the one whose pictures play. */
  isVisible?: boolean;
  /**
   * Together with the location's id it fixes the order of the gallery, so the same seed gives the
   * same order again.
   */
  imageShuffleSeed?: number;
  /** Tells when a drag of the pictures begins and ends. */
  onImageTouchActiveChange?: (isActive: boolean) => void;
  /** For a rail whose title says so already. */
  hideNewlyAddedBadge?: boolean;
  /** Only the pictures of a rail's active card can be dragged. */
  isActiveInCarousel?: boolean;
};

/** A restaurant in a rail of the home tab. */
export const NewExploreLocationCard = memo(function NewExploreLocationCard({
  location,
  badge,
  onPress,
  isVisible = false,
  imageShuffleSeed = 0,
  onImageTouchActiveChange,
  hideNewlyAddedBadge = false,
  isActiveInCarousel = true,
}: LocationCardProps) {
  const { type, tileColor, borderColor } = useTheme();
  // Without a brand all three are undefined; the list of pictures is then empty and no logo shows.
  const { header, gallery, logo } = location.getBrand() ?? {};
  // Shuffling makes a new array each time, and the pager has an effect that depends on it. Header
  // and gallery are listed one by one because the object around them is new on every render.
  const pictures = useMemo(
    () => cardPictures({ header, gallery }, location.id, imageShuffleSeed),
    [header, gallery, location.id, imageShuffleSeed],
  );
  // A browser ends a drag of the mouse with a click.
  const wasDragged = useRef(false);

  return (
    <View testID="NewExploreLocationCard">
      <Touchable
        accessibilityRole="button"
        activeOpacity={0.95}
        onPressIn={() => {
          // Cleared when the next press begins and not when the drag ends, because the click comes
          // after that end.
          wasDragged.current = false;
        }}
        onPress={() => wasDragged.current || onPress()}
        style={[styles.card, { backgroundColor: tileColor }]}
      >
        {type === 'light' && <View style={[styles.outline, { borderColor }]} />}
        <View style={styles.pictures}>
          <PicturePager
            pictures={pictures}
            logo={type === 'dark' ? logo?.dark : logo?.light}
            isVisible={isVisible}
            canDrag={isActiveInCarousel}
            onDragChange={(isDragging) => {
              // Once true it stays true when the drag reports its end with false. So a press in
              // gives false, the drag true, its end still true, and the click that follows is
              // ignored.
              wasDragged.current ||= isDragging;
              // The rail needs the end as well as the beginning, to scroll again.
              onImageTouchActiveChange?.(isDragging);
            }}
          />
        </View>
        <Details
          location={location}
          railLabel={badge?.label}
          hideNewlyAdded={hideNewlyAddedBadge}
        />
      </Touchable>
      <FavoriteButton location={location} />
    </View>
  );
});

/**
 * Takes the rail's label as a string instead of the badge, so a new badge object with the same
 * label does not render the words again.
 */
type DetailsProps = { location: Location; railLabel?: string; hideNewlyAdded: boolean };

/** The words of a card, which stay as they are while its pictures start and stop. */
const Details = memo(function Details({ location, ...rail }: DetailsProps) {
  // Read here and not in the card, so new offers render the words and leave the pictures alone.
  const offers = useSelector(selectOffersByLocation);
  const nextRate = useNextCashBackPeriodForLocation(location)?.rate;
  // The rest of the props, railLabel and hideNewlyAdded, goes along to the badge rules.
  const badge = cardBadge(location, { ...rail, offers, nextRate, brand: location.getBrand() });
  // Empty for a restaurant without tags; the line is then left out and the others are centered in
  // the room.
  const tagLine = cardTagLine(location);
  return (
    <>
      <View style={styles.details}>
        <BaseText numberOfLines={1} style={styles.name}>
          {location.name}
        </BaseText>
        {tagLine !== '' && (
          <InfoText numberOfLines={1} color="secondaryTextColor">
            {tagLine}
          </InfoText>
        )}
        <LocationFacts location={location} on="card" />
      </View>
      {badge && <PictureBadge {...toCardBadge(badge)} />}
    </>
  );
});

/**
 * The card's height is fixed at 165 for the pictures plus 78, and the details fill what the
 * pictures leave. Hidden overflow clips the pictures to the round corners.
 */
const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT, borderRadius: CARD_RADIUS, overflow: 'hidden' },
  pictures: { height: PICTURE_HEIGHT, overflow: 'hidden' },
  details: { flex: 1, justifyContent: 'center', gap: 5, paddingHorizontal: 12 },
  name: { fontFamily: fonts.bold, fontSize: ResponsiveSize(17), lineHeight: 19 },
  outline: { ...StyleSheet.absoluteFill, borderWidth: 1, borderRadius: CARD_RADIUS },
});
