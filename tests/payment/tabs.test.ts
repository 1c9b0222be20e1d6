import { beforeEach, describe, expect, test, vi } from 'vitest';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { money } from '@/core/money';
import { memberWipe } from '@/core/session';
import { fetchOrderList } from '@/payment/history/activeOrdersQuery';
import { getHistoryTransaction, getUserHistory } from '@/payment/history/historyRecords';
import {
  type PaymentMode,
  requestOpenTab,
  updateTabStripeSource,
} from '@/payment/openTab/openTabService';
import { openTabOnce } from '@/payment/openTab/page/openTabOnce';
import { setupStore, syncStore } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { firstPlaceOf } from '../../backend/data/receipts';
import { roundOfDrinks } from '../../backend/data/tabs';
import { openBackend } from '../../backend/state';
import { backendInProcess, finish, pass } from '../inProcess';
import { pressAndLeave, readAtOnce } from '../readAtOnce';

const PATH = '/api/v5/inbound_payments/transactions/';
const { restaurants } = openBackend({ locations: 320, brands: 208 });
const locationId = firstPlaceOf(restaurants, 'velvet-room').record.id;
let backend: BackendControl;

beforeEach(() => {
  backend = backendInProcess();
  permanentMMKVInstance.clearAll();
  memberWipe.run();
  syncStore(setupStore({ user: { token: 'token-ana' } }));
});

const open = (paymentMode?: PaymentMode) =>
  requestOpenTab({ locationId, userId: 101, stripeSourceId: 1010, paymentMode });

const newestTab = async () => (await finish(fetchOrderList())).tabs[0];
const charges = async () => (await backend.state()).members.ana?.ledger.charges;

test('two requests at once open one tab, and a failed one is not repeated', async () => {
  await backend.fail({ path: PATH, status: 502, times: 1 });
  await expect(finish(open())).rejects.toThrow();
  const [one, other] = await finish(Promise.all([open(), open()]));
  expect(other.id).toBe(one.id);

  const query = {
    location_id: [`${locationId}`],
    user_id: ['101'],
    charge_stripe_source_id: ['1010'],
  };
  expect((await backend.requests(PATH)).map((request) => request.query)).toEqual([query, query]);
});

test.each<[PaymentMode, string[], number]>([
  ['overspend', ['overspend'], 3850],
  ['balance', ['balance'], 0],
  ['cashback', ['offer', 'overspend'], 3850 - 1235],
  ['offer', ['offer', 'overspend'], 3850 - 1000],
])('a tab in the mode "%s" is paid by %j, once', async (mode, parts, byCard) => {
  const { code } = await finish(open(mode));
  expect(await newestTab()).toMatchObject({ code, status: 'created', amount: money(0) });
  await backend.moveTab(code, { status: 'closed', lines: roundOfDrinks, tip: 600 });
  expect(await newestTab()).toMatchObject({ amount: money(38.5), tip: money(6) });
  expect(await charges()).toEqual([]);

  await backend.moveTab(code, { status: 'settled' });
  await backend.moveTab(code, { status: 'settled' });
  expect(await charges()).toMatchObject([{ cardId: 1010, cents: byCard + 600 }]);
  const [receipt] = (await finish(getUserHistory())).transactions;
  expect(receipt?.payments?.map(({ type }) => type)).toEqual(parts);
});

test('a tab whose card is declined opens again with another', async () => {
  const { id, code } = await finish(open('overspend'));
  await backend.change({ members: { ana: { ledger: { cardRefusals: { 1010: 'cc_declined' } } } } });
  await backend.moveTab(code, { status: 'settled' });
  expect(await newestTab()).toMatchObject({
    status: 'stripe_error_no_holds',
    errors: [{ headline: 'Card declined' }],
  });

  await finish(updateTabStripeSource(id, 1011));
  expect(await newestTab()).toMatchObject({ status: 'open', errors: [] });
  await backend.moveTab(code, { status: 'settled' });
  expect(await charges()).toMatchObject([{ cardId: 1011, cents: 3850 }]);
});

test.each<[string, () => Promise<unknown>]>([
  ['the orders and tabs', fetchOrderList],
  ['the history', getUserHistory],
  ['a receipt', () => getHistoryTransaction(8001)],
])('a read of %s that gets no answer ends, so that the next can start', async (_, read) => {
  await backend.fail({ path: '/api/*', answer: 'none' });
  const onFailure = vi.fn();
  read().catch(onFailure);
  await pass(61_000);
  expect(onFailure.mock.calls).toMatchObject([[{ type: 'no_connection' }]]);
});

describe('a tab that is opened through the runner', () => {
  const ORDERS = '/api/v5/current_user/order_history';
  const openOn = (page?: AbortSignal) =>
    openTabOnce({ locationId, userId: 101, stripeSourceId: 1010 }, page);
  const press = () => finish(readAtOnce(openOn()));
  const waitingTabs = async () =>
    (await backend.state()).members.ana?.tabs.filter(({ status }) => status === 'created');

  test.each([
    ['is a 502', { status: 502 }],
    ['is lost', { answer: 'cut off' as const }],
    ['is empty', { answer: 'empty' as const }],
    ['never comes', { answer: 'none' as const }],
  ])('is found again when the reply %s', async (_, fault) => {
    await backend.fail({ path: PATH, booked: true, ...fault });
    const tab = await press();
    expect(await waitingTabs()).toMatchObject([{ id: tab?.id, number: tab?.code }]);
  });

  test('needs no more of the reply than its id and code', async () => {
    await backend.fail({ path: PATH, status: 200, body: { id: 7, code: '417007' } });
    expect(await press()).toEqual({ id: 7, code: '417007' });
  });

  test('isn’t opened again while nobody can tell what became of it', async () => {
    await backend.fail({ path: PATH, booked: true, status: 502, times: 1 });
    await backend.fail({ path: ORDERS, status: 500 });
    await pressAndLeave(openOn);
    await pressAndLeave(openOn, 30);
    await backend.mend();
    const tab = await press();
    expect(await waitingTabs()).toMatchObject([{ id: tab?.id }]);
  });

  test('is opened by the next press when the request never arrived', async () => {
    await backend.fail({ path: PATH, status: 502, times: 1 });
    await expect(press()).rejects.toThrow();
    await press();
    expect(await waitingTabs()).toHaveLength(1);
  });

  test('isn’t taken for an earlier one that has been closed since', async () => {
    await backend.fail({ path: PATH, booked: true, status: 502, times: 1 });
    await backend.fail({ path: ORDERS, status: 500 });
    await pressAndLeave(openOn);
    await backend.mend();
    await backend.moveTab((await newestTab())?.code ?? '', { status: 'closed' });
    const tab = await press();
    expect(await waitingTabs()).toMatchObject([{ id: tab?.id }]);
  });
});
