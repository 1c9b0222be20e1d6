import type { LegacyStorage } from './legacyStorage.types';

/** No early version ever ran in a browser. */
export const legacyStorage: LegacyStorage = {
  getItem: async () => undefined,
  getAllKeys: async () => [],
  async clear() {},
  async removeMany() {},
};
