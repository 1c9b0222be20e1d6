import { type ComponentProps, memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Location } from '@/domain/entities';
import { useLocationOpenStatus } from '@/domain/hours/openNow';
import { BrandButton } from '@/locations/tiles/BrandButton';
import { LocationMetadata } from '@/locations/tiles/LocationMetadata';
import { TagsList } from '@/locations/tiles/TagsList';
import type { AddressSuggestion } from '@/ordering/address/addressSearch';
import type { Tag } from '@/store/records/catalog';
import { Image } from '@/ui/Image';
import { ForkAndKnifeIcon } from '@/ui/icons/food';
import { PinIcon } from '@/ui/icons/places';
import { SearchIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Bold, Label } from '@/ui/typography';

const ICON = { width: 19, height: 19 };

export function SmartSearchRow({ query, onPress }: { query: string; onPress: () => void }) {
  const { fontColor } = useTheme();
  return (
    <IconRow
      testID="smartSearchTile"
      accessibilityLabel={`Search for ${query}`}
      onPress={onPress}
      icon={<SearchIcon {...ICON} fill={fontColor} />}
      title={query}
    />
  );
}

export const TagRow = ({ tag, onPress }: { tag: Tag; onPress: () => void }) => (
  <View role="listitem">
    <IconRow
      testID="tagResultItem"
      accessibilityLabel={`Select ${tag.name} tag to filter results`}
      onPress={onPress}
      icon={<TagIcon tag={tag} />}
      title={tag.name}
    />
  </View>
);

function TagIcon({ tag: { icon, category } }: { tag: Tag }) {
  const { accentColor } = useTheme();
  if (!icon) return <ForkAndKnifeIcon {...ICON} fill={accentColor} />;
  // An award keeps its own colours.
  const isTinted = icon.uri.endsWith('.svg') && category !== 'Awards';
  return (
    <Image
      source={icon}
      contentFit="contain"
      tintColor={isTinted ? accentColor : undefined}
      style={ICON}
    />
  );
}

export function AddressRow({
  address,
  onPress,
}: {
  address: AddressSuggestion;
  onPress: () => void;
}) {
  const { accentColor } = useTheme();
  const { primaryLabel, secondaryLabel } = address.getLabels();
  return (
    <View role="listitem">
      <IconRow
        testID="searchResultItem"
        accessibilityLabel={[primaryLabel, secondaryLabel].filter(Boolean).join(', ')}
        accessibilityHint="Double tap to select this location"
        onPress={onPress}
        icon={<PinIcon {...ICON} fill={accentColor} />}
        title={primaryLabel}
        detail={secondaryLabel}
      />
    </View>
  );
}

type IconRowProps = ComponentProps<typeof Touchable> & {
  icon: ReactNode;
  title: string;
  detail?: string;
};

function IconRow({ icon, title, detail, ...button }: IconRowProps) {
  const { tileAction } = useTheme();
  return (
    <Touchable accessibilityRole="button" {...button} style={styles.row}>
      <View style={[styles.icon, { backgroundColor: tileAction }]}>{icon}</View>
      <Label color="secondaryTextColor" numberOfLines={2} style={styles.text}>
        <Bold>{title}</Bold> {detail}
      </Label>
    </Touchable>
  );
}

type LocationBrandTileProps = { location: Location; onPress: (location: Location) => void };

/** Its press always does the same for a location, so a new function doesn't render it again. */
export const LocationBrandTile = memo(
  function LocationBrandTile({ location, onPress }: LocationBrandTileProps) {
    const openStatus = useLocationOpenStatus(location.id);
    return (
      <View role="listitem">
        <BrandButton
          testID="searchResultItem"
          accessible
          brand={location.getBrand()}
          title={location.name}
          description={<TagsList tags={location.brandTags} />}
          info={<LocationMetadata location={location} openStatus={openStatus} />}
          onPress={() => onPress(location)}
          style={styles.location}
        />
      </View>
    );
  },
  (former, next) => former.location === next.location,
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
  // As wide as a restaurant's picture, so that all names begin in one line.
  icon: { width: 64, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  text: { flex: 1, fontSize: 16, lineHeight: 20 },
  location: { paddingVertical: 6 },
});
