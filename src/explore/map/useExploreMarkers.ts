/*
 * Groups the query's locations into clusters and finds the markers in the uncovered part of the
 * map. The map's height starts at 0 and comes in through setMapHeight; until it and the sheet's
 * height are known, the visibility check stays off.
 */
import { useEffect, useState } from 'react';
import { useClustering } from '@/locations/map/markers/useClustering';
import { useVisibleLocationIds } from '@/locations/map/useVisibleLocationIds';
import type { Explore } from '../controller/useExploreController';
import { coveredEdges, coveredParts, type MapCover } from './mapLayout';

export type ExploreMarkers = ReturnType<typeof useExploreMarkers>;

/** The markers of the results, and which of them neither header nor sheet covers. */
export function useExploreMarkers(explore: Explore, cover: MapCover) {
  const { query, searchConfig, mapRef, coveredRef } = explore;
  const [mapHeight, setMapHeight] = useState(0);
  // Without a dependency list this runs after every render, so readers of the ref get the cover of
  // the latest one.
  useEffect(() => {
    coveredRef.current = coveredParts(cover, mapHeight);
  });
  const clustering = useClustering(query.locations);
  const visible = useVisibleLocationIds({
    mapRef,
    features: clustering.features,
    enabled: cover.sheetHeight > 0 && mapHeight > 0,
    region: searchConfig.region,
    ...coveredEdges(cover, mapHeight),
  });
  return { clustering, visible, setMapHeight };
}
