import { observable } from '@/core/observable';

/** Lets one press at a time through, and none after a success. It never times out. */
export function moneyLock() {
  const state = observable<'free' | 'busy' | 'spent'>('free');
  return {
    state,
    /**
     * To be called in the press itself, around the wallet sheet and the request. The press gives its
     * success, or nothing when it stopped short. A press that is dropped gives nothing too.
     */
    async hold<Result>(press: () => Promise<Result | undefined>): Promise<Result | undefined> {
      if (state.get() !== 'free') return undefined;
      state.set('busy');
      let result: Result | undefined;
      try {
        result = await press();
        return result;
      } finally {
        state.set(result === undefined ? 'free' : 'spent');
      }
    },
  };
}
