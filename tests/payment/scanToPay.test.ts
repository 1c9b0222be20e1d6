import { environmentManager } from '@tanstack/react-query';
import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { tellUntoldSuccesses } from '@/app/untoldSuccesses';
import { renderHook } from '@/core/hooks/renderHook';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { money } from '@/core/money';
import { clearClientCache } from '@/core/queryCache';
import { startSession } from '@/core/session';
import { getHistoryTransaction } from '@/payment/history/historyRecords';
import { type QrPayOptions, useQrPayCheckout } from '@/payment/scanToPay/useQrPayCheckout';
import { setupStore, syncStore } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { firstPlaceOf } from '../../backend/data/receipts';
import { openBackend } from '../../backend/state';
import { backendInProcess, finish, pass } from '../inProcess';
import { inApp } from '../memberInProcess';
import { modalsInProcess, readNews } from '../modalsInProcess';

const PATH = '/api/v5/pos/scan_to_pay';
const { restaurants } = openBackend({ locations: 320, brands: 208 });
const id = firstPlaceOf(restaurants, 'noodle-republic').record.id;
let backend: BackendControl;

// Without a window the query cache would take this for a server, and not poll.
environmentManager.setIsServer(() => false);

beforeEach(() => {
  backend = backendInProcess();
  syncStore(setupStore({ user: { token: 'token-ana' } }));
  return clearClientCache;
});

/** Time passes in steps, with a render after each. */
async function wait(seconds: number) {
  for (let step = 0; step < seconds * 4; step += 1) await act(() => pass(250));
}

function openView() {
  const onSuccess = vi.fn<QrPayOptions['onSuccess']>();
  const onError = vi.fn<QrPayOptions['onError']>();
  let options: QrPayOptions = {
    paymentMethod: { id: 1010 },
    paymentMode: 'overspend',
    creditBackPercentage: 0.1,
    provider: { name: 'kiosk' },
    location: { id, name: 'Soho', brandSlug: 'noodle-republic', groupId: 2 },
    brandName: 'Noodle Republic',
    isActive: true,
    onSuccess,
    onError,
  };
  const { latest, render, unmount } = renderHook(useQrPayCheckout, options, inApp);
  return {
    latest,
    close: unmount,
    onSuccess,
    onError,
    guid: () => latest().transactionGuid ?? '',
    async create(recreateTransaction = false) {
      act(() => void latest().initializeQrPay({ recreateTransaction }));
      await wait(1);
    },
    choose(change: Partial<QrPayOptions>) {
      options = { ...options, ...change };
      render(options);
    },
  };
}

const count = async (method: string) =>
  (await backend.requests(PATH)).filter((request) => request.method === method).length;

async function readsWithin(seconds: number) {
  const before = await count('GET');
  await wait(seconds);
  return (await count('GET')) - before;
}

const ana = async () => (await backend.state()).members.ana;

test('a code is shown, scanned and paid, and that ends it', async () => {
  const view = openView();
  expect(view.latest().loading).toBe(true);
  await view.create();
  expect(view.latest()).toMatchObject({ loading: false, checkOpen: false });
  expect(await readsWithin(13)).toBe(4);

  await backend.moveScan(view.guid(), { status: 'open' });
  await wait(4);
  expect(view.latest().checkOpen).toBe(true);
  expect(await readsWithin(10)).toBeGreaterThan(6);

  await backend.moveScan(view.guid(), { status: 'settled', tip: 700, error: 'No paper' });
  await wait(2);
  await view.create(true);
  expect(await readsWithin(10)).toBe(0);
  expect(await count('POST')).toBe(1);
  expect(view.onError).not.toHaveBeenCalled();
  expect(view.onSuccess).toHaveBeenCalledOnce();

  const [{ transactionResponse: paid, creditBackEarned } = {}] = view.onSuccess.mock.calls[0] ?? [];
  expect(paid).toMatchObject({ amount: 38.5, tip: { amount: 7 }, cardCharges: [{ amount: 7 }] });
  expect(creditBackEarned).toEqual(money(3.85));
  expect((await ana())?.ledger.charges).toMatchObject([{ cardId: 1010, cents: 4550 }]);
  expect((await finish(getHistoryTransaction(paid?.id ?? 0))).amount).toBe(38.5);
});

/** The next start of the app. Gives what the member reads there. */
async function startApp() {
  const { manager } = modalsInProcess();
  tellUntoldSuccesses(manager);
  return (await readNews(manager)).map(({ props }) => props);
}

test('what the register charges once the app is closed is told at the next start, once', async () => {
  const view = openView();
  await view.create();
  const guid = view.guid();
  view.close();
  expect(await startApp()).toEqual([]);
  await backend.moveScan(guid, { status: 'settled', tip: 700 });
  const paid = { checkoutType: 'qr_pay', posClosed: true, response: { amount: 38.5 } };
  expect(await startApp()).toMatchObject([paid]);
  expect(await startApp()).toEqual([]);
});

test('a payment that the page has told isn’t told at the next start', async () => {
  const view = openView();
  view.onSuccess.mockImplementation((_, told) => told());
  await view.create();
  await backend.moveScan(view.guid(), { status: 'settled' });
  await wait(4);
  expect(view.onSuccess).toHaveBeenCalledOnce();
  expect(await startApp()).toEqual([]);
});

test('a code that the phone can’t keep is not shown', async () => {
  const view = openView();
  vi.spyOn(permanentMMKVInstance, 'set').mockReturnValueOnce(false);
  await view.create();
  expect(view.onError.mock.calls).toMatchObject([[{ title: 'Your phone’s storage is full' }]]);
  expect(view.guid()).toBe('');
});

