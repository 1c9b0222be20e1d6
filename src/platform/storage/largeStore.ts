import { handover } from '../framingPage';
import type { LargeStore } from './largeStore.types';

/** IndexedDB, since local storage holds only a few megabytes; a map where there is none. */
export const largeStore: LargeStore = typeof indexedDB === 'undefined' ? memory() : database();

function database(): LargeStore {
  if (handover.erase) indexedDB.deleteDatabase('large');
  const opened = new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('large', 1);
    request.onupgradeneeded = () => request.result.createObjectStore('texts');
    request.onsuccess = () => {
      // Else another tab that erases the phone would wait for this one for ever.
      request.result.onversionchange = () => request.result.close();
      resolve(request.result);
    };
    request.onerror = () => reject(request.error);
  });
  // Whoever uses the store hears of the failure.
  opened.catch(() => {});
  const run = async <T>(
    mode: IDBTransactionMode,
    act: (texts: IDBObjectStore) => IDBRequest<T>,
  ) => {
    const transaction = (await opened).transaction('texts', mode);
    return new Promise<T>((resolve, reject) => {
      const request = act(transaction.objectStore('texts'));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
    });
  };
  return {
    getItem: (key) => run<string | undefined>('readonly', (texts) => texts.get(key)),
    setItem: async (key, value) => void (await run('readwrite', (texts) => texts.put(value, key))),
    removeItem: (key) => run('readwrite', (texts) => texts.delete(key)),
    getAllKeys: async () => (await run('readonly', (texts) => texts.getAllKeys())).map(String),
  };
}

function memory(): LargeStore {
  const texts = new Map<string, string>();
  return {
    getItem: async (key) => texts.get(key),
    setItem: async (key, value) => void texts.set(key, value),
    removeItem: async (key) => void texts.delete(key),
    getAllKeys: async () => [...texts.keys()],
  };
}
