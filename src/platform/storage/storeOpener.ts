import { emitter } from '../emitter';
import type { KeyValueStore, OpenKeyValueStore, StoredValue } from './keyValueStore.types';

/** Where a device keeps the values of one store. */
export type DeviceStore = Omit<KeyValueStore, 'set' | 'delete' | 'subscribe'> & {
  /** Throws when the device takes no more. The value before stays. */
  write(key: string, value: StoredValue): void;
  /** Throws when the value is still there. */
  remove(key: string): void;
};

/** Every handle on one id gets the same store. */
export function storeOpener(
  openOnDevice: (id?: string, encryptionKey?: string) => DeviceStore,
): OpenKeyValueStore {
  const stores = new Map<string | undefined, KeyValueStore>();
  return (id, encryptionKey) => {
    const store = stores.get(id) ?? createStore(openOnDevice(id, encryptionKey));
    stores.set(id, store);
    return store;
  };
}

function createStore(device: DeviceStore): KeyValueStore {
  const changes = emitter<[key: string]>();
  /** What the device hasn't written, or hasn't removed. */
  const refused = new Map<string, StoredValue | undefined>();

  function change(key: string, value?: StoredValue): boolean {
    try {
      if (value === undefined) device.remove(key);
      else device.write(key, value);
      refused.delete(key);
    } catch {
      refused.set(key, value);
    }
    const isKept = !refused.has(key);
    changes.emit(key);
    return isKept;
  }

  const reader =
    <Value extends StoredValue>(type: string, read: (key: string) => Value | undefined) =>
    (key: string) => {
      if (!refused.has(key)) return read(key);
      const value = refused.get(key);
      return typeof value === type ? (value as Value) : undefined;
    };

  const getAllKeys = () =>
    [...new Set([...device.getAllKeys(), ...refused.keys()])].filter(
      (key) => !refused.has(key) || refused.get(key) !== undefined,
    );

  return {
    set: change,
    getString: reader('string', device.getString),
    getNumber: reader('number', device.getNumber),
    getBoolean: reader('boolean', device.getBoolean),
    delete: (key) => void change(key),
    getAllKeys,
    clearAll() {
      const keys = getAllKeys();
      refused.clear();
      device.clearAll();
      for (const key of keys) changes.emit(key);
    },
    subscribe: changes.subscribe,
  };
}
