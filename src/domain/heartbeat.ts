import { failureStatus } from '@/core/api/errors';
import { readTwice } from '@/core/api/readTwice';
import { afterInteractions } from '@/core/async';
import { now } from '@/core/clock';
import { deepEqual } from '@/core/equality';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { NavigationRef } from '@/core/navigation';
import { clearClientCache } from '@/core/queryCache';
import { setVPNDetectedFlag } from '@/core/regionBlocking';
import { appReset, sessionGuard } from '@/core/session';
import { setCashBalance } from '@/store/cashSlice';
import { setFeaturesCache } from '@/store/featuresSlice';
import { clearReduxStorage } from '@/store/persistence/reduxStorage';
import type { WalletCache } from '@/store/records/wallet';
import { setCountry } from '@/store/settingsSlice';
import { type AppThunk, type RootState, store } from '@/store/store';
import { setWalletCache } from '@/store/walletSlice';
import { catalogFreshness } from './catalog/catalogFreshness';
import { refreshCatalog, runningDownload } from './catalog/refreshCatalog';
import { clearUserData } from './member/clearUserData';
import { updateGeoLocation } from './position/devicePosition';
import { refreshCash } from './wallet/cashCache';
import { getWalletCache, OVERTAKEN } from './wallet/getWalletCache';

export const INTERVAL = 30_000;

/** The next pass, while one is planned. */
export let HEARTBEAT_TIMER: ReturnType<typeof setTimeout> | undefined;
/** When the last pass ended. */
export let LAST_HEARTBEAT = 0;
/** Whether the server took the member's token the last time. */
export let USER_IS_AUTHENTICATED = false;

type PassOptions = {
  /** Refresh the catalog whatever its age, and wait for it. */
  forceStale?: boolean;
  /** Nobody asked for this pass: the time for it had come. */
  isTimed?: boolean;
};

/** Runs a pass and waits for its end. The wallet is in the store then, if it could be had. */
export const startHeartbeat = (options?: PassOptions): Promise<void> =>
  new Promise((resolve) => {
    setTimeout(() => store.dispatch(heartbeat(resolve, undefined, options)), 0);
  });

/** A pass that runs already goes on. */
export function stopHeartbeat(): void {
  clearTimeout(HEARTBEAT_TIMER);
  HEARTBEAT_TIMER = undefined;
}

/** One pass of the loop that keeps the member's data fresh. It starts the countdown to the next one. */
export const heartbeat =
  (
    onComplete?: () => void,
    _onFailure?: () => void,
    options: PassOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await new Promise<void>(afterInteractions);
    stopHeartbeat();
    HEARTBEAT_TIMER = setTimeout(
      () => dispatch(heartbeat(undefined, undefined, { isTimed: true })),
      INTERVAL,
    );
    try {
      await dispatch(refresh(options));
    } catch {
      // The next pass tries again.
    } finally {
      LAST_HEARTBEAT = now();
      defaultMMKVInstance.set('LAST_HEARTBEAT', LAST_HEARTBEAT);
      onComplete?.();
    }
  };

const refresh =
  ({ forceStale, isTimed }: PassOptions): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    dispatch(updateGeoLocation()).catch(() => {});
    const state = getState();
    const { token, country } = state.user;
    const catalog = catalogFreshness(state, now(), forceStale);
    const awaited: Promise<void>[] = [];
    if (token) {
      awaited.push(refreshWallet(isTimed));
      if (catalog.isForced || catalog.isOld) refreshCash();
      if (catalog.isStale) {
        // Beside the first, a second download would only slow both down.
        const running = isTimed || forceStale ? runningDownload(country) : undefined;
        const download = running ?? dispatch(refreshCatalog(country));
        if (catalog.isForced) awaited.push(download);
      }
    }
    if (catalog.hasMoved) dispatch(setCountry(country));
    return Promise.all(awaited);
  };

/** Puts the member's wallet into the store as the server knows it now. Fails without an answer of use. */
export async function readWallet(): Promise<void> {
  const wallet = await getWalletCache();
  const state = store.getState();
  if (state.wallet.lastUpdatedAt === 0 || hasWalletUpdated(state, wallet)) {
    store.dispatch(setWalletCache(wallet));
    if (wallet.cashBalance !== undefined) store.dispatch(setCashBalance(wallet.cashBalance));
  }
  if (!deepEqual(state.features.flags, wallet.features))
    store.dispatch(setFeaturesCache(wallet.features));
}

async function refreshWallet(isTimed?: boolean): Promise<void> {
  const isCurrent = sessionGuard();
  const isPastSignIn = !showsOnlySignIn();
  try {
    // Who asks for a pass has mostly just paid: the old balance would stand for another half minute.
    await (isTimed ? readWallet() : readTwice(readWallet));
    USER_IS_AUTHENTICATED = true;
    setVPNDetectedFlag(false);
  } catch (failure) {
    if (!isCurrent() || failure === OVERTAKEN) return;
    USER_IS_AUTHENTICATED = false;
    if (isPastSignIn && failureStatus(failure) === 401) resetAppState();
  }
}

function showsOnlySignIn(): boolean {
  const routes = NavigationRef.current?.getRootState()?.routes ?? [];
  return routes.length === 1 && routes[0]?.name === 'Login';
}

type WalletParts = Pick<WalletCache, 'cacheInvalidateAt' | 'accounts' | 'offers'>;

/** Compared as text: a date that has been saved and restored is a text already. */
export function hasWalletUpdated({ cash, wallet }: RootState, reply: WalletCache): boolean {
  const toText = (balance: number, { cacheInvalidateAt, accounts, offers }: WalletParts) =>
    JSON.stringify([balance, cacheInvalidateAt, accounts, offers]);
  return toText(cash.balance, wallet) !== toText(reply.cashBalance ?? cash.balance, reply);
}

let resetTimer: ReturnType<typeof setTimeout> | undefined;
let reset: Promise<void> = Promise.resolve();

/** Ends a session that the server no longer takes: sign-in first, then the member's data goes. */
export function resetAppState(): Error {
  appReset.run();
  NavigationRef.current?.reset({ routes: [{ name: 'Login' }] });
  resetTimer ??= setTimeout(finishPendingReset, 1000);
  return new Error('Resetting app state');
}

/**
 * To be awaited before a new member is stored: else the wipe that is still to come for the former one
 * would take the new one's data.
 */
export function finishPendingReset(): Promise<void> {
  if (resetTimer !== undefined) {
    clearTimeout(resetTimer);
    resetTimer = undefined;
    reset = resetStorage();
  }
  return reset;
}

/** Forgets the member and all saved state. Whoever restarts the app waits for the end of it. */
export async function resetStorage(): Promise<void> {
  const wiped = clearUserData();
  const cleared = clearReduxStorage();
  clearClientCache();
  stopHeartbeat();
  await Promise.allSettled([wiped, cleared]);
}
