/** The asynchronous store in which early versions of the app kept a signed-in member. */
export type LegacyStorage = {
  getItem(key: string): Promise<string | undefined>;
  getAllKeys(): Promise<readonly string[]>;
  clear(): Promise<void>;
  removeMany(keys: readonly string[]): Promise<void>;
};
