import { QueryClient } from '@tanstack/react-query';
import {
  persistQueryClientRestore,
  persistQueryClientSave,
} from '@tanstack/react-query-persist-client';
import { expect, test } from 'vitest';
import { money } from './money';
import {
  getClientValueAfterHydration,
  onQueryClientHydrationSuccess,
  persistOptions,
  queryClient,
} from './queryCache';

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
  persistQueryClientSave({ queryClient: before, ...persistOptions });
  await new Promise((resolve) => setTimeout(resolve, 1100));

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

test('equal money in a new answer is no news', () => {
  const first = queryClient.setQueryData(['bill'], { due: money(5), items: [{ id: 1 }] });
  const second = queryClient.setQueryData(['bill'], { due: money(5), items: [{ id: 1 }] });
  expect(second).toBe(first);
  expect(queryClient.setQueryData(['bill'], { due: money(6), items: [{ id: 1 }] })).not.toBe(first);
});
