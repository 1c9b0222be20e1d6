// A process runs many test files, since starting one costs more than most files do. Each file still
// finds the app's modules, the timers and the globals as in a new process.
import { afterAll, vi } from 'vitest';

const real = { setTimeout, setInterval };
const started = new Set();
const noted = (start) =>
  Object.assign((...given) => {
    const timer = start(...given);
    started.add(timer);
    return timer;
  }, start);
globalThis.setTimeout = noted(real.setTimeout);
globalThis.setInterval = noted(real.setInterval);

afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // What the file has left running would go on in the next one.
  for (const timer of started) clearTimeout(timer);
  Object.assign(globalThis, real);
  vi.resetModules();
});
