import { beforeEach, expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { queryClient } from '@/core/queryCache';
import { required } from '@/core/wire';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { nativePayEntry } from '@/funds/nativePay/nativePaySupport';
import { orderMenuQuery } from '@/ordering/model/orderMenuQuery';
import { useOnlineOrdering } from '@/ordering/order/useOnlineOrdering';
import { useSendOrder } from '@/ordering/pay/payment/useSendOrder';
import { openKeyValueStore } from '@/platform/storage/keyValueStore';
import type { PaymentMethod } from '@/store/records/user';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish } from '../inProcess';
import { inApp, signInAs } from '../memberInProcess';
import { doing, lineOf, OLIVE_AND_THYME, openOrder } from '../orderInProcess';

const SEND = '/api/v5/pos/orders/';
const olives = lineOf('marinated-olives');

const phone = openKeyValueStore('device');
const modals = vi.hoisted(() => ({ forceOpenModal: vi.fn() }));
vi.mock('@/ui/modals/useModal', () => ({
  useModal: () => modals,
  MODAL_PROVIDER_REF: { current: null },
}));

let backend: BackendControl;

beforeEach(() => {
  backend = backendInProcess();
  permanentMMKVInstance.clearAll();
  modals.forceOpenModal.mockReset();
});

const watchers = () => ({
  goBack: vi.fn(),
  goToPage: vi.fn(),
  openCardList: vi.fn(),
  onUnserved: vi.fn(),
  onSoldOut: vi.fn(),
  onPaid: vi.fn(),
});

function usePaymentPage(told: ReturnType<typeof watchers>) {
  const order = useOnlineOrdering({ locationId: OLIVE_AND_THYME });
  return { order, send: useSendOrder({ order, ...told }, told) };
}

/** The payment page, with a line of olives and a tip. */
async function openPage() {
  await signInAs(backend, 'ana');
  const card = required((await finish(fetchAllCreditCards()))?.[0]);
  const told = watchers();
  const { latest, unmount } = renderHook(usePaymentPage, told, inApp);
  await doing(() => {
    latest().order.updateOrder(olives);
    latest().order.setTipAmount(2);
  });
  const repair = () => told.goToPage.mock.lastCall?.[1].onUpdate(card);
  const send = (card?: PaymentMethod) => latest().send(card);
  return { ...told, card, repair, unmount, order: () => latest().order, send };
}

const sent = async () => (await backend.requests(SEND)).map(({ body }) => body);
const opened = () => modals.forceOpenModal.mock.calls.map(([name]) => name);
const refuse = (error: object) =>
  backend.fail({
    path: SEND,
    status: 422,
    body: { errors: [{ headline: 'Uh Oh', message: 'It was refused.', ...error }] },
  });

test('without a card the list of cards opens', async () => {
  const page = await openPage();
  await doing(() => page.send());
  expect(page.openCardList).toHaveBeenCalled();
  expect(await sent()).toEqual([]);
});

test('an order isn’t paid once the kitchen has closed', async () => {
  vi.setSystemTime('2025-01-06T20:59:00-05:00');
  const page = await openPage();
  const day_periods = [{ day: 'MONDAY', time_ranges: [{ start: '11:00', end: '21:00' }] }];
  const schedules = [{ dining_option_behavior: 'TAKE_OUT', day_periods }];
  const { queryKey } = orderMenuQuery(OLIVE_AND_THYME);
  await doing(() => queryClient.setQueryData(queryKey, (feed) => feed && { ...feed, schedules }));
  await doing(() => {}, 60_000);
  await doing(() => page.send(page.card));
  expect(page.onUnserved).toHaveBeenCalledOnce();
  expect(await sent()).toEqual([]);
});

