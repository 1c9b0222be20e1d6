import { useEffect, useMemo, useRef } from 'react';
import { afterInteractions, newestGuard } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { device } from '@/platform/system/device';
import { boundsShown, returnMapZoom } from './mapRegions';
import type { MarkerClustering } from './markers/useClustering';

export type MapMovement = {
  clustering: MarkerClustering;
  initialRegion: Region;
  /** The map is moving. Both are told after interactions, and only of the latest region. */
  onRegionStartChange?: (region: Region) => void;
  /** The map has come to rest. */
  onRegionChange?: (region: Region) => void;
};

/** So long a moving map has to be still before it gets its markers, in milliseconds. */
const STILL = device.platformName === 'ios' ? 150 : 250;
const AFTER_REST = 200;

const zoomOf = (region: Region) => returnMapZoom(region, boundsShown(region), 1, true);

/** Keeps the markers in step with the map's region, and tells the map's owner of it. */
export function useMapMovement(props: MapMovement) {
  const latest = useLatest(props);
  const lastRegion = useRef(props.initialRegion);

  const { stop, recalculate, ...events } = useMemo(() => {
    let lastZoom = 0;
    let whenStill: ReturnType<typeof setTimeout> | undefined;
    const notices = { onRegionStartChange: newestGuard(), onRegionChange: newestGuard() };

    const recalculate = (region: Region, zoom = zoomOf(region), force = false) =>
      latest.current.clustering.recalculateMarkers(boundsShown(region), Math.round(zoom), force);

    function tell(name: keyof typeof notices, region: Region) {
      if (!latest.current[name]) return;
      const isNewest = notices[name]();
      afterInteractions(() => isNewest() && latest.current[name]?.(region));
    }

    return {
      recalculate,
      onRegionChange(region: Region) {
        const { clustering } = latest.current;
        const zoom = Math.floor(zoomOf(region) * 10) / 10;
        // The labels would run into each other.
        if (zoom < lastZoom && clustering.nonOverlappingMarkers.length > 0)
          clustering.resetOverlappingMarkers();
        lastRegion.current = region;
        lastZoom = zoom;
        clearTimeout(whenStill);
        whenStill = setTimeout(() => recalculate(region, zoom), STILL);
        tell('onRegionStartChange', region);
      },
      onRegionChangeComplete(region: Region) {
        lastRegion.current = region;
        // It could come last, with the markers of a place on the way here.
        clearTimeout(whenStill);
        setTimeout(() => recalculate(region, zoomOf(region), true), AFTER_REST);
        tell('onRegionChange', region);
      },
      stop() {
        clearTimeout(whenStill);
        for (const supersede of Object.values(notices)) supersede();
      },
    };
  }, [latest]);

  const { locations } = props.clustering;
  // biome-ignore lint/correctness/useExhaustiveDependencies: other locations need other markers.
  useEffect(() => recalculate(lastRegion.current), [recalculate, locations]);
  useEffect(() => stop, [stop]);

  return { lastRegion, ...events };
}
