import { useEffect, useMemo, useRef, useState } from 'react';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { useTracking } from '@/core/events/tracking';
import { useLatest } from '@/core/hooks/useLatest';
import { useObserved } from '@/core/observable';
import { selectPosition, useSelector } from '@/domain/selectors';
import { getAllLocations, getBrandsTimestamp } from '@/domain/storeHooks';
import type { MapHandle } from '@/platform/map/map.types';
import type { ExploreRouteParams } from '@/shell/routes';
import { SCREEN_WIDTH, useTheme } from '@/ui/theme';
import type { SheetHandle } from '../exploreHandles';
import { type CoveredParts, coveredAtOpening } from '../map/mapLayout';
import { useFilteredLocationsAsync } from '../query/useFilteredLocationsAsync';
import { createExploreController } from './exploreController';
import { homeRegionOf } from './homeRegion';
import { configOnArrival, toFirstQuery } from './searchConfigs';

export type Explore = ReturnType<typeof useExploreController>;

/** The screen's controller, joined to its query, its map and its sheet. */
export function useExploreController(params: ExploreRouteParams = {}) {
  const { log } = useTracking();
  const { insets } = useTheme();
  const frame = useSafeAreaFrame();
  const mapRef = useRef<MapHandle>(null);
  const sheetRef = useRef<SheetHandle>(null);
  const coveredRef = useRef<CoveredParts>(undefined);

  const position = useSelector(selectPosition);
  const hasCatalog = getBrandsTimestamp() > 0;
  const [coveredAtHome] = useState(() => coveredAtOpening(frame.height, insets));
  const homeRegion = useMemo(
    () => homeRegionOf(position, hasCatalog, coveredAtHome),
    [position, hasCatalog, coveredAtHome],
  );

  const [firstConfig] = useState(() => configOnArrival(params, homeRegion));
  const locations = getAllLocations({ filterLoyalty: true });
  const query = useFilteredLocationsAsync(locations, toFirstQuery(firstConfig));

  const viewport = { width: SCREEN_WIDTH, height: frame.height - insets.top - insets.bottom };
  const surroundings = useLatest({ mapRef, sheetRef, coveredRef, viewport, query, log });
  const [controller] = useState(() =>
    createExploreController(() => surroundings.current, homeRegion, params),
  );
  useEffect(() => controller.logBrandTags(firstConfig), [controller, firstConfig]);

  const state = useObserved(controller.state);
  const isBusy = state.isApplying || query.loading;
  return {
    ...state,
    ...{ isBusy, controller, query, position, homeRegion, coveredAtHome, hasCatalog },
    ...{ mapRef, sheetRef, coveredRef },
  };
}
