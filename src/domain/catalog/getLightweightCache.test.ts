import { afterEach, expect, test, vi } from 'vitest';
import { wait } from '@/core/async';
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

test.each([
  ['a request that got lost is sent again', [1_000_000, 5000], 50_000],
  ['a slow line brings what was asked for first', [100_000, 1_000_000], 100_000],
])('%s', async (_, answers, time) => {
  vi.useFakeTimers();
  const signals: RequestInit['signal'][] = [];
  vi.stubGlobal('fetch', async (address: string, { signal }: RequestInit) => {
    if (!address.includes('locations')) return Response.json({});
    signals.push(signal);
    await wait(answers.shift() ?? 0);
    return Response.json(empty);
  });
  const catalog = getLightweightCache();
  await vi.advanceTimersByTimeAsync(time);
  expect(await catalog).toMatchObject({ locations: {} });
  expect(signals.map((signal) => signal?.aborted)).toEqual([undefined, time === 100_000]);
});