test('the code is hidden until the server has the new choice, which then pays', async () => {
  const view = openView();
  await view.create();
  await backend.fail({ path: PATH, method: 'PATCH', delay: 2000, times: 1 });
  view.choose({ paymentMode: 'balance' });
  await wait(1);
  view.choose({ paymentMode: 'cashback', paymentMethod: { id: 1011 } });
  expect(view.latest().loading).toBe(true);
  await wait(7);
  expect(view.latest().loading).toBe(false);

  await backend.moveScan(view.guid(), { status: 'settled' });
  expect((await ana())?.ledger.charges).toMatchObject([{ cardId: 1011, cents: 3850 - 1235 }]);
});

test('an older code that arrives last is not taken', async () => {
  const view = openView();
  await backend.fail({ path: PATH, method: 'POST', delay: 3000, times: 1 });
  await view.create();
  view.choose({ paymentMode: 'balance' });
  await view.create();
  const newest = view.guid();
  await wait(4);
  expect(view.latest()).toMatchObject({ transactionGuid: newest, loading: false });
});

test('a choice made while the code is being created reaches it', async () => {
  const view = openView();
  await backend.fail({ path: PATH, method: 'POST', delay: 3000, times: 1 });
  await view.create();
  view.choose({ paymentMode: 'balance' });
  await wait(7);
  expect(view.latest().loading).toBe(false);
});

test('each refusal at the register is told once, and another card still pays', async () => {
  await backend.change({ members: { ana: { ledger: { cardRefusals: { 1010: 'cc_declined' } } } } });
  const view = openView();
  await view.create();
  for (const times of [1, 2]) {
    await backend.moveScan(view.guid(), { status: 'settled' });
    await wait(6);
    expect(view.onError).toHaveBeenCalledTimes(times);
  }
  expect(view.onError.mock.lastCall?.[0]).toMatchObject({ type: 'cc_declined' });

  view.choose({ paymentMethod: { id: 1011 } });
  await wait(1);
  await backend.moveScan(view.guid(), { status: 'settled' });
  await wait(2);
  expect(view.onSuccess).toHaveBeenCalledOnce();
});

test.each([{ status: 502 }, { answer: 'none' as const }])(
  'a status read that meets %j is followed by the next',
  async (fault) => {
    const view = openView();
    await view.create();
    await backend.fail({ path: PATH, method: 'GET', times: 1, ...fault });
    await backend.moveScan(view.guid(), { status: 'settled' });
    await wait(25);
    expect(view.onError).not.toHaveBeenCalled();
    expect(view.onSuccess).toHaveBeenCalledOnce();
  },
);

test('a hidden page asks nothing, and learns of the payment when it shows again', async () => {
  const view = openView();
  await view.create();
  view.choose({ isActive: false });
  await backend.moveScan(view.guid(), { status: 'settled' });
  expect(await readsWithin(10)).toBe(0);
  view.choose({ isActive: true });
  await wait(2);
  expect(view.onSuccess).toHaveBeenCalledOnce();
  expect(view.onError).not.toHaveBeenCalled();
});

test('trying again finds the payment that the old code has made', async () => {
  const view = openView();
  await view.create();
  await backend.moveScan(view.guid(), { status: 'settled' });
  await view.create(true);
  expect(view.onSuccess).toHaveBeenCalledOnce();
  expect(await count('POST')).toBe(1);
});

test('a code that may have paid is kept while its status can’t be read', async () => {
  const view = openView();
  await view.create();
  await backend.moveScan(view.guid(), { status: 'settled' });
  await backend.fail({ path: PATH, method: 'GET', status: 502, times: 1 });
  await view.create(true);
  await wait(4);
  expect(view.onSuccess).toHaveBeenCalledOnce();
  expect(await count('POST')).toBe(1);
});

test('a code that the server no longer knows is replaced', async () => {
  const view = openView();
  await view.create();
  await backend.fail({ path: PATH, method: 'GET', status: 404, times: 1 });
  await view.create(true);
  expect(await count('POST')).toBe(2);
});

test('a code that never comes is told', async () => {
  const view = openView();
  await backend.fail({ path: PATH, method: 'POST', answer: 'none' });
  await view.create();
  await wait(16);
  expect(view.onError.mock.calls).toMatchObject([[{ type: 'no_connection' }]]);
});

test('a choice that doesn’t arrive is told, and trying again brings a new code', async () => {
  const view = openView();
  await view.create();
  const first = view.guid();
  await backend.fail({ path: PATH, method: 'PATCH', status: 500 });
  view.choose({ paymentMode: 'balance' });
  await wait(1);
  expect(view.onError.mock.calls).toMatchObject([[{ type: 'server_error' }]]);
  await view.create(true);
  expect(view.guid()).not.toBe(first);
  expect(view.latest()).toMatchObject({ loading: false, error: undefined });
});

test('a reply without a guid is a failure', async () => {
  const view = openView();
  await backend.fail({ path: PATH, status: 200, body: {} });
  await view.create();
  expect(view.latest()).toMatchObject({ error: 'No GUID returned from server', loading: true });
  expect(view.onError).toHaveBeenCalledOnce();
});

test('a payment is not shown to the next member', async () => {
  const view = openView();
  await view.create();
  await backend.moveScan(view.guid(), { status: 'settled' });
  startSession();
  await wait(4);
  expect(view.onSuccess).not.toHaveBeenCalled();
});
