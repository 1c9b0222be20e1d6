import { emitter } from '../emitter';
import { handover } from '../framingPage';
import type { KeyValueStore, OpenKeyValueStore, StoredValue } from './keyValueStore.types';

const stores = new Map<string, KeyValueStore>();

/**
 * Local storage in the browser, a plain map where there is none. A browser has no place for a
 * secret that its own scripts can't read, so an encryption key changes nothing here.
 */
export const openKeyValueStore: OpenKeyValueStore = (id = 'default') => {
  let store = stores.get(id);
  if (!store) {
    store = createStore(typeof localStorage === 'undefined' ? memory() : localStorage, `${id}/`);
    stores.set(id, store);
  }
  return store;
};

type Texts = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>;

function createStore(texts: Texts, prefix: string): KeyValueStore {
  const changes = emitter<[key: string]>();
  // The first letter keeps the value's type: a number written is no text when read.
  const read = (key: string, type: 's' | 'n' | 'b') => {
    const text = texts.getItem(prefix + key);
    return text?.[0] === type ? text.slice(1) : undefined;
  };
  const store: KeyValueStore = {
    set(key, value) {
      try {
        texts.setItem(prefix + key, `${typeLetter(value)}${value}`);
      } catch {
        // It is full. Better nothing than an older value: it may be another member's.
        texts.removeItem(prefix + key);
      }
      changes.emit(key);
    },
    getString: (key) => read(key, 's'),
    getNumber(key) {
      const text = read(key, 'n');
      return text === undefined ? undefined : Number(text);
    },
    getBoolean(key) {
      const text = read(key, 'b');
      return text === undefined ? undefined : text === 'true';
    },
    delete(key) {
      texts.removeItem(prefix + key);
      changes.emit(key);
    },
    getAllKeys: () =>
      Array.from({ length: texts.length }, (_, index) => texts.key(index) ?? '')
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
    clearAll() {
      for (const key of store.getAllKeys()) store.delete(key);
    },
    subscribe: changes.subscribe,
  };
  return store;
}

const typeLetter = (value: StoredValue) =>
  typeof value === 'string' ? 's' : typeof value === 'number' ? 'n' : 'b';

function memory(): Texts {
  const values = new Map<string, string>();
  return {
    getItem: (key) => values.get(key) ?? null,
    setItem: (key, value) => void values.set(key, value),
    removeItem: (key) => void values.delete(key),
    key: (index) => [...values.keys()][index] ?? null,
    get length() {
      return values.size;
    },
  };
}

if (handover.erase) localStorage.clear();
for (const { store, key, text } of handover.saved ?? []) openKeyValueStore(store).set(key, text);
