/*
 * Draws the clustered map of the results and shifts the whole view as the sheet moves. Marker and
 * cluster taps become selections in the controller, the view's measured height goes back through
 * markers.setMapHeight, and reports of the member's dot run through useUserDot. The shift reads
 * the sheet's shared value inside an animated style, so dragging the sheet needs no render here.
 */
import { useDeferredValue, useMemo } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import Animated, { clamp, useAnimatedStyle } from 'react-native-reanimated';
import type { Location } from '@/domain/entities';
import { useSelector } from '@/domain/selectors';
import { ClusterMap } from '@/locations/map/Map';
import { Polygon } from '@/platform/map/map';
import type { Explore } from '../controller/useExploreController';
import { SHEET, type SheetIndex } from '../exploreHandles';
import { calculateMapTranslateOffset } from './mapLayout';
import type { ExploreMarkers } from './useExploreMarkers';
import { useUserDot } from './useUserDot';

type ExploreMapProps = {
  explore: Explore;
  markers: ExploreMarkers;
  sheetIndex: SheetIndex;
  hasBanner: boolean;
};

/** The map of the results. It rises with the sheet. */
export function ExploreMap({ explore, markers, sheetIndex, hasBanner }: ExploreMapProps) {
  const { controller, sheetRef } = explore;
  const { bounds, isCoordinateInBounds } = markers.visible;
  const showsVisibleArea = useSelector(({ settings }) => settings.debugMapArea);
  const onUserLocationChange = useUserDot(explore, isCoordinateInBounds);

  // The map renders again for each new function that it is given.
  const taps = useMemo(() => {
    // Selecting also lowers the sheet, which uncovers the map. An empty cluster arrives as
    // undefined and changes neither.
    const show = (location?: Location) => {
      if (!location) return;
      controller.select(location);
      sheetRef.current?.snapToIndex(SHEET.lowest);
    };
    return {
      onTapMarker: show,
      onTapCluster: ([first]: Location[]) => show(first),
      onTapMap: () => controller.select(undefined),
      onTouchStart: () => Keyboard.dismiss(),
    };
  }, [controller, sheetRef]);

  // The clamp stops the rise at index 1, though the sheet goes higher. If a fifth of the map's
  // height is 150 points, index 0.5 lifts the view by 75, or by 45 under a banner, which takes off
  // 30. At index 0 a banner therefore pushes the map 30 points down.
  const lift = useAnimatedStyle(() => ({
    transform: [
      { translateY: -calculateMapTranslateOffset(clamp(sheetIndex.get(), 0, 1), hasBanner) },
    ],
  }));

  // The sheet's rows come first: dozens of markers would hold up the press that follows.
  const clustering = useDeferredValue(markers.clustering);

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => markers.setMapHeight(nativeEvent.layout.height)}
      style={[styles.map, lift]}
    >
      <ClusterMap
        {...taps}
        mapRef={explore.mapRef}
        clustering={clustering}
        initialRegion={explore.homeRegion}
        selectedLocation={explore.selected?.id}
        viewedLocations={explore.viewed}
        showsUserLocation
        onRegionChange={controller.onRegionChange}
        onUserLocationChange={onUserLocationChange}
      >
        {showsVisibleArea && bounds && (
          <Polygon
            coordinates={bounds.bounds}
            fillColor="rgba(0, 0, 255, 0.2)"
            strokeColor="blue"
            strokeWidth={1}
          />
        )}
      </ClusterMap>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
