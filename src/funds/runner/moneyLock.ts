import { observable } from '@/core/observable';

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
      let result: Result | undefined;
      try {
        result = await press(page.signal);
        return result;
      } finally {
        state.set(result === undefined ? 'free' : 'spent');
      }
    },
  };
}
