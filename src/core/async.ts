import { now } from './clock';

/**
 * Runs the first call of a burst and drops every other one until the wait is over. Nothing runs at
 * the end of the burst.
 */
export function debounce<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  wait = 300,
): (...args: Args) => void {
  let lastRun = 0;
  return (...args) => {
    const time = now();
    // A clock that was set back ends the wait.
    if (time >= lastRun && time - lastRun < wait) return;
    lastRun = time;
    action(...args);
  };
}

/**
 * Leaves a pause after each run, in milliseconds. A call that comes meanwhile runs when it is over: the
 * newest alone.
 */
export function spaced<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  pause: number,
): (...args: Args) => void {
  let isPausing = false;
  let waiting: Args | undefined;
  function run(...args: Args) {
    isPausing = true;
    waiting = undefined;
    setTimeout(() => {
      isPausing = false;
      if (waiting) run(...waiting);
    }, pause);
    action(...args);
  }
  return (...args) => {
    if (isPausing) waiting = args;
    else run(...args);
  };
}

/**
 * Drops a call while an earlier one still runs: it resolves with nothing. A run that outlasts the
 * limit, in milliseconds, no longer holds up the next one.
 */
export function oneAtATime<Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  limit: number,
): (...args: Args) => Promise<Result | undefined> {
  let running: symbol | undefined;
  return async (...args) => {
    if (running) return undefined;
    const run = Symbol();
    running = run;
    const release = () => {
      if (running === run) running = undefined;
    };
    const timer = setTimeout(release, limit);
    try {
      return await action(...args);
    } finally {
      clearTimeout(timer);
      release();
    }
  };
}

/**
 * For requests whose answers may overtake each other. The function that it gives is called when a
 * request starts; the result of that tells later whether this request is still the newest.
 */
export function newestGuard(): () => () => boolean {
  let newest = 0;
  return () => {
    newest += 1;
    const own = newest;
    return () => own === newest;
  };
}

/**
 * For what is read again and again, where answers may overtake each other: one is as old as its question.
 * `ask` is called when a request starts. The function that it gives tells, when the answer is there, whether
 * that may be stored, and counts it as stored. A request that fails holds up no other.
 */
export function answersInOrder() {
  let asked = 0;
  let stored = 0;
  return {
    ask() {
      asked += 1;
      const own = asked;
      return () => {
        if (own < stored) return false;
        stored = own;
        return true;
      };
    },
    /** The member has changed what is read: no answer to an earlier question knows of it. */
    outdate() {
      asked += 1;
      stored = asked;
    },
  };
}

/** Runs a task once the thread has time for it: after the touches and drawings under way. */
export function afterInteractions(task: () => void): void {
  if (typeof requestIdleCallback === 'function')
    requestIdleCallback(() => task(), { timeout: 500 });
  else setTimeout(task, 0);
}

/** So long a piece of work holds up no touch, in milliseconds. */
const PIECE = 10;

/** `list.map(make)` for long lists: the thread is given back every few milliseconds. */
export async function mapInPieces<Item, Result>(
  list: readonly Item[],
  make: (item: Item) => Result,
): Promise<Result[]> {
  const results: Result[] = [];
  let startedAt = performance.now();
  for (const item of list) {
    if (performance.now() - startedAt > PIECE) {
      await new Promise<void>(afterInteractions);
      startedAt = performance.now();
    }
    results.push(make(item));
  }
  return results;
}

export const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** Waits for the end of a step, whatever its outcome, but not for ever. */
export const atMost = <T>(step: Promise<T>, patience: number): Promise<T | undefined> =>
  Promise.race([step.catch(() => undefined), wait(patience).then(() => undefined)]);

/** The function that it gives starts each task once the one before has ended, in whatever way. */
export function inTurn() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const run = last.then(task);
    last = run.catch(() => {});
    return run;
  };
}
