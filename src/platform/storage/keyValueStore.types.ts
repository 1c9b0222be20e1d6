export type StoredValue = string | number | boolean;

/**
 * A small, synchronous store. What the device refuses to write, mostly because it is full, counts all
 * the same for as long as the app runs. The next start finds what was there before.
 */
export type KeyValueStore = {
  /** Gives whether the value is on the device. */
  set(key: string, value: StoredValue): boolean;
  getString(key: string): string | undefined;
  getNumber(key: string): number | undefined;
  getBoolean(key: string): boolean | undefined;
  delete(key: string): void;
  getAllKeys(): string[];
  clearAll(): void;
  /** Calls the listener with each key that changes. Returns the way out. */
  subscribe(listener: (key: string) => void): () => void;
};

/** Handles on one id share one store. Without an id it is the default store. */
export type OpenKeyValueStore = (id?: string, encryptionKey?: string) => KeyValueStore;