test('the phone’s wallet is asked once for two presses, and its card pays', async () => {
  const page = await openPage();
  phone.set('wallet', 'accepts');
  await doing(() => [page.send(nativePayEntry()), page.send(nativePayEntry())]);
  const cards = required((await backend.state()).members.ana).cards;
  expect(cards).toHaveLength(3);
  const added = Math.max(...cards.map(({ id }) => id));
  expect(await sent()).toMatchObject([{ tip: { stripe_source_id: added } }]);
});

test('a wallet sheet that is closed sends nothing', async () => {
  const page = await openPage();
  phone.set('wallet', 'declines');
  await doing(() => page.send(nativePayEntry()));
  expect(opened()).toEqual(['Alert']);
  expect(await sent()).toEqual([]);
});

test('nothing that fails after the success leads to an error or a second order', async () => {
  const page = await openPage();
  modals.forceOpenModal.mockImplementation((name) => {
    if (name === 'PaySuccess') throw new Error('It cannot be drawn');
  });
  await doing(() => page.send(page.card));
  await doing(() => page.send(page.card));
  expect(opened()).toEqual(['RedeemingModal', 'PaySuccess']);
  expect(page.onPaid).toHaveBeenCalledOnce();
  expect(await sent()).toHaveLength(1);
});

test('an unclear end comes to a member who has gone back to the basket, and the order is sent once', async () => {
  await signInAs(backend, 'ana');
  const card = required((await finish(fetchAllCreditCards()))?.[0]);
  const { order } = await openOrder();
  await doing(() => order().updateOrder(olives));
  const told = watchers();
  const openLastPage = () =>
    renderHook(() => useSendOrder({ order: order(), ...told }, told), undefined, inApp);

  await backend.fail({ path: SEND, booked: true, answer: 'cut off' });
  await backend.fail({ path: '/api/v5/current_user/order_history', status: 500 });
  const first = openLastPage();
  await doing(() => first.latest()(card), 5000);
  first.unmount();
  const second = openLastPage();
  await doing(() => second.latest()(card));
  expect(told.onPaid).not.toHaveBeenCalled();

  await backend.mend();
  await doing(() => {}, 10_000);
  await doing(() => second.latest()(card));
  expect(told.onPaid).toHaveBeenCalledOnce();
  expect(opened()).toEqual(['RedeemingModal', 'PaySuccess']);
  expect(await sent()).toHaveLength(1);
});

test('the success of a basket that was changed since isn’t taken for that of the new one', async () => {
  const page = await openPage();
  await backend.fail({ path: SEND, booked: true, answer: 'cut off' });
  await backend.fail({ path: '/api/v5/current_user/order_history', status: 500 });
  await doing(() => page.send(page.card), 5000);
  await doing(() => page.order().updateOrder({ ...olives, hash: 'saved again' }));
  expect(page.order().lock.state.get()).toBe('busy');
  await doing(() => page.order().updateOrder({ ...olives, quantity: 2 }));
  expect(page.order().lock.state.get()).toBe('free');
  await backend.mend();
  await doing(() => {}, 60_000);
  expect(page.onPaid).not.toHaveBeenCalled();
});

test('only the first repair of a card is sent by itself', async () => {
  const page = await openPage();
  await refuse({ error_type: 'cc_incorrect_zip' });
  await doing(() => page.send({ ...page.card, zip: undefined }));
  expect(await sent()).toEqual([]);
  await doing(page.repair);
  await doing(page.repair);
  expect(page.goToPage.mock.calls.map(([, { errorType }]) => errorType)).toEqual([
    undefined,
    'cc_incorrect_zip',
  ]);
  expect(await sent()).toHaveLength(1);
});

test('a repair leaves it to the member to pay another amount than they had agreed to', async () => {
  const page = await openPage();
  await doing(() => page.send({ ...page.card, zip: undefined }));
  await doing(() => page.order().setTipAmount(3));
  await doing(page.repair);
  expect(await sent()).toEqual([]);
});

