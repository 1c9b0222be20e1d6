import { openKeyValueStore } from './keyValueStore';
import type { LargeStore } from './largeStore.types';

// Phones keep the catalog beside the other slices.
const store = openKeyValueStore('redux:persist');

export const largeStore: LargeStore = {
  getItem: async (key) => store.getString(key),
  async setItem(key, value) {
    if (store.set(key, value)) return;
    // Else it would stay in memory.
    store.delete(key);
    throw new Error(`The device has no room for ${key}`);
  },
  removeItem: async (key) => store.delete(key),
  getAllKeys: async () => store.getAllKeys(),
};
