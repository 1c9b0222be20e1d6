import { act } from 'react';
import { beforeEach, describe, expect, test } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { queryClient } from '@/core/queryCache';
import { prefetchLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import { useTicketSearch } from '@/payment/bill/useTicketSearch';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, pass, SMALL_CITY } from '../inProcess';
import { inApp, run, wait } from '../memberInProcess';
import { LUCIA, signInToPay } from './checkoutInProcess';

const QUERY_STATUS = '/api/v6/app/ticket_queries/*';

let backend: BackendControl;

beforeEach(() => {
  backend = backendInProcess(SMALL_CITY);
  queryClient.clear();
});

describe('a location’s payment configuration', () => {
  const PATH = '/api/v6/app/locations/*/payment';
  const read = () => finish(prefetchLocationRedemptionConfig(LUCIA));
  const reads = async () => (await backend.requests(PATH)).length;

  test('is tried four times, and is fresh for half a minute', async () => {
    await backend.fail({ path: PATH, status: 500, times: 7 });
    await expect(read()).rejects.toThrow('500');
    expect(await read()).toBe(await read());
    expect(await reads()).toBe(8);
  });

  test('is given up after 90 seconds, and a request that hangs blocks no later read', async () => {
    await backend.fail({ path: PATH, answer: 'none', times: 1 });
    await expect(read()).rejects.toMatchObject({ type: 'connection_timeout' });
    expect((await read())?.providers).toHaveLength(2);
  });
});

describe('a search for a bill', () => {
  const byNumber = (ticket_number: string) => ({ location_id: LUCIA, ticket_number });

  async function openSearch(isAsync: boolean) {
    await signInToPay(backend, { flags: { enable_async_payments: isAsync } });
    await backend.change({ steps: { search: ['pending', 'processing'] } });
    return renderHook(useTicketSearch, undefined, inApp);
  }

  test.each([false, true])('gives way to a newer one (with a key: %s)', async (isAsync) => {
    const { latest } = await openSearch(isAsync);
    await backend.fail({ path: '*/ticket*', times: 1, delay: 1000 });
    await backend.fail({ path: '*/ticket*', times: 1, delay: 3000 });
    const search = (number: string) => latest().queryForTickets(byNumber(number));
    await act(async () => {
      const first = search('417').catch(({ name }) => name);
      await pass(250);
      search('420');
      expect(await first).toBe('AbortError');
    });
    await wait(2000);
    expect(latest()).toMatchObject({ loading: true, tickets: [] });
    await wait(6000);
    expect(latest()).toMatchObject({
      loading: false,
      tickets: [{ name: 'Seat 1' }, { name: 'Seat 2' }],
    });
  });

  const errors = [{ message: 'The register is off.', headline: 'Oh', error_type: 'pos_offline' }];

  test.each([
    ['outlasts a lost connection', { answer: 'cut off' as const }, [{ ticketCode: '417' }]],
    [
      'fails in the server’s words',
      { status: 422, body: { status: 'failure', operation_id: 1, errors } },
      { message: 'The register is off.', title: 'Oh', type: 'pos_offline' },
    ],
    ['fails when its key is unknown', { status: 404 }, { response: { status: 404 } }],
  ])('%s', async (_, fault, expected) => {
    const { latest } = await openSearch(true);
    await backend.fail({ path: QUERY_STATUS, times: 2, ...fault });
    const search = () => latest().queryForTickets(byNumber('417'));
    expect(await run(() => search().catch((failure) => failure))).toMatchObject(expected);
  });

  test('ends with its owner', async () => {
    const { latest, unmount } = await openSearch(true);
    const search = () => latest().queryForTickets(byNumber('417'));
    act(() => void search().catch(() => {}));
    await wait(1000);
    unmount();
    await wait(5000);
    expect(await backend.requests(QUERY_STATUS)).toHaveLength(1);
  });
});
