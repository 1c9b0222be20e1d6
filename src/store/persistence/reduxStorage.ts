import { defaultMMKVInstance } from '@/core/keyValueStores';
import { anything, index, readSaved } from '@/core/shapes';
import { openKeyValueStore } from '@/platform/storage/keyValueStore';
import { device } from '@/platform/system/device';
import { removeCatalog } from './savedCatalog';
import { removeOlderHistory } from './savedHistory';

/** Holds the slices of the central store, each under a key of its own. */
export const reduxMMKV = openKeyValueStore('redux:persist');

// An earlier layout kept the catalog here.
reduxMMKV.delete('persist:reducer:brands');

/** The member's record has their token in it, so it lies in an encrypted store of its own. */
const MEMBER_KEY = 'persist:reducer:user';
/** The whole state of an older layout, the member included. */
const ROOT_KEY = 'persist:root';
const memberMMKV = openKeyValueStore('redux:member', device.storeKey);

const readable = reduxMMKV.getString(MEMBER_KEY);
if (readable !== undefined) {
  if (memberMMKV.set(MEMBER_KEY, readable)) reduxMMKV.delete(MEMBER_KEY);
} else if (device.hasNewStoreKey && !reduxMMKV.getString(ROOT_KEY)) {
  // A phone that has lost the former key has lost the member. Whoever signs in next may be another.
  reduxMMKV.clearAll();
  defaultMMKVInstance.clearAll();
}

/** Known at once, while the slices are still being restored. */
export const hasSavedMember = () =>
  Boolean(readSaved(memberMMKV.getString(MEMBER_KEY), index(anything))?.token);

/** The store that holds a slice's key. */
export const storeOf = (key: string) => (key === MEMBER_KEY ? memberMMKV : reduxMMKV);

/** The work is done before the promise is returned. */
export const reduxStorage = {
  /** Tells whether the device has taken it. */
  setItem: async (key: string, value: string): Promise<boolean> => storeOf(key).set(key, value),
  getItem: async (key: string): Promise<string | undefined> => storeOf(key).getString(key),
  async removeItem(key: string): Promise<void> {
    storeOf(key).delete(key);
  },
};

export const resetState = () => reduxStorage.removeItem(ROOT_KEY);

/** Forgets every saved slice. What is in memory is saved again on its next change. */
export async function clearReduxStorage(): Promise<void> {
  reduxMMKV.clearAll();
  memberMMKV.clearAll();
  await Promise.all([removeCatalog(), removeOlderHistory()]);
}
