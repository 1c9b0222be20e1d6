import { clearCache, defaultMMKVInstance } from '@/core/keyValueStores';
import { setVPNDetectedFlag } from '@/core/regionBlocking';
import { memberWipe, startSession } from '@/core/session';
import { cookies } from '@/platform/storage/cookies';
import { legacyStorage } from '@/platform/storage/legacyStorage';
import { device } from '@/platform/system/device';
import { resetBrandCache } from '@/store/brandsSlice';
import { resetCashCache } from '@/store/cashSlice';
import { resetHistory } from '@/store/historySlice';
import { resetState } from '@/store/persistence/reduxStorage';
import { setRecommendedLocationIds } from '@/store/recommendationsSlice';
import { resetSettings } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { resetUser } from '@/store/userSlice';
import { resetVisits } from '@/store/visitsSlice';
import { resetWalletCache } from '@/store/walletSlice';

/** Where the sign-up keeps the names and the birthday. Its screen may never load in this run. */
export const REGISTER_FORM_KEY = 'RegisterForm';

/**
 * Removes what the device keeps about the member: the store and all that is in memory at once, the
 * key-value stores soon after.
 */
export async function clearUserData(): Promise<void> {
  startSession();
  cookies.clearAll().catch(() => {});
  store.dispatch(resetUser());
  store.dispatch(resetSettings());
  store.dispatch(resetBrandCache());
  store.dispatch(resetWalletCache());
  store.dispatch(resetHistory());
  store.dispatch(resetCashCache());
  store.dispatch(resetVisits());
  store.dispatch(setRecommendedLocationIds([]));
  clearCache(REGISTER_FORM_KEY);
  resetState();
  memberWipe.run();
  // A store of an early version must not keep the present one from being cleared.
  await clearLegacyStorage().catch(() => {});
  defaultMMKVInstance.clearAll();
  setVPNDetectedFlag(false);
}

async function clearLegacyStorage(): Promise<void> {
  const keys = await legacyStorage.getAllKeys();
  if (keys.length === 0) return;
  if (device.platformName === 'android') await legacyStorage.clear();
  else await legacyStorage.removeMany(keys);
}
