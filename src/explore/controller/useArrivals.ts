import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { appStateStore, useAppStateStore } from '@/core/appState';
import { afterInteractions, newestGuard } from '@/core/async';
import { now } from '@/core/clock';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { useLocationPermission } from '@/domain/position/locationPermission';
import type { Coordinates } from '@/domain/position/ruler';
import { useRelocation } from '@/domain/position/useRelocation';
import { useSelector } from '@/domain/selectors';
import type { ExploreRouteParams, ScreenProps, TabRoutes } from '@/shell/routes';
import { createReturnRule } from './returnRule';
import type { Explore } from './useExploreController';

/** A phone has found itself by then, also after a question for the permission. In milliseconds. */
const FIRST_FIX = 120_000;

/** What brings the map a search from outside: the route's parameters, and the member's return. */
export function useArrivals(
  { route, navigation }: ScreenProps<TabRoutes, 'Explore'>,
  { controller, homeRegion, position, hasCatalog }: Explore,
) {
  const [returns] = useState(createReturnRule);
  const [startArrival] = useState(newestGuard);
  const [fromPaySuccess, setFromPaySuccess] = useState(false);
  const { searchConfig, initialRegion, fromPaySuccess: hasPaid } = route.params ?? {};

  /** The latest search came for wherever the member is, and so far around. */
  const memberPlace = useRef<{ region?: Region; since: number }>(undefined);

  const arrive = useEffectEvent((params: ExploreRouteParams) => {
    if (params.fromPaySuccess) setFromPaySuccess(true);
    if (!params.searchConfig && !params.initialRegion) return;
    returns.noteArrival(appStateStore.current.timestamp);
    const apply = controller.arrive({ ...route.params, ...params });
    const isNewest = startArrival();
    const isAroundMember = !params.initialRegion || isSamePlace(params.initialRegion, position);
    const isForMember = !params.searchConfig?.region && isAroundMember;
    memberPlace.current = isForMember ? { region: params.initialRegion, since: now() } : undefined;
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

  useRelocation(position, ({ latitude, longitude }) => {
    const { region: around, since = 0 } = memberPlace.current ?? {};
    // Later it is the member who has travelled, and may be looking at any place by now.
    if (now() - since > FIRST_FIX) return;
    const region = around ? { ...around, latitude, longitude } : homeRegion;
    // After the search that may still wait for its turn.
    afterInteractions(() => controller.resetMap(region));
  });

  useFocusEffect(useCallback(() => controller.onFocus(), [controller]));

  const hadCatalog = useRef(hasCatalog);
  useEffect(() => {
    if (!hasCatalog || hadCatalog.current) return;
    hadCatalog.current = true;
    // Only now it is known how far around the member the restaurants are.
    if (controller.followsMember()) controller.resetMap(homeRegion);
  }, [controller, hasCatalog, homeRegion]);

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

const isSamePlace = (one: Coordinates, other?: Coordinates) =>
  one.latitude === other?.latitude && one.longitude === other.longitude;

const consumed = { searchConfig: undefined, initialRegion: undefined, fromPaySuccess: undefined };
