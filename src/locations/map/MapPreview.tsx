/*
 * Shows a still map with a button stretched over it. The inner map is disabled and ignores
 * touches, so a press anywhere lands on the button and calls onPress. A spinner covers the map
 * until it reports that it is ready, at which point it is also fitted to the given coordinates.
 */
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Location } from '@/domain/entities';
import type { Coordinates } from '@/domain/position/ruler';
import type { MapHandle } from '@/platform/map/map.types';
import { device } from '@/platform/system/device';
import { Concealable } from '@/ui/Concealable';
import { Spinner } from '@/ui/feedback/Spinner';
import { ZoomIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Overlay } from '@/ui/tiles/pictureLayers';
import { LocationMap } from './Map';
import { regionAround } from './mapRegions';

type MapPreviewProps = {
  /** What a press does, for screen readers. */
  label: string;
  locations: Location[];
  /**
   * Sets only the region that the map starts with. The fitted coordinates decide the final view.
   */
  center: Coordinates;
  /**
   * Used once, when the map becomes ready.
   */
  fitted: Coordinates[];
  showsUserLocation?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A small map that stays as it first shows. All of it is one button. */
export function MapPreview(props: MapPreviewProps) {
  const { label, locations, center, fitted, showsUserLocation, onPress, style } = props;
  const { tileAccent, fontColor, borderColor } = useTheme();
  const mapRef = useRef<MapHandle>(null);
  // Keeps the first list for good. Later lists are ignored, and the stable identity spares the map
  // from indexing its locations again.
  const [pins] = useState(locations);
  // Turning this true renders the preview again with a new onMapLoad function. ClusterMap does not
  // compare that prop, so the new function alone does not redraw the map.
  const [hasLoaded, setLoaded] = useState(false);
  return (
    <View style={[styles.preview, style]}>
      <Concealable hidden style={[styles.map, { borderColor }]}>
        <LocationMap
          disabled
          showsUserLocation={showsUserLocation}
          mapRef={mapRef}
          locations={pins}
          clusterMarkers={false}
          initialRegion={regionAround(center, 1)}
          fitToMarkers={fitted}
          onMapLoad={() => setLoaded(true)}
        />
        {!hasLoaded && (
          <Overlay style={{ backgroundColor: tileAccent }}>
            <Spinner size={36} color={fontColor} />
          </Overlay>
        )}
      </Concealable>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={onPress}
        style={styles.button}
      >
        <ZoomIcon />
      </Touchable>
    </View>
  );
}

/**
 * The button fills the preview and pushes its icon to the top right corner. Its radius of 12
 * matches the map's, so the two outlines coincide.
 */
const styles = StyleSheet.create({
  preview: { height: device.isTablet ? 400 : 200 },
  map: { flex: 1, borderWidth: 1, borderRadius: 12, overflow: 'hidden', pointerEvents: 'none' },
  button: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', padding: 10, borderRadius: 12 },
});
