import { useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Location } from '@/domain/entities';
import { countLabel } from '@/domain/labels';
import { useLocationIdsNearUser } from '@/domain/position/proximityHooks';
import { Overlay } from '@/shell/overlayLayer';
import { IconButton } from '@/ui/buttons/IconButton';
import { CrossIcon } from '@/ui/icons/marks';
import { spacing, useTheme } from '@/ui/theme';
import { BlockTitle, InfoText, SubText } from '@/ui/typography';
import { useBackPress } from '@/ui/useBackPress';
import type { CarouselTile } from '../feed/carouselTiles';
import type { DayPartType } from '../feed/dayParts';
import { DayPartFilters } from './DayPartFilters';
import { LocationDiscoveryTile } from './DiscoveryTile';
import { openRestaurant } from './openRestaurant';
import { usePacedTiles } from './usePacedTiles';

type ExpandedCarouselProps = {
  name: string;
  type: string;
  tiles: CarouselTile[];
  initialFilter?: DayPartType;
  showDayPartFilter?: boolean;
  expandedContainerStyle?: StyleProp<ViewStyle>;
  onNavigate?: () => void;
  closeOverlay: () => void;
};

const NEARBY_MILES = 30;

/** All tiles of a rail, one below the other, over the screen. */
export function DiscoveryExpandedCarousel(props: ExpandedCarouselProps) {
  const { name, type, tiles, closeOverlay } = props;
  const { backgroundColor, fontColor, insets } = useTheme();
  const [dayPart, setDayPart] = useState(props.initialFilter);
  const shown = usePacedTiles(tiles, dayPart);
  const nearbyIds = useLocationIdsNearUser({ miles: NEARBY_MILES });
  const nearby = shown.filter(
    ({ location }) => type === 'similarNearby' || nearbyIds.includes(location.id),
  );

  useBackPress(() => {
    closeOverlay();
    return true;
  });

  function open(location: Location) {
    props.onNavigate?.();
    closeOverlay();
    openRestaurant(location);
  }

  const ground = { backgroundColor, paddingTop: insets.top };
  return (
    <Overlay>
      <View style={[StyleSheet.absoluteFill, ground, props.expandedContainerStyle]}>
        <View style={styles.header}>
          <View style={styles.titles}>
            <SubText color="secondaryTextColor">VIEW ALL</SubText>
            <BlockTitle accessibilityRole="header">{name}</BlockTitle>
            <InfoText>{`${countLabel(nearby.length, 'location')} nearby`}</InfoText>
          </View>
          <IconButton size={16} accessibilityLabel="Close" onPress={closeOverlay}>
            <CrossIcon width={16} height={16} fill={fontColor} />
          </IconButton>
        </View>
        {props.showDayPartFilter && (
          <DayPartFilters tiles={tiles} value={dayPart} onPress={setDayPart} />
        )}
        <FlatList
          data={shown}
          keyExtractor={({ location }) => `expanded-carousel-${location.id}`}
          renderItem={({ item }) => (
            <LocationDiscoveryTile
              {...item}
              onPress={() => open(item.location)}
              style={styles.tile}
            />
          )}
          initialNumToRender={3}
          windowSize={5}
        />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: spacing.screenPadding },
  titles: { flex: 1, gap: 6 },
  tile: { marginHorizontal: spacing.screenPadding, marginBottom: 24 },
});
