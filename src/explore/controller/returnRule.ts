import type { AppStatus } from '@/core/appState';

export type Situation = {
  status?: AppStatus;
  /** When the app's status last changed, and how long the one before had lasted. */
  timestamp: number;
  previousStateDuration: number;
  locationEnabled: boolean;
  positionUpdatedAt: number;
};

const LONG_ABSENCE = 300_000;

/** Tells when the map starts afresh: after a long absence, and when the location permission changes. */
export function createReturnRule() {
  let handledAt = 0;
  let knownPermission = false;
  let hasSeenPermission = false;
  let hasArrived = false;

  return {
    /** True once for each occasion, as soon as the member's position is newer than it. */
    isDue(situation: Situation): boolean {
      const { status, timestamp, locationEnabled } = situation;
      if (locationEnabled && !hasSeenPermission && hasArrived) knownPermission = true;
      const isBack =
        timestamp > handledAt &&
        status === 'active' &&
        situation.previousStateDuration > LONG_ABSENCE;
      const isFresh = situation.positionUpdatedAt >= timestamp;
      const isDue = isFresh && (isBack || locationEnabled !== knownPermission);
      if (isDue) {
        handledAt = timestamp;
        knownPermission = locationEnabled;
      }
      hasSeenPermission ||= knownPermission;
      return isDue;
    },

    /** A search that a route brings is newer than the last return, and than the first permission. */
    noteArrival(timestamp: number) {
      hasArrived = true;
      handledAt = timestamp;
    },
  };
}
