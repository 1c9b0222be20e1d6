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
const memberMMKV = openKeyValueStore('redux:member', device.storeKey);

const readable = reduxMMKV.getString(MEMBER_KEY);
if (readable !== undefined && memberMMKV.set(MEMBER_KEY, readable)) reduxMMKV.delete(MEMBER_KEY);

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

/** Removes the whole-state entry of an older layout. */
export const resetState = () => reduxStorage.removeItem('persist:root');

/** Forgets every saved slice. What is in memory is saved again on its next change. */
export async function clearReduxStorage(): Promise<void> {
  reduxMMKV.clearAll();
  memberMMKV.clearAll();
  await Promise.all([removeCatalog(), removeOlderHistory()]);
}
