import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageSource } from '@/core/images';
import type { Location } from '@/domain/entities';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { getBrand } from '@/domain/storeHooks';
import { TagsList } from '@/locations/tiles/TagsList';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label } from '@/ui/typography';

type Pill = { color?: string; image?: ReactNode; icon?: ReactNode; label?: string };

type DiscoveryTileProps = Omit<ComponentProps<typeof Touchable>, 'children'> & {
  title: string;
  image?: ImageSource;
  proximityLabel?: string;
  tagLine?: ReactNode;
  /** A ready view, or the parts of a pill. */
  badge?: { component: ReactElement } | (Pill & { component?: undefined });
};

type LocationTileProps = Pick<DiscoveryTileProps, 'badge' | 'onPress' | 'style'> & {
  location: Location;
};

export function LocationDiscoveryTile({ location, ...tile }: LocationTileProps) {
  const brand = getBrand(location.brandSlug);
  const proximity = useLocationProximity(location);
  return (
    <DiscoveryTile
      {...tile}
      title={location.name}
      image={brand?.header}
      proximityLabel={proximity?.label}
      tagLine={<TagsList tags={[...location.tags, ...location.brandTags]} />}
    />
  );
}

/** A large picture, and under it what it shows. */
export function DiscoveryTile(props: DiscoveryTileProps) {
  const { title, image, proximityLabel, tagLine, badge, ...touchable } = props;
  const { tileColor } = useTheme();
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.9} {...touchable}>
      <View style={[styles.picture, { backgroundColor: tileColor }]}>
        {image && <Image source={image} style={StyleSheet.absoluteFill} />}
        {badge?.component ? (
          <View style={styles.badge}>{badge.component}</View>
        ) : (
          badge && <BadgePill {...badge} />
        )}
      </View>
      <View style={styles.names}>
        <Heading numberOfLines={1} style={styles.title}>
          {title}
        </Heading>
        <InfoText numberOfLines={1} color="secondaryTextColor" style={styles.proximity}>
          {proximityLabel}
        </InfoText>
      </View>
      {typeof tagLine === 'string' ? (
        <InfoText color="secondaryTextColor">{tagLine}</InfoText>
      ) : (
        tagLine
      )}
    </Touchable>
  );
}

const BadgePill = ({ color = 'rgba(0, 0, 0, 0.7)', image, icon, label }: Pill) => (
  <View style={[styles.pill, { backgroundColor: color }]}>
    {image}
    {icon}
    {label ? (
      <Label numberOfLines={1} color="white" style={styles.pillText}>
        {label}
      </Label>
    ) : null}
  </View>
);

const PILL_HEIGHT = 42;

const styles = StyleSheet.create({
  picture: { height: 180, marginBottom: 14, borderRadius: 14, overflow: 'hidden' },
  badge: { position: 'absolute', top: 12, left: 12 },
  pill: {
    position: 'absolute',
    top: 15,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: PILL_HEIGHT,
    minWidth: 70,
    maxWidth: '90%',
    paddingLeft: 12,
    paddingRight: 16,
    borderTopRightRadius: PILL_HEIGHT / 2,
    borderBottomRightRadius: PILL_HEIGHT / 2,
  },
  pillText: { flexShrink: 1, fontFamily: fonts.bold },
  names: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 8,
    marginBottom: 8,
  },
  title: { flexShrink: 1, maxWidth: '80%' },
  proximity: { flexShrink: 0 },
});
