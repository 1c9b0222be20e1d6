import type { Haptics } from './haptics.types';

/** A browser plays nothing. */
export const haptics: Haptics = { trigger: () => {} };
