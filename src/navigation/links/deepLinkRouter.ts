import { TrackingSession } from '@/core/api/TrackingSession';
import { wait } from '@/core/async';
import { NavigationRef } from '@/core/navigation';
import { isPressed } from '@/funds/runner/moneyLock';
import { deferredCode } from '@/gifting/deferredCode';
import { getAppUpdate } from '@/navigation/updatePrompt/useAppUpdate';
import { linking } from '@/platform/internet/linking';
import { telemetry } from '@/platform/services/telemetry';
import { areLinksHeld, markDeepLink } from '@/shell/deepLinks';
import { store } from '@/store/store';
import { Target } from '@/store/target';
import { isStarting, shownRoute } from './appRoutes';
import { getDeepPath, parseLoginHash } from './deepPath';
import { followEmailLink, isEmailLink } from './emailLink';
import type { LinkedApp } from './linkedApp';
import { followLink, giftCodeOf } from './linkRules';
import { inSession, isLostConnection } from './linkWaits';

let isLaunchLinkTaken = false;

/**
 * The link that opened the app, else one that has waited for an update. It is handed out once. Android
 * keeps a closed app in memory, and may open it by one link after the other.
 */
export async function getInitialDeepLink(): Promise<string | undefined> {
  try {
    const isFirst = !isLaunchLinkTaken;
    const launchLink = (await linking.initial()) ?? (isFirst ? await initialPushLink() : undefined);
    const { updateAvailable, getDeepLink, cacheDeepLink } = getAppUpdate();
    const link = launchLink ?? (isFirst && !updateAvailable ? getDeepLink() : undefined);
    isLaunchLinkTaken ||= link !== undefined;
    if (!link || !updateAvailable || !store.getState().user.email) return link;
    cacheDeepLink(link);
  } catch {
    // The app starts as it does without a link.
  }
  return undefined;
}

/** The app starts without the marketing service when that doesn't answer. */
const initialPushLink = () =>
  Promise.race([telemetry.marketing.initialPushLink(), wait(3000).then(() => undefined)]);

const received = new Set<string>();

/**
 * Follows a link that reaches the running app. One that leads nowhere is ignored, and so is a second
 * tap on one that is still being followed.
 */
export async function receiveLink(address: string, getApp: () => LinkedApp): Promise<void> {
  if (received.has(address)) return;
  received.add(address);
  const isSignedIn = store.getState().user.token !== undefined;
  try {
    // It would close the modals of a running payment, and the end of a start would undo it.
    while (getApp().isOpen('RedeemingModal') || areLinksHeld() || isPressed() || isStarting())
      await (isSignedIn ? inSession(wait(250)) : wait(250));
    getApp().showOverlay(true);
    await handleDeepLink(address, getApp());
  } catch {
    // The app stays where it is.
  } finally {
    received.delete(address);
  }
}

export async function handleDeepLink(
  address: string | undefined,
  app: LinkedApp,
  hideOverlayAtEnd = true,
): Promise<void> {
  // An offer's own link may name that very offer: there it is only shown.
  const followOfferLink = (own: string) => follow(own, app);
  try {
    if (address) await follow(address, { ...app, followOfferLink });
  } catch (failure) {
    if (isLostConnection(failure)) app.showError(failure);
    throw failure;
  } finally {
    if (hideOverlayAtEnd) app.showOverlay(false);
  }
}

async function follow(address: string, app: LinkedApp): Promise<void> {
  // The retired edition only says farewell.
  if (Target.current === 'tolvo') return;
  const link = { address, ...getDeepPath(address) };
  const { user } = store.getState();
  const login = user.email ? undefined : parseLoginHash(address);
  if (login) {
    const params = { screen: 'PhoneLogin', params: login };
    return NavigationRef.current?.reset({ routes: [{ name: 'Login', params }] });
  }

  markDeepLink();
  if (Object.keys(link.utm).length > 0) TrackingSession.start(link.utm);
  if (!user.email) {
    const giftCode = link.path.startsWith('/redeem') && giftCodeOf(link);
    if (giftCode) deferredCode.keep(giftCode);
    throw new Error('Cannot execute this deeplink for unauthenticated user');
  }
  if (['', '/'].includes(link.path) && shownRoute()) return;
  const { updateAvailable, cacheDeepLink } = getAppUpdate();
  if (updateAvailable) return cacheDeepLink(address);
  if (user.isVerified === false && isEmailLink(link)) return followEmailLink(link, app);
  await inSession(app.closeModals());
  await followLink(link, app);
}
