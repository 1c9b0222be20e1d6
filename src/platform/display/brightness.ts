import type { Brightness } from './brightness.types';

const SYSTEM_LEVEL = 0.5;

let level = SYSTEM_LEVEL;

/** A browser can't dim its screen: this only keeps the level that a phone would have. */
export const brightness: Brightness = {
  get: async () => level,
  async set(next) {
    level = next;
  },
  async restore(formerLevel = SYSTEM_LEVEL) {
    level = formerLevel;
  },
};
