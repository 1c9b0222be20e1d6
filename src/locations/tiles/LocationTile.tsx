import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Location } from '@/domain/entities';
import { proximityLabel } from '@/domain/labels';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { IconButton } from '@/ui/buttons/IconButton';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { DirectionsIcon } from '@/ui/icons/places';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { BaseText, InfoText } from '@/ui/typography';
import { useDirections } from './useDirections';

type LocationTileProps = Omit<ComponentProps<typeof Touchable>, 'children'> & {
  location: Location;
  showChevron?: boolean;
  showDirections?: boolean;
};

/** One restaurant with its address and distance. */
export const LocationTile = memo(function LocationTile({
  location,
  showChevron = false,
  showDirections = false,
  style,
  ...press
}: LocationTileProps) {
  const { fontColor } = useTheme();
  const proximity = useLocationProximity(location);
  const directToLocation = useDirections();
  const isPressable = Boolean(press.onPress) && !press.disabled;
  return (
    <View style={[styles.tile, style]}>
      <Touchable
        activeOpacity={0.7}
        {...press}
        accessibilityRole={isPressable ? 'button' : undefined}
        disabled={!isPressable}
        style={styles.place}
      >
        <View style={[styles.texts, (showChevron || showDirections) && styles.apart]}>
          <BaseText style={styles.name}>{location.name}</BaseText>
          <InfoText mt={6} opacity={0.48}>
            {location.address}
          </InfoText>
          {proximity && (
            <InfoText mt={4} opacity={0.48}>
              {proximityLabel(proximity)}
            </InfoText>
          )}
        </View>
        {showChevron && <ChevronRightIcon height={14} fill={fontColor} style={styles.chevron} />}
      </Touchable>
      {showDirections && (
        <View style={showChevron && styles.besideChevron}>
          <IconButton
            accessibilityLabel={`Directions to ${location.name}`}
            size={20}
            onPress={() => directToLocation(location)}
          >
            <DirectionsIcon distance={proximity?.value} fill={fontColor} opacity={0.6} />
          </IconButton>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  place: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 4,
    outlineOffset: 4,
  },
  texts: { flexShrink: 1 },
  apart: { marginRight: 20 },
  chevron: { flexShrink: 0 },
  besideChevron: { marginLeft: 20 },
  name: { fontFamily: fonts.bold, fontSize: 18, lineHeight: 18 },
});
