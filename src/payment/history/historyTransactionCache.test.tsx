import { onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { wait } from '@/core/async';
import { renderHook } from '@/core/hooks/renderHook';
import { queryClient } from '@/core/queryCache';
import { transformTransaction } from './historyRecords';
import {
  prefetchHistoryTransaction,
  setManuallyHistoryTransaction,
  useHistoryTransaction,
} from './historyTransactionCache';

afterEach(() => {
  queryClient.clear();
  onlineManager.setOnline(true);
});

const held = (record_type: string) => transformTransaction({ id: 42, title: 'Held', record_type });

/** The server's copy bears the record type that was asked for as its title. */
function serve() {
  const fetch = vi.fn(async (address: string) => {
    const title = new URL(address).searchParams.get('record_type');
    return Response.json({ transaction: { id: 42, title } });
  });
  vi.stubGlobal('fetch', fetch);
  return fetch;
}

/** What a receipt shows first, and once it has stopped loading. */
async function shown(recordType: string) {
  const { latest } = renderHook(
    (placeholder) => useHistoryTransaction(42, placeholder),
    held(recordType),
    (probe) => <QueryClientProvider client={queryClient}>{probe}</QueryClientProvider>,
  );
  const first = latest().data.title;
  while (latest().isLoading) await act(() => wait(0));
  return [first, latest().data.title];
}

test('a record that was fetched ahead serves only its own record type', async () => {
  const fetch = serve();
  await prefetchHistoryTransaction(42);
  expect(await shown('credit')).toEqual(['credit', 'credit']);
  expect(await shown('inbound_payment')).toEqual(['Held', 'inbound_payment']);
  expect(fetch).toHaveBeenCalledTimes(2);
});

test('a record that was put in shows without a request', async () => {
  const fetch = serve();
  setManuallyHistoryTransaction({ ...held('credit'), title: 'Put in' });
  expect(await shown('credit')).toEqual(['Put in', 'Put in']);
  expect(fetch).not.toHaveBeenCalled();
});

test('offline, the receipt stops loading and shows what is held', async () => {
  const fetch = serve().mockRejectedValue(new TypeError('No network'));
  onlineManager.setOnline(false);
  expect(await shown('credit')).toEqual(['Held', 'Held']);
  expect(fetch).toHaveBeenCalledOnce();
});
