// What a measure needs that runs the app's rules in plain Node.
import { existsSync, readFileSync } from 'node:fs';
import { buildV6Cache } from '@/domain/catalog/buildV6Cache';
import {
  selectAllBrands,
  selectAllGroups,
  selectAllLocations,
  selectLocationsSpatialIndex,
} from '@/domain/selectors';
import { selectOffers } from '@/domain/wallet/offerSelectors';
import { selectWalletGroups } from '@/domain/wallet/walletSelectors';
import { setCache } from '@/store/brandsSlice';
import { catalogSaved } from '@/store/persistence/savedCatalog';
import { persistor, store } from '@/store/store';
import { createBackend } from '../backend/server';
import type { Scale } from './measure';

const THREAD_TIMES = '/proc/thread-self/schedstat';
const hasThreadTimes = existsSync(THREAD_TIMES);

/** Of this thread where the system tells it, else with the garbage collector's own threads. */
function processorClock() {
  // Asking also brings the thread's own figure up to date.
  const { user, system } = process.cpuUsage();
  if (!hasThreadTimes) return (user + system) / 1e3;
  return Number.parseInt(readFileSync(THREAD_TIMES, 'utf8'), 10) / 1e6;
}

/** The milliseconds that the processor spends on some work. Waiting for a busy machine isn't in them. */
export async function processorTime(work: () => unknown): Promise<number> {
  const start = processorClock();
  await work();
  return processorClock() - start;
}

/** For how many milliseconds at most the work keeps everything else from running. */
export async function longestHold(work: () => unknown): Promise<number> {
  let longest = 0;
  let last = processorClock();
  const look = () => {
    const time = processorClock();
    longest = Math.max(longest, time - last);
    last = time;
  };
  const timer = setInterval(look, 1);
  await work();
  look();
  clearInterval(timer);
  return longest;
}

/** The catalog as the server sends it. */
export async function catalogText(size: Scale['size']): Promise<string> {
  const reply = await createBackend(size).request('/api/v6/app/locations?cc=US', {
    headers: { Authorization: 'Bearer token-ana' },
  });
  return reply.text();
}

/** Puts a catalog into the store, and waits until nothing more follows from that. */
export async function storeCatalog(size: Scale['size']) {
  const catalog = await buildV6Cache(JSON.parse(await catalogText(size)), []);
  await persistor.restored;
  store.dispatch(setCache(catalog));
  readAllSelectors();
  await catalogSaved();
  return catalog;
}

export const readAllSelectors = () =>
  [
    selectAllLocations,
    selectAllBrands,
    selectAllGroups,
    selectOffers,
    selectWalletGroups,
    selectLocationsSpatialIndex,
  ].map((select) => select(store.getState()));
