import { openKeyValueStore } from '@/platform/keyValueStore';
import { largeStore } from '@/platform/largeStore';

/** Holds every slice of the central store, each under a key of its own. */
export const reduxMMKV = openKeyValueStore('redux:persist');

// An earlier layout kept the catalog here.
reduxMMKV.delete('persist:reducer:brands');

export const CATALOG_KEY = 'persist:reducer:brandCache';

/** The work is done before the promise is returned, but for the catalog, which is too large for that. */
export const reduxStorage = {
  async setItem(key: string, value: string): Promise<boolean> {
    if (key === CATALOG_KEY) await largeStore.setItem(key, value);
    else reduxMMKV.set(key, value);
    return true;
  },
  getItem: async (key: string): Promise<string | undefined> =>
    key === CATALOG_KEY ? largeStore.getItem(key) : reduxMMKV.getString(key),
  async removeItem(key: string): Promise<void> {
    if (key === CATALOG_KEY) await largeStore.removeItem(key);
    else reduxMMKV.delete(key);
  },
};

/** Removes the whole-state entry of an older layout. */
export const resetState = () => reduxStorage.removeItem('persist:root');

/** Forgets every saved slice. What is in memory is saved again on its next change. */
export async function clearReduxStorage(): Promise<void> {
  reduxMMKV.clearAll();
  await reduxStorage.removeItem(CATALOG_KEY);
}
