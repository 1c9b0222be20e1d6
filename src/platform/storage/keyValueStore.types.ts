export type StoredValue = string | number | boolean;

/** A small, synchronous store. What is written is on the device when `set` returns. */
export type KeyValueStore = {
  set(key: string, value: StoredValue): void;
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
