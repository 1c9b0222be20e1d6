import { StyleSheet, View } from 'react-native';
import type { Brand, EntityTag, Location } from '@/domain/entities';
import { useLocationOpenStatus } from '@/domain/hours/openNow';
import { useNextCashBackPeriodForLocation } from '@/domain/wallet/creditBack';
import { BrandButton } from '@/locations/tiles/BrandButton';
import { CreditBackBadge, RewardBadge } from '@/locations/tiles/badges';
import { useOfferLabel } from '@/locations/tiles/explore/useTileReward';
import { LocationMetadata } from '@/locations/tiles/LocationMetadata';
import { TagsList } from '@/locations/tiles/TagsList';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { Heading } from '@/ui/typography';
import { GalleryCarousel } from './GalleryCarousel';
import { itemBadge } from './itemBadge';
import { CARD_WIDTH, frames, useCardColors } from './itemFrames';

type ExploreSheetItemProps = {
  brand: Brand;
  location: Location;
  title: string;
  tags: EntityTag[];
  onPress(): void;
  /** The day that the filters are about, such as "MONDAY", and its name unless it is today. */
  dayOfWeek?: string;
  dayLabel?: string;
};

const TAG_COLOR = '#A6A4AA';

export function ExploreSheetListItem(item: ExploreSheetItemProps) {
  const { brand, location, title, tags, dayOfWeek, dayLabel, onPress } = item;
  const status = useLocationOpenStatus(location.id);
  return (
    <View style={frames.row}>
      <BrandButton
        {...{ brand, title, onPress }}
        accessible
        testID="listItem"
        titleBadge={
          <View style={styles.besideTitle}>
            <Badge {...item} />
          </View>
        }
        description={<TagsList tags={tags} defaultColor={TAG_COLOR} />}
        info={
          <LocationMetadata
            {...{ location, dayLabel }}
            openStatus={dayOfWeek ? undefined : status}
          />
        }
      />
    </View>
  );
}

export function ExploreSheetGalleryItem(item: ExploreSheetItemProps) {
  const { brand, location, title, tags, dayOfWeek, dayLabel, onPress } = item;
  const status = useLocationOpenStatus(location.id);
  const colors = useCardColors();
  return (
    <Touchable
      testID="galleryItem"
      accessible={false}
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={onPress}
      style={[frames.card, colors.card]}
    >
      <View style={[frames.picture, colors.picture]}>
        {brand.gallery.length > 0 ? (
          <GalleryCarousel key={brand.id} brand={brand} width={CARD_WIDTH} />
        ) : (
          <Image source={brand.header} style={StyleSheet.absoluteFill} />
        )}
      </View>
      <View style={frames.facts}>
        <Heading numberOfLines={1}>{title}</Heading>
        <TagsList tags={tags} defaultColor={TAG_COLOR} />
        <View style={styles.metadata}>
          <LocationMetadata {...{ location, dayLabel }} openStatus={dayOfWeek ? 'open' : status} />
        </View>
      </View>
      <View style={styles.overPicture}>
        <Badge {...item} isOverPicture />
      </View>
    </Touchable>
  );
}

type BadgeProps = ExploreSheetItemProps & { isOverPicture?: boolean };

function Badge({ brand, location, dayOfWeek, isOverPicture }: BadgeProps) {
  const offer = useOfferLabel(location);
  const period = useNextCashBackPeriodForLocation(location, dayOfWeek);
  const badge = itemBadge(brand, offer, period?.rate);
  if (!badge) return null;
  const look = { label: badge.label, large: isOverPicture, translucent: isOverPicture };
  return badge.kind === 'reward' ? (
    <RewardBadge {...look} highlight={badge.highlight} />
  ) : (
    <CreditBackBadge {...look} shimmer={badge.shimmer} />
  );
}

const styles = StyleSheet.create({
  // The pill is higher than the title's line, and mustn't push the other lines down.
  besideTitle: { marginVertical: -5 },
  metadata: { marginTop: 4 },
  overPicture: { position: 'absolute', top: 12, left: 12, pointerEvents: 'none' },
});
