/**
 * The asynchronous store in which early versions of the app kept a signed-in member. No device that
 * this app is installed on for the first time has one.
 */
export const legacyStorage = {
  getItem: async (_key: string): Promise<string | undefined> => undefined,
  getAllKeys: async (): Promise<string[]> => [],
  clear: async (): Promise<void> => {},
  removeMany: async (_keys: string[]): Promise<void> => {},
};
