import { type RefObject, useCallback, useEffect, useMemo, useState } from 'react';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { MapRegionCalculator, type VisibleRegion } from '@/platform/map/MapRegionCalculator';
import type { MapHandle } from '@/platform/map/map.types';
import { coordinateOf, type MapFeature } from './markers/markerIndex';

type VisibleArea = {
  mapRef: RefObject<Pick<MapHandle, 'awaitSize' | 'coordinateForPoint'> | null> | undefined;
  enabled: boolean;
  /** The map is asked again whenever this changes. */
  region: Region | undefined;
  /** So many points of the map are covered. */
  topPadding: number;
  bottomPadding: number;
};

/** A pin that is cut off by a side of the screen still shows. */
const SIDE_INSET = -5;

/** The part of the map that no header or sheet covers. */
export function useVisibleMapBounds(area: VisibleArea): { bounds: VisibleRegion | undefined } {
  const { mapRef, enabled, region, topPadding: top, bottomPadding: bottom } = area;
  const [bounds, setBounds] = useState<VisibleRegion>();

  useEffect(() => {
    const map = mapRef?.current;
    if (!map || !region || !enabled) return setBounds(undefined);
    let isLatest = true;
    MapRegionCalculator.calculateViewableRegion(map, top, bottom, SIDE_INSET, SIDE_INSET)
      .catch(() => undefined)
      .then((answer) => isLatest && setBounds(answer?.error ? undefined : answer));
    return () => {
      isLatest = false;
    };
  }, [mapRef, enabled, region, top, bottom]);

  return { bounds: enabled && region ? bounds : undefined };
}

/** The locations whose marker the member can see. A cluster counts whole or not at all. */
export function useVisibleLocationIds({
  features,
  ...area
}: VisibleArea & { features: MapFeature[] }) {
  const { bounds } = useVisibleMapBounds(area);
  const isCoordinateInBounds = useCallback(
    (coordinate: Coordinates) => isInPolygon(coordinate, bounds?.bounds ?? []),
    [bounds],
  );
  const locationIds = useMemo(
    () =>
      features.flatMap((feature) =>
        isCoordinateInBounds(coordinateOf(feature)) ? feature.properties.locationIds : [],
      ),
    [features, isCoordinateInBounds],
  );
  return { bounds, locationIds, isCoordinateInBounds };
}

/** A ray to the east from a point inside crosses the outline an odd number of times. */
function isInPolygon({ latitude, longitude }: Coordinates, polygon: Coordinates[]): boolean {
  const crossed = polygon.filter((from, index) => {
    const to = polygon.at(index - 1) ?? from;
    if (from.latitude > latitude === to.latitude > latitude) return false;
    const way = (latitude - from.latitude) / (to.latitude - from.latitude);
    return longitude < from.longitude + (to.longitude - from.longitude) * way;
  });
  return crossed.length % 2 === 1;
}
