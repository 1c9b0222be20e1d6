import { afterEach, expect, test, vi } from 'vitest';
import { wait } from '@/core/async';
import { setCache } from '@/store/brandsSlice';
import { store } from '@/store/store';
import { getLightweightCache } from './getLightweightCache';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const empty = { tags: [], groups: [], brands: [], locations: [] };

test('the US and the given country, without the help that failed', async () => {
  const queries: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname, search } = new URL(address);
    if (pathname !== '/api/v6/app/locations') return new Response('{}', { status: 500 });
    queries.push(search);
    return Response.json(empty);
  });
  await getLightweightCache();
  const catalog = await getLightweightCache('NZL', [1, 2, 3]);
  expect(queries).toEqual(['?cc=US&cc=US', '?cc=US&cc=NZL&ids=1%2C2%2C3']);
  expect(catalog.posHelps).toEqual({});
});

/** After how long a request is answered. Below zero it breaks off. */
test.each([
  ['a request that got lost is sent again', [1_000_000, 5000], 51_000, [true, false]],
  ['a slow line brings what was asked for first', [100_000, 1_000_000], 100_000, [false, true]],
  ['a second request outlives the first', [-60_000, 50_000], 95_000, [true, false]],
])('%s', async (_, answers, time, aborted) => {
  vi.useFakeTimers();
  const signals: AbortSignal[] = [];
  vi.stubGlobal('fetch', async (address: string, { signal }: { signal: AbortSignal }) => {
    if (!address.includes('locations')) return Response.json({});
    signals.push(signal);
    const delay = answers.shift() ?? 0;
    const givenUp = new Promise((_, reject) => signal.addEventListener('abort', reject));
    await Promise.race([wait(Math.abs(delay)), givenUp]);
    return delay < 0 ? Response.error() : Response.json(empty);
  });
  const catalog = getLightweightCache();
  await vi.advanceTimersByTimeAsync(time);
  expect(await catalog).toMatchObject({ locations: {} });
  expect(signals.map((signal) => signal.aborted)).toEqual(aborted);
});

test('whoever has restaurants keeps their connections for a payment', async () => {
  vi.stubGlobal('fetch', async () => Response.json(empty));
  store.dispatch(setCache(await getLightweightCache()));
  vi.useFakeTimers();
  const fetch = vi.fn(() => new Promise(() => {}));
  vi.stubGlobal('fetch', fetch);
  getLightweightCache().catch(() => {});
  await vi.advanceTimersByTimeAsync(60_000);
  expect(fetch).toHaveBeenCalledOnce();
});
