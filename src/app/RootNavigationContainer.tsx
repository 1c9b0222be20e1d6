import {
  DarkTheme,
  DefaultTheme,
  NavigationContainer,
  type NavigationState,
} from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { memo, type ReactNode, useEffect, useMemo, useRef } from 'react';
import { type AppStatus, appStateStore } from '@/core/appState';
import { colors } from '@/core/colors';
import { recordEvent, recordNavigationEvent } from '@/core/events/record';
import { useTracking } from '@/core/events/tracking';
import { seal } from '@/core/json';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { NavigationRef } from '@/core/navigation';
import { startHeartbeat } from '@/domain/heartbeat';
import { reloadUser } from '@/domain/member/currentUser';
import { useNetInfo } from '@/domain/networkMonitor';
import { useSettings } from '@/domain/storeHooks';
import { configureStripe } from '@/funds/cards/stripe';
import { leadOn } from '@/navigation/links/leadOn';
import { telemetry } from '@/platform/services/telemetry';
import { appState } from '@/platform/system/appState';
import { store } from '@/store/store';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { useThemeType } from '@/ui/theme/themeType';

const backgrounds = { dark: colors.midnight, light: colors.offWhite, classic: colors.navy };

/** The navigation container. It notices when the app goes to the background and comes back. */
export const RootNavigationContainer = memo(({ children }: { children: ReactNode }) => {
  const { country } = useSettings();
  const themeType = useThemeType();
  const routeName = useRef<string>(undefined);
  useAppState();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each country has an account of its own.
  useEffect(() => {
    configureStripe();
  }, [country]);

  const theme = useMemo(() => {
    const base = themeType === 'dark' ? DarkTheme : DefaultTheme;
    return { ...base, colors: { ...base.colors, background: backgrounds[themeType] } };
  }, [themeType]);

  const followRoute = () => {
    const route = NavigationRef.current?.getCurrentRoute();
    if (!route || route.name === routeName.current) return;
    const { params: _, ...named } = route;
    if (routeName.current) recordNavigationEvent('screen', named);
    routeName.current = route.name;
  };

  return (
    <NavigationContainer
      ref={(container) => {
        NavigationRef.current = container as typeof NavigationRef.current;
      }}
      theme={theme}
      documentTitle={{ enabled: false }}
      // The drawer's links lead to routes of the stack inside it.
      navigationInChildEnabled
      onUnhandledAction={leadOn}
      onReady={() => {
        followRoute();
        telemetry.crashes.watchNavigation(NavigationRef.current);
      }}
      onStateChange={(state) => {
        defaultMMKVInstance.set('NAVIGATION_STATE', seal(toSaved(state)));
        followRoute();
      }}
    >
      {children}
    </NavigationContainer>
  );
});

/** Parameters that speak for the member: a password, and the carrier's address with its token. */
const secrets = ['password', 'snaUrl'];

/** An unfinished sign-in can be taken up again, but no secret is ever kept, and nothing of the app. */
function toSaved(state?: NavigationState): string {
  const isInApp = state?.routes.some(({ name }) => name === 'App');
  if (!state || isInApp || store.getState().user.token) return '';
  return JSON.stringify(state, (key, value) => (secrets.includes(key) ? undefined : value));
}

function useAppState() {
  const { log } = useTracking();
  const { refresh: refreshEdition } = useAppConfig();
  const { refresh: refreshNetwork } = useNetInfo();
  const latest = useRef({ refreshEdition, refreshNetwork });
  latest.current = { refreshEdition, refreshNetwork };

  useEffect(
    () =>
      appState.subscribe((status: AppStatus) => {
        focusManager.setFocused(status === 'active');
        const previous = appStateStore.current.status;
        appStateStore.setState(status);
        if (previous !== 'background' && status !== 'active') log('close_app');
        if (previous !== 'background' || status !== 'active') return;

        startHeartbeat();
        if (store.getState().user.token) reloadUser();
        latest.current.refreshEdition();
        latest.current.refreshNetwork();
        recordEvent('app_open');
        log('open_app');
      }),
    [log],
  );
}
