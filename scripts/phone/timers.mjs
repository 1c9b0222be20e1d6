/** In milliseconds. */
export const FRAME = 16;

/** What waits so long is a limit, mostly for a reply. A busy computer may need longer than any phone. */
const LIMIT_FROM = 10_000;
const ALLOWANCE = 300_000;

/** A phone's timers. Once it is switched off none of them fires any more. */
export function createTimers(fail) {
  const running = new Map();
  let lastId = 0;
  let isOff = false;

  function start(task, delay, { repeats = false } = {}) {
    if (isOff) return 0;
    const id = ++lastId;
    const fire = () => {
      if (!repeats) running.delete(id);
      try {
        task();
      } catch (error) {
        fail(error);
      }
    };
    const isLimit = !repeats && delay >= LIMIT_FROM;
    running.set(
      id,
      (repeats ? setInterval : setTimeout)(fire, isLimit ? delay + ALLOWANCE : delay),
    );
    return id;
  }

  function clear(id) {
    clearTimeout(running.get(id));
    running.delete(id);
  }

  return {
    globals: {
      setTimeout: (task, delay, ...given) => start(() => task(...given), delay),
      setInterval: (task, delay, ...given) => start(() => task(...given), delay, { repeats: true }),
      requestAnimationFrame: (task) => start(() => task(performance.now()), FRAME),
      clearTimeout: clear,
      clearInterval: clear,
      cancelAnimationFrame: clear,
    },
    stop() {
      isOff = true;
      for (const id of running.keys()) clear(id);
    },
  };
}
