import { observable } from '@/core/observable';

const presses = new Set<Promise<unknown>>();

/** Resolves when the presses that are busy now have come to their ends, which the member is told. */
export const pressesToEnd = () => Promise.allSettled(presses);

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
      const running = press();
      presses.add(running);
      try {
        result = await running;
        return result;
      } finally {
        presses.delete(running);
        state.set(result === undefined ? 'free' : 'spent');
      }
    },
  };
}
