/*
 * Renders restaurants on a map, as clusters or single pins. Locations are first turned into a
 * clustering, then the movement hook supplies the last region, which the marker hook uses to
 * produce what is drawn. A custom comparison guards the map against needless rendering, so the
 * props it looks at decide when a change is shown.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { config } from '@/core/config';
import { deepEqual } from '@/core/equality';
import { useTracking } from '@/core/events/tracking';
import type { Location } from '@/domain/entities';
import type { Coordinates } from '@/domain/position/ruler';
import { MapView } from '@/platform/map/map';
import type { MapViewProps } from '@/platform/map/map.types';
import { useTheme } from '@/ui/theme';
import { DARK_MAP_STYLE, LIGHT_MAP_STYLE } from './mapStyles';
import { areSameFeatures } from './markers/markerIndex';
import { useClustering } from './markers/useClustering';
import { type MarkerOptions, useMarkers } from './markers/useMarkers';
import { type MapMovement, useMapMovement } from './useMapMovement';

export { INITIAL_MAP } from './mapRegions';

type ClusterMapProps = MapMovement &
  MarkerOptions &
  Pick<
    MapViewProps,
    'showsUserLocation' | 'onUserLocationChange' | 'onTouchStart' | 'disabled' | 'style'
  > & {
    /** Brought into view once the map is ready. */
    fitToMarkers?: Coordinates[];
    /** Any press, on a marker too. */
    onTap?: () => void;
    /**
     * Left out when the press was on a marker.
     */
    onTapMap?: () => void;
    /**
     * Called when the map is ready, before it is fitted to the given coordinates.
     */
    onMapLoad?: () => void;
    /** Drawn on the map, such as a `Polygon`. */
    children?: ReactNode;
  };

type LocationMapProps = Omit<ClusterMapProps, 'clustering'> & {
  /** Each new list is indexed anew: hand it one that keeps its identity. */
  locations: Location[];
  /** False gives each location its own pin. */
  clusterMarkers?: boolean;
};

/** A map of restaurants. It fills the room that it is given. */
export function LocationMap({ locations, clusterMarkers = true, ...map }: LocationMapProps) {
  // Clustering is worked out here, so a caller that already holds a clustering should render
  // ClusterMap directly.
  const clustering = useClustering(locations, { enabled: clusterMarkers });
  return <ClusterMap {...map} clustering={clustering} />;
}

/**
 * Keeps the fitted coordinates away from the edges. On a map 390 wide, 190 remain for them between
 * the side margins.
 */
const FIT_PADDING = { top: 100, right: 100, bottom: 50, left: 100 };

/** For a screen that reads the clustering too. */
export const ClusterMap = memo(function ClusterMap(props: ClusterMapProps) {
  const { mapRef, fitToMarkers, selectedLocation, style, children } = props;
  const { type } = useTheme();
  const { log } = useTracking();
  // The last region is for the markers only. The rest is spread onto the map first, so the props
  // written out below it win over any of the same name.
  const { lastRegion, ...movement } = useMapMovement(props);
  const markers = useMarkers(props, lastRegion);

  return (
    <MapView
      {...movement}
      ref={mapRef}
      initialRegion={props.initialRegion}
      interfaceStyle={type === 'light' ? 'light' : 'dark'}
      customMapStyle={type === 'dark' ? DARK_MAP_STYLE : LIGHT_MAP_STYLE}
      backend={config.BACKEND_ENDPOINT ?? ''}
      disabled={props.disabled}
      showsUserLocation={props.showsUserLocation}
      onUserLocationChange={props.onUserLocationChange}
      onTouchStart={props.onTouchStart}
      onPress={({ action }) => {
        // The id is that of the location selected before this press, since onTap has not run yet.
        log('click_location_map', { project_location_id: selectedLocation });
        props.onTap?.();
        // Pressing a marker reaches onTap but not this, so a handler that clears the selection
        // here would not undo the marker's own press.
        if (action !== 'marker-press') props.onTapMap?.();
      }}
      onReady={() => {
        props.onMapLoad?.();
        const options = { edgePadding: FIT_PADDING, animated: false };
        // Fitting needs a mapRef from the caller, and without one it is silently skipped. It jumps
        // without animation, so the map does not visibly slide at the start.
        if (fitToMarkers) mapRef?.current?.fitToCoordinates(fitToMarkers, options);
      }}
      style={[styles.map, style]}
    >
      {markers}
      {children}
    </MapView>
  );
}, mapMemoProps);

/**
 * Callbacks listed here should keep their identity between renders, because an inline function
 * would make every comparison fail. A new prop that must cause a redraw has to be added here or in
 * the function below. Changing only onMapLoad, style, initialRegion or fitToMarkers does not
 * redraw the map.
 */
const comparedByIdentity = [
  'onTap',
  'onTapMap',
  'onTapMarker',
  'onTapCluster',
  'onRegionStartChange',
  'onRegionChange',
  'onUserLocationChange',
  'onTouchStart',
  'showsUserLocation',
  'selectedLocation',
  'disabled',
  'children',
] as const;

/**
 * Returns true to skip the render. The cheap identity checks come first, so the deeper comparisons
 * run only when those have all passed.
 */
function mapMemoProps(former: ClusterMapProps, next: ClusterMapProps): boolean {
  // The clustering is compared by its parts, so a new wrapper object around equal contents causes
  // no redraw.
  const [before, now] = [former.clustering, next.clustering];
  return (
    comparedByIdentity.every((name) => former[name] === next[name]) &&
    before.locations === now.locations &&
    before.clusteringEnabled === now.clusteringEnabled &&
    areSameFeatures(before.features, now.features) &&
    deepEqual(before.nonOverlappingMarkers, now.nonOverlappingMarkers) &&
    deepEqual(former.viewedLocations, next.viewedLocations)
  );
}

const styles = StyleSheet.create({ map: { flex: 1, overflow: 'hidden' } });
