/**
 * The asynchronous store in which early versions of the app kept a signed-in member. The library that
 * reads it isn't part of the build, so it looks empty.
 */
export const legacyStorage = {
  getItem: async (_key: string): Promise<string | undefined> => undefined,
  getAllKeys: async (): Promise<string[]> => [],
  clear: async (): Promise<void> => {},
  removeMany: async (_keys: string[]): Promise<void> => {},
};
