import { openKeyValueStore } from './keyValueStore';
import type { LargeStore } from './largeStore.types';

// Phones keep the catalog beside the other slices.
const store = openKeyValueStore('redux:persist');

export const largeStore: LargeStore = {
  getItem: async (key) => store.getString(key),
  setItem: async (key, value) => store.set(key, value),
  removeItem: async (key) => store.delete(key),
  getAllKeys: async () => store.getAllKeys(),
};
