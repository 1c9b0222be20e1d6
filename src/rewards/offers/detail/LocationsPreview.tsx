import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Location } from '@/domain/entities';
import { type Coordinates, isLocated } from '@/domain/position/ruler';
import { LocationMap } from '@/locations/map/Map';
import { regionAround } from '@/locations/map/mapRegions';
import type { MapHandle } from '@/platform/map/map.types';
import { Concealable } from '@/ui/Concealable';
import { Touchable } from '@/ui/Touchable';

type LocationsPreviewProps = { nearestFirst: Location[]; center: Coordinates; onPress: () => void };

/** A small map of the locations that are nearest when it first shows. All of it is one button. */
export function LocationsPreview({ nearestFirst, center, onPress }: LocationsPreviewProps) {
  const mapRef = useRef<MapHandle>(null);
  const [pins] = useState(() => nearestFirst.slice(0, 100));
  const fitted = pins.slice(0, 10).flatMap(({ location }) => (isLocated(location) ? location : []));
  return (
    <View style={styles.preview}>
      <Concealable hidden style={styles.map}>
        <LocationMap
          disabled
          mapRef={mapRef}
          locations={pins}
          clusterMarkers={false}
          initialRegion={regionAround(center, 1)}
          fitToMarkers={fitted}
        />
      </Concealable>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Show the locations on a map"
        onPress={onPress}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { height: 200, marginTop: 4 },
  map: { flex: 1, borderRadius: 12, overflow: 'hidden', pointerEvents: 'none' },
  button: { ...StyleSheet.absoluteFill, borderRadius: 12 },
});
