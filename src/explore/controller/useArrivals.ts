import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { appStateStore, useAppStateStore } from '@/core/appState';
import { afterInteractions, newestGuard } from '@/core/async';
import { useLocationPermission } from '@/domain/position/locationPermission';
import { useSelector } from '@/domain/selectors';
import type { ExploreRouteParams, ScreenProps, TabRoutes } from '@/shell/routes';
import { createReturnRule } from './returnRule';
import type { Explore } from './useExploreController';

/** What brings the map a search from outside: the route's parameters, and the member's return. */
export function useArrivals(
  { route, navigation }: ScreenProps<TabRoutes, 'Explore'>,
  { controller, homeRegion }: Explore,
) {
  const [returns] = useState(createReturnRule);
  const [startArrival] = useState(newestGuard);
  const [fromPaySuccess, setFromPaySuccess] = useState(false);
  const { searchConfig, initialRegion, fromPaySuccess: hasPaid } = route.params ?? {};

  const arrive = useEffectEvent((params: ExploreRouteParams) => {
    if (params.fromPaySuccess) setFromPaySuccess(true);
    if (!params.searchConfig && !params.initialRegion) return;
    returns.noteArrival(appStateStore.current.timestamp);
    const apply = controller.arrive({ ...route.params, ...params });
    const isNewest = startArrival();
    afterInteractions(() => isNewest() && apply());

    // The screen may have been opened once more since it was rendered.
    const latest: ExploreRouteParams | undefined = navigation
      .getState()
      .routes.find(({ key }) => key === route.key)?.params;
    if (latest?.searchConfig === searchConfig && latest?.initialRegion === initialRegion)
      navigation.setParams(consumed);
  });
  useEffect(
    () => arrive({ searchConfig, initialRegion, fromPaySuccess: hasPaid }),
    [searchConfig, initialRegion, hasPaid],
  );

  const appState = useAppStateStore();
  const { locationEnabled } = useLocationPermission();
  const positionUpdatedAt = useSelector(({ geolocation }) =>
    // Later updates change nothing, and shouldn't render the screen.
    Math.min(geolocation.lastUpdatedAt, appState.timestamp),
  );
  useEffect(() => {
    if (returns.isDue({ ...appState, locationEnabled, positionUpdatedAt }))
      controller.resetMap(homeRegion, true);
  }, [returns, controller, appState, locationEnabled, positionUpdatedAt, homeRegion]);

  const onFromPaySuccessConsumed = useCallback(() => setFromPaySuccess(false), []);
  return { fromPaySuccess, onFromPaySuccessConsumed };
}

const consumed = { searchConfig: undefined, initialRegion: undefined, fromPaySuccess: undefined };
