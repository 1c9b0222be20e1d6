import { createMMKV } from 'react-native-mmkv';
import type { OpenKeyValueStore } from './keyValueStore.types';

export const openKeyValueStore: OpenKeyValueStore = (id, encryptionKey) => {
  const store = createMMKV(id ? { id, encryptionKey } : undefined);
  return {
    set: (key, value) => store.set(key, value),
    getString: (key) => store.getString(key),
    getNumber: (key) => store.getNumber(key),
    getBoolean: (key) => store.getBoolean(key),
    delete: (key) => void store.remove(key),
    getAllKeys: () => store.getAllKeys(),
    clearAll: () => store.clearAll(),
    subscribe(listener) {
      const subscription = store.addOnValueChangedListener(listener);
      return () => subscription.remove();
    },
  };
};
