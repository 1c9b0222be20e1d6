import { createMMKV, type MMKV } from 'react-native-mmkv';
import { type DeviceStore, storeOpener } from './storeOpener';

export function openOnDevice(id?: string, encryptionKey?: string): DeviceStore {
  const store = createMMKV(id ? { id, encryptionKey } : undefined);
  return {
    write: (key, value) => withRoom(store, () => store.set(key, value)),
    remove: (key) =>
      withRoom(store, () => {
        if (!store.remove(key) && store.contains(key)) throw new Error(`${key} is still there`);
      }),
    getString: (key) => store.getString(key),
    getNumber: (key) => store.getNumber(key),
    getBoolean: (key) => store.getBoolean(key),
    getAllKeys: () => store.getAllKeys(),
    clearAll: () => store.clearAll(),
  };
}

export const openKeyValueStore = storeOpener(openOnDevice);

/**
 * A store's file grows with each change, a removal too. A full device refuses that, though there may be
 * room enough in the file once it is trimmed of what has been overwritten.
 */
function withRoom(store: MMKV, change: () => void) {
  try {
    change();
  } catch {
    store.trim();
    change();
  }
}
