import { afterEach, expect, test, vi } from 'vitest';
import { getLightweightCache } from './getLightweightCache';

afterEach(() => vi.unstubAllGlobals());

test('the US and the given country, without the help that failed', async () => {
  const queries: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname, search } = new URL(address);
    if (pathname !== '/api/v6/app/locations') return new Response('{}', { status: 500 });
    queries.push(search);
    return new Response(JSON.stringify({ tags: [], groups: [], brands: [], locations: [] }));
  });
  await getLightweightCache();
  const catalog = await getLightweightCache('NZL', [1, 2, 3]);
  expect(queries).toEqual(['?cc=US&cc=US', '?cc=US&cc=NZL&ids=1%2C2%2C3']);
  expect(catalog.posHelps).toEqual({});
});
