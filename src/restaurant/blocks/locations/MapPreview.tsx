/*
 * Shows a still map in a rounded frame, under a spinner until it has loaded, with one button
 * across it that calls `onPress`. The map takes no touches itself, so a tap anywhere on it lands
 * on the button.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Location } from '@/domain/entities';
import type { Coordinates } from '@/domain/position/ruler';
import { LocationMap } from '@/locations/map/Map';
import { regionAround } from '@/locations/map/mapRegions';
import type { MapHandle } from '@/platform/map/map.types';
import { device } from '@/platform/system/device';
import { Concealable } from '@/ui/Concealable';
import { Spinner } from '@/ui/feedback/Spinner';
import { ZoomIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Overlay } from '@/ui/tiles/pictureLayers';
import { Inset } from '../Section';

type MapPreviewProps = {
  locations: Location[];
  /**
   * The middle of the region the map starts with, before the points in `fitted` are brought into
   * view.
   */
  center: Coordinates;
  /**
   * May hold points that have no pin, such as the member's position.
   */
  fitted: Coordinates[];
  onPress: () => void;
};

/** A small map that stays as it first shows. All of it is one button. */
export function MapPreview({ locations, center, fitted, onPress }: MapPreviewProps) {
  const { tileAccent, fontColor, borderColor } = useTheme();
  const mapRef = useRef<MapHandle>(null);
  // Keeps the locations of the first render. Later props don't change the pins; a caller that
  // needs other ones has to mount the component anew, for instance with another key.
  const [pins] = useState(locations);
  const [hasLoaded, setLoaded] = useState(false);
  // The button comes after the map and fills the same box, so it lies on top. Its icon sits in the
  // top right corner, though the whole area can be pressed.
  return (
    <Inset style={styles.preview}>
      <Concealable hidden style={[styles.map, { borderColor }]}>
        <LocationMap
          disabled
          showsUserLocation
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
        accessibilityLabel="Open the map"
        onPress={onPress}
        style={styles.button}
      >
        <ZoomIcon />
      </Touchable>
    </Inset>
  );
}

const styles = StyleSheet.create({
  preview: { height: device.isTablet ? 400 : 200 },
  map: { flex: 1, borderWidth: 1, borderRadius: 12, overflow: 'hidden', pointerEvents: 'none' },
  button: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', padding: 10, borderRadius: 12 },
});
