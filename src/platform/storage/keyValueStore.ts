import { handover } from '../framingPage';
import type { StoredValue } from './keyValueStore.types';
import { storeOpener } from './storeOpener';

type Texts = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>;

/**
 * Local storage in the browser, a plain map where there is none. A browser has no place for a
 * secret that its own scripts can't read, so an encryption key changes nothing here.
 */
export const openKeyValueStore = storeOpener((id = 'default') => {
  const texts = typeof localStorage === 'undefined' ? memory() : localStorage;
  const prefix = `${id}/`;
  // The first letter keeps the value's type: a number written is no text when read.
  const read = (key: string, type: 's' | 'n' | 'b') => {
    const text = texts.getItem(prefix + key);
    return text?.[0] === type ? text.slice(1) : undefined;
  };
  const remove = (key: string) => texts.removeItem(prefix + key);
  const getAllKeys = () =>
    Array.from({ length: texts.length }, (_, index) => texts.key(index) ?? '')
      .filter((key) => key.startsWith(prefix))
      .map((key) => key.slice(prefix.length));
  return {
    write: (key, value) => texts.setItem(prefix + key, `${typeLetter(value)}${value}`),
    remove,
    getString: (key) => read(key, 's'),
    getNumber(key) {
      const text = read(key, 'n');
      return text === undefined ? undefined : Number(text);
    },
    getBoolean(key) {
      const text = read(key, 'b');
      return text === undefined ? undefined : text === 'true';
    },
    getAllKeys,
    clearAll: () => getAllKeys().forEach(remove),
  };
});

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
