import { MutationObserver, onlineManager, QueryClient } from '@tanstack/react-query';
import {
  persistQueryClientRestore,
  persistQueryClientSave,
} from '@tanstack/react-query-persist-client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { money } from './money';
import {
  getClientValueAfterHydration,
  onQueryClientHydrationSuccess,
  persistedQuery,
  persistOptions,
  queryClient,
} from './queryCache';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  queryClient.clear();
  onlineManager.setOnline(true);
  vi.useRealTimers();
});

async function save(client: QueryClient) {
  persistQueryClientSave({ queryClient: client, ...persistOptions });
  await vi.advanceTimersByTimeAsync(1000);
}

async function restart() {
  await save(queryClient);
  queryClient.clear();
  await persistQueryClientRestore({ queryClient, ...persistOptions });
}

const fetchInto = (
  client: QueryClient,
  key: string,
  persist: boolean | undefined,
  fetcher: () => unknown,
) =>
  client
    .fetchQuery({
      queryKey: [key],
      queryFn: async () => fetcher(),
      retry: false,
      meta: persist === undefined ? undefined : { persist },
    })
    .catch(() => {});

test('only marked queries that succeeded outlive a restart, money and dates as themselves', async () => {
  const before = new QueryClient();
  const due = { amount: money(12.5), on: new Date('2026-01-02T03:04:05Z') };
  await fetchInto(before, 'home', true, () => due);
  await fetchInto(before, 'failed', true, () => Promise.reject(new Error('no reply')));
  await fetchInto(before, 'unmarked', undefined, () => 1);
  await fetchInto(before, 'refused', false, () => 1);
  await save(before);

  const waiting = getClientValueAfterHydration<typeof due>(['home']);
  await persistQueryClientRestore({ queryClient, ...persistOptions });
  onQueryClientHydrationSuccess();
  const restored = await waiting;
  expect(restored?.amount.add(1).value).toBe(13.5);
  expect(restored?.on).toEqual(due.on);
  const keys = queryClient
    .getQueryCache()
    .getAll()
    .map(({ queryKey }) => queryKey[0]);
  expect(keys).toEqual(['home']);
});

test('a saved query that no screen reads is there at every later start', async () => {
  await queryClient.fetchQuery(persistedQuery('home', async () => 'feed'));
  for (const _ of ['fetched', 'restored']) {
    await vi.advanceTimersByTimeAsync(3_600_000);
    await restart();
    expect(queryClient.getQueryData(['home'])).toBe('feed');
  }
});

test('what was fetched while the clock was ahead is fetched anew', async () => {
  vi.setSystemTime('2031-01-01');
  await queryClient.fetchQuery(persistedQuery('home', async () => 'feed'));
  await save(queryClient);
  vi.setSystemTime('2030-01-01');
  await restart();
  const fresh = persistedQuery('home', async () => 'new feed');
  expect(queryClient.getQueryData(['home'])).toBe('feed');
  expect(await queryClient.fetchQuery(fresh)).toBe('new feed');
});

test('the last good data stays saved when a later fetch fails', async () => {
  await queryClient.fetchQuery(persistedQuery('home', async () => 'feed'));
  const failing = persistedQuery('home', () => Promise.reject(new Error('no reply')));
  await expect(queryClient.fetchQuery({ ...failing, staleTime: 0 })).rejects.toThrow();
  await restart();
  expect(queryClient.getQueryState(['home'])).toMatchObject({
    data: 'feed',
    status: 'success',
    error: null,
  });
});

test('a mutation made offline fails at once', async () => {
  onlineManager.setOnline(false);
  const claim = new MutationObserver(queryClient, {
    mutationFn: () => Promise.reject(new Error('no reply')),
  });
  claim.mutate().catch(() => {});
  await vi.advanceTimersByTimeAsync(0);
  expect(claim.getCurrentResult().status).toBe('error');
});

test('no mutation is saved, not even one that waits', async () => {
  onlineManager.setOnline(false);
  new MutationObserver(queryClient, { mutationFn: async () => {}, networkMode: 'online' }).mutate();
  await restart();
  expect(queryClient.getMutationCache().getAll()).toEqual([]);
});

test('equal money in a new answer is no news', () => {
  const first = queryClient.setQueryData(['bill'], { due: money(5), items: [{ id: 1 }] });
  const second = queryClient.setQueryData(['bill'], { due: money(5), items: [{ id: 1 }] });
  expect(second).toBe(first);
  expect(queryClient.setQueryData(['bill'], { due: money(6), items: [{ id: 1 }] })).not.toBe(first);
});
