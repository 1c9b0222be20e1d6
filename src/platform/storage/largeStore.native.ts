import { openOnDevice } from './keyValueStore';
import type { LargeStore } from './largeStore.types';

// Phones keep the catalog beside the other slices. What a full one refuses would fill the memory too.
const store = openOnDevice('redux:persist');

export const largeStore: LargeStore = {
  getItem: async (key) => store.getString(key),
  setItem: async (key, value) => store.write(key, value),
  removeItem: async (key) => store.remove(key),
  getAllKeys: async () => store.getAllKeys(),
};
