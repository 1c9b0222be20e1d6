import { memo } from 'react';
import { Image, Platform, StyleSheet, Text, View } from 'react-native';
import type { Location } from '@/domain/entities';
import { locationsLabel } from '@/domain/labels';
import type { Coordinates } from '@/domain/position/ruler';
import { Marker } from '@/platform/map/map';
import type { MarkerProps } from '@/platform/map/map.types';
import { device } from '@/platform/system/device';
import { fonts, useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';
import { type ClusterFeature, coordinateOf, LABELLED_PIN } from './markerIndex';
import { useMapMarkerImage } from './useMapMarkerImage';

const isIOS = device.platformName === 'ios';

const PIN = { width: 34, height: 43 };
const TIP = { x: 0.5, y: 0.98 };
const CENTER_OFFSET = { x: 0, y: -14 };

/** Markers further south lie over those to their north, and the selected one over all. */
const zIndexOf = ({ latitude }: Coordinates, selected?: boolean) => (selected ? 1000 : -latitude);

type MapClusterProps = Pick<ClusterFeature, 'id' | 'properties' | 'geometry'> & {
  selected: boolean;
  viewed: boolean;
  selectedLocation?: number;
  onPress: (clusterId: number) => void;
};

export const MapCluster = memo(
  function MapCluster({ id, properties, geometry, selected, viewed, onPress }: MapClusterProps) {
    const image = useMapMarkerImage({ enabled: selected, viewed, cluster: true });
    const count = properties.point_count;
    if (count === 0) return null;
    const coordinate = coordinateOf({ geometry });
    return (
      <Marker
        // Android keeps the picture that it first made of a marker.
        key={isIOS ? undefined : `${selected} ${viewed} ${count}`}
        identifier={`cluster-${id}`}
        accessibilityLabel={locationsLabel(count)}
        coordinate={coordinate}
        centerOffset={CENTER_OFFSET}
        zIndex={zIndexOf(coordinate, selected)}
        image={isIOS ? undefined : image}
        tracksViewChanges
        onPress={() => onPress(properties.cluster_id)}
      >
        <View style={styles.cluster}>
          {isIOS && <Image source={image} style={styles.underlay} />}
          <Text
            allowFontScaling={false}
            style={[styles.count, count > 999 && styles.longCount, selected && styles.onBlack]}
          >
            {count}
          </Text>
        </View>
      </Marker>
    );
  },
  // Another index gives the same cluster id to other locations.
  (former, next) =>
    former.properties.locationIds === next.properties.locationIds &&
    former.selectedLocation === next.selectedLocation,
);

type LocationMapMarkerProps = {
  location: Location;
  coordinate: Coordinates;
  selected: boolean;
  viewed: boolean;
  showLabel: boolean;
  onPress: (location: Location) => void;
};

export const LocationMapMarker = memo(
  ({ location, coordinate, selected, viewed, showLabel, onPress }: LocationMapMarkerProps) => (
    <MiniMapMarker
      {...{ coordinate, viewed, showLabel }}
      locationId={location.id}
      label={location.brandName}
      accessibilityLabel={location.name}
      enabled={selected}
      zIndex={zIndexOf(coordinate, selected)}
      onPress={() => onPress(location)}
    />
  ),
  (former, next) =>
    former.location === next.location &&
    former.showLabel === next.showLabel &&
    former.selected === next.selected &&
    former.viewed === next.viewed,
);

type LabelProps = { locationId: number; label?: string };

type MiniMapMarkerProps = LabelProps &
  Pick<MarkerProps, 'coordinate' | 'zIndex' | 'onPress' | 'testID' | 'accessibilityLabel'> & {
    enabled?: boolean;
    viewed?: boolean;
    showLabel?: boolean;
  };

/** A location's pin. Only iOS draws its label. */
export function MiniMapMarker(props: MiniMapMarkerProps) {
  const { locationId, label, enabled, viewed, showLabel, ...marker } = props;
  const image = useMapMarkerImage({ enabled, viewed });
  return (
    <Marker
      identifier={`marker-${locationId}`}
      testID={enabled ? 'black-marker' : viewed ? 'pale-yellow-marker' : 'yellow-marker'}
      anchor={TIP}
      centerOffset={CENTER_OFFSET}
      image={isIOS ? undefined : image}
      tracksViewChanges={false}
      {...marker}
    >
      {isIOS && (
        <View style={PIN}>
          <Image source={image} style={PIN} />
          {showLabel && label && <MapMarkerLabel locationId={locationId} label={label} />}
        </View>
      )}
    </Marker>
  );
}

export function MapMarkerLabel({ locationId, label }: LabelProps) {
  const { tileColor } = useTheme();
  return (
    <View style={styles.labelBox}>
      <View style={[styles.label, { backgroundColor: tileColor }]}>
        <BaseText testID={`marker-label-${locationId}`} numberOfLines={1} style={styles.name}>
          {label}
        </BaseText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cluster: { ...PIN, alignItems: 'center', justifyContent: 'center' },
  underlay: { position: 'absolute', ...PIN },
  count: {
    marginTop: Platform.OS === 'android' ? -14 : -10,
    fontFamily: fonts.bold,
    fontSize: 12,
    color: 'black',
  },
  longCount: { fontSize: 10 },
  onBlack: { color: 'white' },
  labelBox: {
    position: 'absolute',
    top: PIN.height,
    left: (PIN.width - LABELLED_PIN.width) / 2,
    width: LABELLED_PIN.width,
    alignItems: 'center',
  },
  label: { maxWidth: '100%', paddingHorizontal: 6, paddingVertical: 2, borderRadius: 8 },
  name: { fontSize: 10 },
});
