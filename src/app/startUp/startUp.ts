import { AuthTokenCache } from '@/auth/flow/AuthTokenCache';
import { migrateLegacyUser } from '@/auth/flow/migrateLegacyUser';
import { CATALOG_PATIENCE } from '@/auth/flow/signIn';
import { atMost, wait } from '@/core/async';
import { config } from '@/core/config';
import { unseal } from '@/core/json';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { NavigationRef } from '@/core/navigation';
import { getAppSettings, isVersionNewer } from '@/domain/appSettings';
import { startHeartbeat } from '@/domain/heartbeat';
import { reloadUser } from '@/domain/member/currentUser';
import { recordAuthorization } from '@/domain/member/recordAuthorization';
import { findConnection } from '@/domain/networkMonitor';
import { updateRecommendations } from '@/explore/query/recommendations';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { deferredCode } from '@/gifting/deferredCode';
import { prefetchHomeFeed } from '@/home/feed/homeFeed';
import { sanitizeGiftCode } from '@/navigation/links/sanitizers';
import { device } from '@/platform/system/device';
import { splashScreen } from '@/platform/system/splashScreen';
import { DEEP_LINKS_REF } from '@/shell/deepLinks';
import type { LoadingParams } from '@/shell/routes';
import type { CatalogCache } from '@/store/records/catalog';
import type { User } from '@/store/records/user';
import { setEndpoint } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { Target } from '@/store/target';
import { getCurrentLoadingScreen } from '@/ui/loadingOverlay/loadingScreens';
import { prepareLaterCode } from '../laterCode';
import { type StartRoute, startRoute } from './startRoute';

/** A request that hangs must not keep the member on the loading screen. */
const PATIENCE = 60_000;
/** A phone finds its network within milliseconds. One that never says so may have one all the same. */
const NETWORK_PATIENCE = 2000;

type Start = {
  /** Who was signed in when the screen showed. */
  user?: User;
  network: { isConnected: boolean | null; regionBlockingDetected?: boolean };
  params: LoadingParams;
  refreshEdition: () => unknown;
  /** Shows another route in place of the loading screen. */
  replace: (route: Exclude<StartRoute['name'], 'ResumeSignIn' | 'App'>) => void;
  /** False once something else has led on: a link, a pressed notification, a session that has ended. */
  isShown: () => boolean;
  remindToVerify: () => void;
};

export async function startUp(start: Start) {
  const { network, params, replace, isShown } = start;
  splashScreen.hide();
  const screen = await getCurrentLoadingScreen();
  const minimumTime = wait(screen?.minDuration ?? 0);
  Target.reloadTarget();
  if (Target.current === 'tolvo') return replace('TolvoTombstone');

  start.refreshEdition();
  const { brands: catalog, settings } = store.getState();
  let mustRebuild = params.forceUpdateCache || isOutdated(catalog);
  let member = start.user;
  if (!member) {
    getAppSettings();
    member = await atMost(migrateLegacyUser(), PATIENCE);
    mustRebuild ||= member !== undefined;
  }
  if (!settings.endpoint && config.BACKEND_ENDPOINT)
    store.dispatch(setEndpoint(config.BACKEND_ENDPOINT));

  const hasCatalog = catalog.lastUpdatedAt > 0;
  // Android looks for a network while the app starts. Who has a catalog needn't wait for what it finds.
  const isConnected =
    network.isConnected ??
    (hasCatalog ? undefined : await atMost(findConnection(), NETWORK_PATIENCE));
  const route = startRoute({
    target: Target.current,
    isConnected,
    isRegionBlocked: network.regionBlockingDetected === true,
    hasCatalog,
    isSignedIn: member !== undefined,
    savedNavigation: unseal(defaultMMKVInstance.getString('NAVIGATION_STATE')),
    hasPhoneToken: Boolean(AuthTokenCache.phone?.token),
  });
  if (route.name === 'NoConnection') return replace(route.name);

  await atMost(followLaunchLink(), PATIENCE);
  if (!member) {
    if (!isShown()) return;
    if (route.name === 'ResumeSignIn') NavigationRef.current?.reset(route.state);
    else replace('Login');
    // What follows the sign-in would have held it up.
    await wait(1000);
    prepareLaterCode();
    return;
  }

  identify(member);
  if (!isShown()) return refreshInBackground({ withHeartbeat: true });
  if (params.showEmailVerificationToast && !member.isVerified) start.remindToVerify();
  const waits = mustRebuild && !params.hasWaited;
  if (waits) await atMost(startHeartbeat({ forceStale: true }), CATALOG_PATIENCE);
  // The code of a link that came before the sign-in. Not every member gets the onboarding, which asks for one.
  const giftCode = params.giftCode ?? sanitizeGiftCode(deferredCode.get());
  if (!giftCode) await minimumTime;
  if (isShown()) {
    const target = targetInApp({ ...params, giftCode });
    NavigationRef.current?.reset({ routes: [{ name: 'App', params: target }] });
  }
  refreshInBackground({ withHeartbeat: !waits, hasWaited: params.hasWaited });
}

/** Whether the catalog was never loaded, or by an older version of the app. */
const isOutdated = ({ version, lastUpdatedAt }: CatalogCache) =>
  !version || lastUpdatedAt === 0 || isVersionNewer(device.version, version);

/** A gift code is redeemed on the gifting tab. */
const targetInApp = ({ giftCode, invalidGiftCode }: LoadingParams) =>
  giftCode
    ? {
        screen: 'Home',
        params: {
          screen: '_Tabs',
          params: { screen: 'Gifting', params: { giftCode, invalidGiftCode } },
        },
      }
    : undefined;

/** Opens what the link that started the app names. Some links name no screen. */
async function followLaunchLink() {
  const links = DEEP_LINKS_REF.current;
  const link = await links?.getInitialDeepLink();
  if (links && link) await links.handleDeepLink(link);
}

function identify(member: User) {
  try {
    recordAuthorization(member);
  } catch {
    // The outside services do without.
  }
}

type Background = { withHeartbeat: boolean; hasWaited?: boolean };

/** What the first screen can do without. */
async function refreshInBackground({ withHeartbeat, hasWaited }: Background) {
  await wait(1000);
  if (!store.getState().user.token) return;
  // The sign-in has asked for the restaurants, and they may still be on their way.
  if (withHeartbeat) startHeartbeat({ isTimed: hasWaited });
  reloadUser();
  prefetchHomeFeed();
  fetchAllCreditCards();
  updateRecommendations();
}
