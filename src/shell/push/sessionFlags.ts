import { observable, useObserved } from '@/core/observable';
import { memberWipe } from '@/core/session';

/** A value in memory that lasts until the sign-out. */
export type SessionFlag = ReturnType<typeof createFlag>;

export function createFlag(initial = false) {
  const flag = observable(initial);
  return { ...flag, reset: () => flag.set(initial) };
}

export const useSessionFlag = (flag: SessionFlag) => [useObserved(flag), flag.set] as const;

/** Whether the member has looked at the rewards, so that their tab needs no badge. */
export const rewardsBadgeSeenFlag = createFlag();

/** Where the member decided to allow notifications. */
type PushOptInSource = 'push_opt_in_modal' | 'deeplink' | 'settings';

let optInSource: PushOptInSource | undefined;

export const setPushOptInSource = (source: PushOptInSource) => {
  optInSource = source;
};

/** Each opt-in has one source: it is told once. */
export function consumePushOptInSource(): PushOptInSource | undefined {
  const source = optInSource;
  optInSource = undefined;
  return source;
}

export function resetSessionFlags() {
  rewardsBadgeSeenFlag.reset();
  optInSource = undefined;
}
memberWipe.on(resetSessionFlags);
