import { onTestFinished, vi } from 'vitest';
import { setClock } from '@/core/clock';
import { controlOf } from '../backend/controlClient';
import type { CitySize } from '../backend/data/city';
import { createBackend } from '../backend/server';

/** Where the app looks for the backend when it is told of no other. */
const ADDRESS = 'http://localhost:4000';

/** It has all the well-known restaurants, and its catalog loads in a fraction of the time. */
export const SMALL_CITY: CitySize = { locations: 80, brands: 40 };

/**
 * For a test in Node: a new backend that answers `fetch` without a port. Time passes only within
 * `finish` and `pass`, and takes none.
 */
export function backendInProcess(city?: CitySize) {
  const backend = createBackend(city);
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'],
  });
  setClock();
  vi.stubGlobal('fetch', async (address: string, options: RequestInit) => {
    const socket = { destroy: vi.fn() };
    const reply = await backend.request(address, options, { incoming: { socket } });
    if (socket.destroy.mock.calls.length > 0) throw new TypeError('The connection was lost');
    return reply;
  });
  onTestFinished(() => {
    vi.clearAllTimers();
    vi.useRealTimers();
    setClock();
  });
  return controlOf(ADDRESS);
}

/** An empty device storage, which stays when the app's modules are loaded anew. */
export function lastingStorage() {
  const texts = new Map<string, string>();
  /** While it is full it takes no more than it has. The app that uses it may have been killed. */
  const storage = { isFull: false, isFrozen: false };
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem(key: string, text: string) {
      if (storage.isFrozen) return;
      if (storage.isFull && text.length > (texts.get(key)?.length ?? 0)) throw new Error('Full');
      texts.set(key, text);
    },
    removeItem: (key: string) => storage.isFrozen || texts.delete(key),
    key: (index: number) => [...texts.keys()][index] ?? null,
    get length() {
      return texts.size;
    },
  });
  return storage;
}

const STEP = 250;

export async function pass(milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += STEP) {
    await new Promise(setImmediate);
    await vi.advanceTimersByTimeAsync(STEP);
  }
}

/** Lets time pass until the work has ended. */
export async function finish<Result>(work: Promise<Result>): Promise<Result> {
  let hasEnded = false;
  Promise.allSettled([work]).then(() => {
    hasEnded = true;
  });
  while (!hasEnded) await pass(STEP);
  return work;
}
