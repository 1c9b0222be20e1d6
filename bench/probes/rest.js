// Runs in the page before the app does, and tells when the app has nothing more to do.
(() => {
  /** A timer that is due later belongs to a poll or a time limit, not to what has just happened. */
  const LONGEST_DELAY = 1000;
  /** What has moved for longer, with nothing else going on, moves without end. */
  const LONGEST_MOTION = 1000;
  /** So many looks in a row must find nothing, for what the browser does by itself in between. */
  const QUIET_LOOKS = 4;
  const { setTimeout: after, requestIdleCallback: whenIdle } = window;

  /** Gives the calls that are waiting: each with its delay, and the code that it will run. */
  function watchCalls(plan, cancel, repeats = false) {
    const waiting = new Map();
    const { [plan]: start, [cancel]: stop } = window;
    window[plan] = (run, delay, ...rest) => {
      const call = (...args) => {
        if (!repeats) waiting.delete(id);
        run(...args);
      };
      const id = start(call, delay, ...rest);
      waiting.set(id, { run, delay });
      return id;
    };
    window[cancel] = (id) => {
      waiting.delete(id);
      stop(id);
    };
    return waiting;
  }
  const timeouts = watchCalls('setTimeout', 'clearTimeout');
  const intervals = watchCalls('setInterval', 'clearInterval', true);
  const frames = watchCalls('requestAnimationFrame', 'cancelAnimationFrame');
  const idleTasks = watchCalls('requestIdleCallback', 'cancelIdleCallback');

  const underWay = new Set();
  function watchWork(owner, name, endOf = (promise) => promise) {
    const start = owner[name];
    owner[name] = function (...args) {
      const work = start.apply(this, args);
      const end = () => underWay.delete(work);
      underWay.add(work);
      endOf(work).then(end, end);
      return work;
    };
  }
  const eventOf = (target, names) =>
    new Promise((resolve) => {
      for (const name of names) target.addEventListener(name, resolve);
    });
  watchWork(window, 'fetch');
  watchWork(Response.prototype, 'text');
  watchWork(Response.prototype, 'json');
  watchWork(IDBDatabase.prototype, 'transaction', (work) => eventOf(work, ['complete', 'abort']));

  // React renders in slices, and asks for the next one with an empty message to itself.
  let slices = 0;
  const { postMessage } = MessagePort.prototype;
  MessagePort.prototype.postMessage = function (...args) {
    if (args[0] === null) slices += 1;
    postMessage.apply(this, args);
  };

  const dueSoon = () => [...timeouts.values()].filter(({ delay }) => !(delay > LONGEST_DELAY));
  const isWorking = () => underWay.size + idleTasks.size + dueSoon().length > 0;
  const hasEnd = ({ effect }) => Number.isFinite(effect.getComputedTiming().endTime);
  const isMoving = () =>
    frames.size > 0 ||
    document.getAnimations().some((one) => one.playState === 'running' && hasEnd(one));
  const pause = () =>
    new Promise((resolve) => after(() => whenIdle(resolve, { timeout: 100 }), 30));
  const describe = (calls) => calls.map(({ run, delay }) => `${delay} ms: ${run}`);

  /** Gives the timers that are set at the moment of rest. */
  window.comeToRest = async () => {
    let before = '';
    let lastWork = 0;
    for (let looks = 0, quiet = 0; quiet < QUIET_LOOKS; looks += 1) {
      if (looks > 2000)
        throw new Error(`No rest: ${underWay.size} requests, and ${describe(dueSoon())}`);
      await pause();
      const counts = JSON.stringify([slices, window.counts]);
      const isBusy = isWorking() || counts !== before;
      if (isBusy) lastWork = performance.now();
      const waitsForMotion = performance.now() - lastWork < LONGEST_MOTION && isMoving();
      quiet = isBusy || waitsForMotion ? 0 : quiet + 1;
      before = counts;
    }
    return describe([...timeouts.values(), ...intervals.values()]);
  };
})();
