import type { HapticKind, Haptics } from './haptics.types';

/** What a phone would have played, oldest first. */
export const playedHaptics: HapticKind[] = [];

export const haptics: Haptics = {
  trigger: (kind) => {
    playedHaptics.push(kind);
  },
};
