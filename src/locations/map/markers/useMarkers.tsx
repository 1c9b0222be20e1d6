import { type RefObject, useCallback, useMemo, useState } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { isLocated } from '@/domain/position/ruler';
import { useFeature } from '@/store/features';
import { type MapRef, regionAround } from '../mapRegions';
import { regionForCluster } from '../regionFitting';
import { coordinateOf, isCluster, type MapFeature } from './markerIndex';
import { LocationMapMarker, MapCluster } from './markers';
import type { MarkerClustering } from './useClustering';

export type MarkerOptions = {
  clustering: MarkerClustering;
  /** Both are location ids. */
  selectedLocation?: number;
  viewedLocations?: number[];
  /** Without it the map doesn't move by itself either. */
  mapRef?: MapRef;
  /** From afar a press on a pin only zooms in on it. */
  zoomOnTap?: boolean;
  /** The index is the pin's place among the clustering's features. */
  onTapMarker?: (location: Location, index: number) => void;
  onTapCluster?: (locations: Location[]) => void;
};

/** In degrees of latitude: a map that shows more is too far away to choose a pin on. */
const FAR = 0.03;
const NEAR = 0.01;
const CLUSTER_ZOOM_DURATION = 500;

/**
 * Whatever comes and goes, the others keep their places: one that changes it while another screen covers
 * the map stays on Android's for good.
 */
const inLastingOrder = (features: MapFeature[]) =>
  [...features].sort((one, other) => idOf(one) - idOf(other));

const idOf = ({ properties: { locationIds } }: MapFeature) => locationIds[0] ?? NaN;

/** A map's pins and clusters, and what a press on them does. */
export function useMarkers(props: MarkerOptions, lastRegion: RefObject<Region>) {
  const { clustering, selectedLocation, viewedLocations } = props;
  const { features, locations, nonOverlappingMarkers } = clustering;
  const { clusterZoom } = useFeature();
  const [viewedClusters, setViewedClusters] = useState<number[]>([]);
  // A marker keeps the action that it was first drawn with.
  const latest = useLatest({ ...props, clusterZoom });

  const onMarkerTap = useCallback(
    (location: Location) => {
      const { zoomOnTap, mapRef, clustering, onTapMarker } = latest.current;
      const place = location.location;
      if (zoomOnTap && lastRegion.current.latitudeDelta > FAR && isLocated(place))
        return mapRef?.current?.animateToRegion(regionAround(place, NEAR));
      const index = clustering.features.findIndex(
        (one) => !isCluster(one) && one.id === location.id,
      );
      requestAnimationFrame(() => onTapMarker?.(location, index));
    },
    [latest, lastRegion],
  );

  const onClusterPress = useCallback(
    (clusterId: number) => {
      const { clustering, clusterZoom, mapRef, onTapCluster } = latest.current;
      const pins = clustering.getClustersChildren(clusterId);
      setViewedClusters((viewed) => (viewed.includes(clusterId) ? viewed : [...viewed, clusterId]));
      const closer =
        clusterZoom.active && regionForCluster(pins.map(coordinateOf), lastRegion.current);
      if (closer) mapRef?.current?.animateToRegion(closer, CLUSTER_ZOOM_DURATION);
      onTapCluster?.(pins.flatMap(({ id }) => clustering.locations[Number(id)] ?? []));
    },
    [latest, lastRegion],
  );

  return useMemo(
    () =>
      inLastingOrder(features).map((feature) => {
        const { locationIds } = feature.properties;
        const id = idOf(feature);
        const selected = selectedLocation !== undefined && locationIds.includes(selectedLocation);
        if (isCluster(feature))
          return (
            <MapCluster
              key={`marker-${id}`}
              {...{ selected, selectedLocation }}
              id={feature.id}
              properties={feature.properties}
              geometry={feature.geometry}
              viewed={viewedClusters.includes(feature.properties.cluster_id)}
              onPress={onClusterPress}
            />
          );
        const location = locations[id];
        return (
          location && (
            <LocationMapMarker
              key={`marker-${id}`}
              {...{ location, selected }}
              coordinate={coordinateOf(feature)}
              viewed={viewedLocations?.includes(id) ?? false}
              showLabel={nonOverlappingMarkers.includes(id)}
              onPress={onMarkerTap}
            />
          )
        );
      }),
    [
      features,
      locations,
      nonOverlappingMarkers,
      selectedLocation,
      viewedLocations,
      viewedClusters,
      onClusterPress,
      onMarkerTap,
    ],
  );
}
