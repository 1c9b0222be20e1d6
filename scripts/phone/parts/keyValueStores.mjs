import { partly } from '../anything.mjs';
import { versionOf } from '../versions.mjs';

const LONGEST_KEY = 16;

export function modules({ global, storage }) {
  function createMMKV({ id, encryptionKey = '' }) {
    if (!id) throw new Error('Failed to create MMKV instance! `id` cannot be empty!');
    if (encryptionKey.length > LONGEST_KEY)
      throw new Error('Failed to create MMKV instance! `encryptionKey` is too long!');
    const { stores, storeKeys } = storage;
    // With another key it can't read what it holds, and passes for empty.
    if (!stores[id] || (storeKeys[id] ?? encryptionKey) !== encryptionKey) stores[id] = {};
    storeKeys[id] = encryptionKey;
    return openStore(stores[id], storage);
  }
  const factory = partly({ createMMKV, defaultMMKVInstanceId: 'mmkv.default' });
  return {
    NitroModules: {
      install() {
        global.NitroModulesProxy = partly({
          version: versionOf('react-native-nitro-modules'),
          createHybridObject: () => factory,
          isHybridObject: () => false,
        });
      },
    },
    PlatformLocalStorage: {
      multiGet: (_keys, done) => done(null, []),
      multiRemove: (_keys, done) => done(null),
      getAllKeys: (done) => done(null, []),
      clear: (done) => done(null),
    },
  };
}

function openStore(values, storage) {
  const read = (type) => (key) => (typeof values[key] === type ? values[key] : undefined);
  // A removal is written too. Only a whole store can always be cleared.
  const remove = (key) => {
    if (storage.isFull || !(key in values)) return false;
    delete values[key];
    return true;
  };
  return {
    getString: read('string'),
    getNumber: read('number'),
    getBoolean: read('boolean'),
    getAllKeys: () => Object.keys(values),
    remove,
    contains: (key) => key in values,
    trim() {},
    checkContentChanged() {},
    clearAll() {
      for (const key of Object.keys(values)) delete values[key];
    },
    set(key, value) {
      if (!key) throw new Error('Cannot set a value for an empty key!');
      if (!['string', 'number', 'boolean'].includes(typeof value))
        throw new Error(`Cannot convert the value of "${key}" to any type that MMKV keeps!`);
      if (storage.isFull) throw new Error(`Failed to set value for key "${key}"!`);
      values[key] = value;
    },
  };
}
