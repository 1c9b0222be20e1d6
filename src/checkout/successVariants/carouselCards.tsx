/*
 * Draws the cards of a row of locations: GalleryCard for a single location and ViewAllCard for the
 * way to the rest. Both take their width and right margin from the same card style, so CARD_STEP
 * leads from one card to the next whichever kind it is. A GalleryCard hands its location back
 * through onPress, so one handler can serve a whole row.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import type { ImageSource } from '@/core/images';
import type { Location } from '@/domain/entities';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { Image } from '@/ui/Image';
import { RightArrowIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText } from '@/ui/typography';

/**
 * Seven tenths of the screen, rounded to whole points: a screen 390 wide gives 273, and with the
 * gap a step of 285.
 */
const CARD_WIDTH = Math.round(0.7 * SCREEN_WIDTH);
export const CARD_GAP = 12;
/**
 * Has to stay the sum of the width and right margin in the card style, or offsets counted in steps
 * would drift off the cards, further with each one.
 */
export const CARD_STEP = CARD_WIDTH + CARD_GAP;

export type GalleryCardProps = {
  location: Location;
  onPress: (location: Location) => void;
  /** In place of the distance. */
  getBadgeLabel?: (location: Location) => string | undefined;
};

/**
 * memo compares props by identity, so a new onPress or getBadgeLabel on each render of the row
 * makes its cards render again.
 */
export const GalleryCard = memo(function GalleryCard(props: GalleryCardProps) {
  const { location, onPress, getBadgeLabel } = props;
  const { type, tileColor, tileAccent } = useTheme();
  const proximity = useLocationProximity(location);
  // A given getBadgeLabel replaces the distance altogether: when it returns undefined the card has
  // no badge, and doesn't fall back to the proximity label.
  const badge = getBadgeLabel ? getBadgeLabel(location) : proximity?.label;
  const tags = tagLine(location);
  const ground = type === 'light' ? tileAccent : 'rgba(255, 255, 255, 0.08)';

  return (
    <Touchable
      testID="galleryCard"
      accessibilityRole="button"
      accessibilityLabel={location.name}
      accessibilityHint="Tap to view restaurant details"
      activeOpacity={0.85}
      onPress={() => onPress(location)}
      style={styles.card}
    >
      <Image
        source={location.getBrand()?.header}
        contentFit="cover"
        style={[styles.picture, { backgroundColor: tileColor }]}
      />
      {badge ? (
        <View testID="distanceBadge" style={styles.badge}>
          <BaseText color="white" style={styles.badgeText}>
            {badge}
          </BaseText>
        </View>
      ) : null}
      <View style={[styles.caption, { backgroundColor: ground }]}>
        <InfoText numberOfLines={1} style={styles.name}>
          {location.name}
        </InfoText>
        {tags ? (
          <BaseText testID="tagLine" numberOfLines={1} color="subFontColor" style={styles.tags}>
            {tags}
          </BaseText>
        ) : null}
      </View>
    </Touchable>
  );
});

function tagLine({ tags, brandTags }: Location): string {
  // The location's own tags come first, and the Set keeps a shared name at its first place. Tags
  // Pizza and Bar with brand tags Bar, Wine and Vegan give Pizza · Bar · Wine.
  const names = new Set([...tags, ...brandTags].map(({ name }) => name).filter(Boolean));
  // Without names this is an empty string, which leaves the line out of the caption.
  return [...names].slice(0, 3).join(' · ');
}

type ViewAllCardProps = { image: ImageSource; onPress: () => void };

export const ViewAllCard = memo(({ image, onPress }: ViewAllCardProps) => (
  <Touchable
    testID="viewAllCard"
    accessibilityRole="button"
    accessibilityLabel="View all locations"
    activeOpacity={0.85}
    onPress={onPress}
    style={styles.card}
  >
    <Image source={image} contentFit="cover" style={StyleSheet.absoluteFill} />
    <View style={styles.veil}>
      <View style={styles.pill}>
        <InfoText color="black" style={styles.name}>
          View all
        </InfoText>
        <RightArrowIcon width={12} height={12} fill="black" />
      </View>
    </View>
  </Touchable>
));

/**
 * The picture takes 148 of the card's 200, which leaves 52 for the caption.
 */
const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    height: 200,
    marginRight: CARD_GAP,
    borderRadius: 14,
    overflow: 'hidden',
  },
  picture: { height: 148 },
  badge: {
    position: 'absolute',
    top: 10,
    left: 10,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  badgeText: { fontFamily: fonts.semibold, fontSize: 11 },
  caption: { flex: 1, justifyContent: 'center', gap: 2, paddingHorizontal: 12 },
  name: { fontFamily: fonts.bold, lineHeight: ResponsiveSize(18) },
  tags: { fontSize: ResponsiveSize(13), lineHeight: ResponsiveSize(16) },
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(60, 60, 60, 0.2)',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 18,
    borderRadius: 24,
    backgroundColor: colors.yellow,
  },
});
