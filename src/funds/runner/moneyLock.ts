import { observable } from '@/core/observable';

/** The pages of the presses that hold a lock. */
const pressed = new Set<AbortSignal>();

/**
 * Whether a press is on its way, perhaps not yet at the runner: it may be waiting for the wallet's sheet. Links
 * and the news of other payments wait for it.
 */
export const isPressed = () => [...pressed].some(({ aborted }) => !aborted);

/** The member has read that the end isn't known yet, and may go anywhere. */
export const waitNoLonger = () => pressed.clear();

export type MoneyLock = ReturnType<typeof moneyLock>;

/** Lets one press at a time through, and none after a success. It never times out. */
export function moneyLock() {
  const state = observable<'free' | 'busy' | 'spent'>('free');
  let page = new AbortController();
  return {
    state,
    /** To be called when the page shows. What it gives is to be called when the page goes. */
    open() {
      if (page.signal.aborted) page = new AbortController();
      return () => page.abort();
    },
    /**
     * To be called in the press itself, around the wallet sheet and the request. The press is handed a
     * signal, for the runner: a page that has gone sends nothing more. It gives its success, or nothing
     * when it stopped short. A press that is dropped gives nothing too.
     */
    async hold<Result>(
      press: (page: AbortSignal) => Promise<Result | undefined>,
    ): Promise<Result | undefined> {
      if (state.get() !== 'free') return undefined;
      state.set('busy');
      const { signal } = page;
      pressed.add(signal);
      let result: Result | undefined;
      try {
        result = await press(signal);
        return result;
      } finally {
        pressed.delete(signal);
        state.set(result === undefined ? 'free' : 'spent');
      }
    },
  };
}