test('a repair sends nothing once the page is gone', async () => {
  const page = await openPage();
  await doing(() => page.send({ ...page.card, zip: undefined }));
  await doing(page.repair, 0);
  page.unmount();
  await doing(() => {});
  expect(await sent()).toEqual([]);
});

test('a price that has changed since is shown before it is charged', async () => {
  vi.setSystemTime('2025-01-06T17:59:50-05:00');
  const page = await openPage();
  await doing(() => page.order().removeItem(olives.id));
  await doing(() => page.order().updateOrder(lineOf('mint-lemonade', { categoryId: 'drinks' })));
  const total = () => page.order().billTotal.value;
  const happyHour = total();
  await doing(() => {}, 10_000);
  expect(total()).toBe(happyHour);
  await doing(() => page.send(page.card));
  expect(await sent()).toEqual([]);
  expect(total()).toBeGreaterThan(happyHour);
  await doing(() => page.send(page.card));
  expect(await sent()).toHaveLength(1);
});

test('a price that can’t be had keeps the button busy no longer than the payment', async () => {
  const page = await openPage();
  await backend.fail({ path: `${SEND}${OLIVE_AND_THYME}/calculate`, answer: 'none' });
  await refuse({ error_type: 'cc_declined' });
  await doing(() => page.send(page.card), 6000);
  expect(await sent()).toHaveLength(1);
  expect(opened()).toContain('Alert');
  expect(page.order().loading).toBe(false);
});

test('a changed price shows with its alert, also when a timed refresh falls into the wait', async () => {
  vi.setSystemTime('2025-01-06T17:59:35-05:00');
  const page = await openPage();
  await doing(() => page.order().removeItem(olives.id));
  await doing(() => page.order().updateOrder(lineOf('mint-lemonade', { categoryId: 'drinks' })));
  const happyHour = page.order().billTotal.value;
  await doing(() => {}, 26_000);
  await backend.fail({ path: `${SEND}${OLIVE_AND_THYME}/calculate`, delay: 4000 });
  await doing(() => page.send(page.card), 5000);
  expect(opened()).toContain('Alert');
  expect(page.order().billTotal.value).toBeGreaterThan(happyHour);
});

test('a changed rate has the order priced anew', async () => {
  const page = await openPage();
  await refuse({ error_type: 'credit_back_mismatch' });
  await doing(() => page.send(page.card));
  expect(opened()).toContain('Alert');
  expect(await backend.requests(`${SEND}${OLIVE_AND_THYME}/calculate`)).toHaveLength(3);
});

test('a refusal of more than there are leaves the rest on the menu', async () => {
  const page = await openPage();
  await doing(() => page.order().updateOrder({ ...olives, quantity: 3 }));
  await backend.change({ stock: { [OLIVE_AND_THYME]: { 'marinated-olives': 2 } } });
  await doing(() => page.send(page.card));
  expect(page.onSoldOut).toHaveBeenCalled();
  await doing(() => page.order().removeItems([olives.id]));
  expect(page.order().menuItemsRemaining['marinated-olives']).toBe(2);
  expect(page.order().isSoldOut('marinated-olives')).toBe(false);
});

test.each([
  ['names a line', { log: { info: { unavailable_ids: [17, 'marinated-olives'] } } }, true],
  ['names nothing', {}, false],
])('a sold-out refusal that %s ends the wait', async (_, more, isNamed) => {
  const page = await openPage();
  const close = vi.fn();
  modals.forceOpenModal.mockReturnValue({ close });
  await refuse({ error_type: 'online_ordering_unavailable_item', ...more });
  await doing(() => page.send(page.card));
  expect(page.onSoldOut).toHaveBeenCalledWith(
    expect.anything(),
    isNamed ? ['17', 'marinated-olives'] : [],
  );
  // The menu may know of it later than the refusal.
  expect(page.order().isSoldOut('marinated-olives')).toBe(isNamed);
  expect(close).toHaveBeenCalledOnce();
});
