import { useCallback, useMemo, useState } from 'react';
import type { Location } from '@/domain/entities';
import type { Bounds } from '../mapRegions';
import { findLonePins, type MapFeature, markerIndexOf, type PinFeature } from './markerIndex';

/** What a map draws from. */
export type MarkerClustering = {
  locations: Record<number, Location>;
  /** The markers in view and just beyond it. */
  features: MapFeature[];
  /** The ids of the pins that have room for their label. */
  nonOverlappingMarkers: number[];
  clusteringEnabled: boolean;
  /** Unless forced, it keeps the markers for as long as they cover the box at that zoom. */
  recalculateMarkers(bounds: Bounds, zoom: number, force?: boolean): void;
  getClustersChildren(clusterId: number): PinFeature[];
  resetOverlappingMarkers(): void;
};

type View = { bounds: Bounds; zoom: number };

/** So much of its size is added to each side of the view, so that pins don't appear at its edges. */
const MARGIN = 0.2;
const none: never[] = [];

/** Each new list is indexed anew: hand it one that keeps its identity. */
export function useClustering(locations: Location[], { enabled = true } = {}): MarkerClustering {
  const index = markerIndexOf(locations, enabled);
  const [view, setView] = useState<View>();
  const [hasLabels, setHasLabels] = useState(true);

  const features = useMemo(
    () => (view ? index.markersIn(view.bounds, view.zoom) : none),
    [index, view],
  );
  const nonOverlappingMarkers = useMemo(
    () => (view && hasLabels ? findLonePins(features, view.zoom) : none),
    [features, view, hasLabels],
  );

  const recalculateMarkers = useCallback((bounds: Bounds, zoom: number, force = false) => {
    const wanted = withMargin(bounds);
    setHasLabels(true);
    setView((shown) =>
      shown?.zoom === zoom && covers(shown.bounds, force ? wanted : bounds)
        ? shown
        : { bounds: wanted, zoom },
    );
  }, []);

  return useMemo(
    () => ({
      locations: index.locations,
      features,
      nonOverlappingMarkers,
      clusteringEnabled: enabled,
      recalculateMarkers,
      getClustersChildren: index.pinsOf,
      resetOverlappingMarkers: () => setHasLabels(false),
    }),
    [index, features, nonOverlappingMarkers, enabled, recalculateMarkers],
  );
}

export function withMargin([west, south, east, north]: Bounds): Bounds {
  const [across, down] = [(east - west) * MARGIN, (north - south) * MARGIN];
  return [west - across, south - down, east + across, north + down];
}

const covers = ([west, south, east, north]: Bounds, inner: Bounds) =>
  west <= inner[0] && south <= inner[1] && east >= inner[2] && north >= inner[3];
