import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { openKeyValueStore } from '@/platform/storage/keyValueStore';
import type { KeyValueStore, StoredValue } from '@/platform/storage/keyValueStore.types';
import { device } from '@/platform/system/device';
import { now } from './clock';

/** State of the signed-in member and the running app. A sign-out empties it. */
export const defaultMMKVInstance = openKeyValueStore();

/** Marks that outlive a sign-out. */
export const permanentMMKVInstance = openKeyValueStore('permanent-cache-store');

/** Configuration overrides, and values kept with their time. */
export const encryptedMMKVInstance = openKeyValueStore('use-cache-store', device.storeKey);

export type CacheEntry<T = unknown> = { value: T; timestamp: number };

export function setCachedValue(key: string, value: unknown): void {
  try {
    const entry: CacheEntry = { value, timestamp: now() };
    encryptedMMKVInstance.set(key, JSON.stringify(entry));
  } catch {
    // The entry written before stays.
  }
}

/** A maximum age of 0 means no limit. */
export function getCachedValue<T>(key: string, maximumAge = 0): T | undefined {
  try {
    const entry: CacheEntry<T> = JSON.parse(encryptedMMKVInstance.getString(key) ?? '');
    const tooOld = maximumAge !== 0 && now() - entry.timestamp > maximumAge;
    return tooOld ? undefined : entry.value;
  } catch {
    return undefined;
  }
}

export const clearCache = (key: string) => encryptedMMKVInstance.delete(key);

/** Keeps a screen's value on the device: each value after the first drawing's is written. */
export function useCache<T>(key: string, value?: T) {
  const mounted = useRef(false);
  const subscribed = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new value is written.
  useEffect(() => {
    if (mounted.current && subscribed.current) setCachedValue(key, value);
    mounted.current = true;
  }, [value]);
  return {
    get: async (maximumAge?: number) => getCachedValue<T>(key, maximumAge),
    set: async (next: T) => setCachedValue(key, next),
    clear: async () => clearCache(key),
    unsubscribe: () => {
      subscribed.current = false;
    },
  };
}

/** What is read may be any value that stays the same while the stored one does. */
export function useStored<T>(store: KeyValueStore, key: string, read: () => T) {
  const subscribe = useCallback(
    (redraw: () => void) => store.subscribe((changed) => changed === key && redraw()),
    [store, key],
  );
  return useSyncExternalStore(subscribe, read);
}

/** A key's value and its setter. Setting nothing deletes the key. */
type StoredState<T> = [value: T | undefined, set: (value: T | undefined) => void];

function useStoredState<T extends StoredValue>(
  store: KeyValueStore,
  key: string,
  read: () => T | undefined,
): StoredState<T> {
  const set = useCallback(
    (value: T | undefined) => (value === undefined ? store.delete(key) : store.set(key, value)),
    [store, key],
  );
  return [useStored(store, key, read), set];
}

export const useStoredString = (store: KeyValueStore, key: string) =>
  useStoredState(store, key, () => store.getString(key));

export const useStoredNumber = (store: KeyValueStore, key: string) =>
  useStoredState(store, key, () => store.getNumber(key));

export const useStoredBoolean = (store: KeyValueStore, key: string) =>
  useStoredState(store, key, () => store.getBoolean(key));
