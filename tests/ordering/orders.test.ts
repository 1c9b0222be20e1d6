import { act } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { tellUntoldSuccesses } from '@/app/untoldSuccesses';
import { SavoraError } from '@/core/api/errors';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { toCents } from '@/core/money';
import { queryClient } from '@/core/queryCache';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { useAddresses } from '@/ordering/address/useAddresses';
import { MENU_MODIFIER_REGISTRY } from '@/ordering/model/modifierRegistry';
import { orderMenuQuery } from '@/ordering/model/orderMenuQuery';
import type { CurrentOrder } from '@/ordering/order/useOnlineOrdering';
import { store } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, pass } from '../inProcess';
import { outcome, pressAndLeaveScreen, signInAs, wait } from '../memberInProcess';
import { modalsInProcess, readNews } from '../modalsInProcess';
import { doing, lineOf, OLIVE_AND_THYME, openOrder } from '../orderInProcess';
import { readAtOnce } from '../readAtOnce';

const CALCULATE = `/api/v5/pos/orders/${OLIVE_AND_THYME}/calculate`;
const SEND = '/api/v5/pos/orders/';
const HOME = { id: 801 };
const olives = lineOf('marinated-olives', { price: 4.35 });
const broccolini = lineOf('charred-broccolini', { price: 15, quantity: 2 });

let backend: BackendControl;
let order: () => CurrentOrder;
let leave: () => void;

/** On a Monday, in New York. */
const at = (time: string) => new Date(`2025-01-06T${time}:00-05:00`);

async function start(time = '12:00') {
  vi.setSystemTime(at(time));
  await backend.change({ members: { ana: { flags: { enable_delivery: true } } } });
  await signInAs(backend, 'ana');
  await finish(fetchAllCreditCards());
  ({ order, unmount: leave } = await openOrder());
}

const bodies = async (path: string) => (await backend.requests(path)).map(({ body }) => body);
const card = () => store.getState().user.paymentMethods?.[0];
const ledger = async () => (await backend.state()).members.ana?.ledger;

beforeEach(() => {
  backend = backendInProcess();
  permanentMMKVInstance.clearAll();
});

test.each([
  ['gita', false],
  ['finn', true],
])('the flags of %s decide how an order starts', async (name, isOn) => {
  await signInAs(backend, name);
  expect((await openOrder()).order()).toMatchObject({
    isDelivery: isOn,
    ignoreBalance: isOn,
    ignoreSavings: isOn,
    customer: { email: `${name}@savora.example`, country: 'US' },
    loading: true,
  });
});

describe('menus and times', () => {
  const served = () => order().availableMenus.map(({ name, isAvailable }) => [name, isAvailable]);

  test('the menus follow the mode and the pickup time, those that are served first', async () => {
    await start();
    expect(served()).toEqual([
      ['All Day', true],
      ['Delivery Feasts', true],
      ['Morning', false],
    ]);
    expect(order()).toMatchObject({
      deliveryAvailable: true,
      timeEstimation: 20,
      pickupLabel: 'ASAP',
    });
    expect(MENU_MODIFIER_REGISTRY.current).toBe(order().menu?.modifiers);

    await doing(() => order().setCurrentMenu('delivery-feasts'));
    await doing(() => {
      order().setRequestedPickupDate(new Date('2025-03-07T08:30:00-05:00'));
      order().setIsDelivery(false);
    });
    expect(served()).toEqual([
      ['Morning', true],
      ['All Day', true],
    ]);
    expect(order().menu?.name).toBe('Morning');
    expect(order().pickupLabel).toBe('Scheduled • Friday, Mar 7 at 08:30 AM EST');
  });

  test('a menu whose hours end stays open, and its lines can no longer be served', async () => {
    await start('10:59');
    const eggs = lineOf('ricotta-pancakes', { menuId: 'morning' });
    await doing(() => [eggs, olives].map(order().updateOrder));
    expect(order().getPrunedItems(order().zonedPickupDate)).toEqual([]);
    await wait(60_000);
    expect(order().menu).toMatchObject({ name: 'Morning', isAvailable: false });
    expect(order().getPrunedItems(order().zonedPickupDate)).toEqual([eggs]);
  });

  test.each([
    ['10:29', true],
    ['10:30', false],
    ['05:59', false],
  ])('a kitchen that is open from six to eleven delivers at %s: %s', async (time, delivers) => {
    await start(time);
    const { queryKey } = orderMenuQuery(OLIVE_AND_THYME);
    const day_periods = [{ day: 'MONDAY', time_ranges: [{ start: '06:00', end: '11:00' }] }];
    const schedules = [{ dining_option_behavior: 'DELIVERY', day_periods }];
    await doing(() => queryClient.setQueryData(queryKey, (feed) => feed && { ...feed, schedules }));
    expect(order().deliveryAvailable).toBe(delivers);
  });

  test('a new draft ticket or tip leaves what the menu is drawn from as it was', async () => {
    await start();
    await act(async () => order().updateOrder(broccolini));
    const before = order();
    await doing(() => order().setTipAmount(2), 31_000);
    expect(order().ticket).not.toBe(before.ticket);
    expect(order().menuItemsRemaining['charred-broccolini']).toBe(1);
    for (const name of [
      'menu',
      'availableMenus',
      'menuItemsRemaining',
      'zonedPickupDate',
      'items',
      'updateOrder',
    ] as const)
      expect(order()[name], name).toBe(before[name]);
  });
});

describe('the draft ticket', () => {
  beforeEach(() => start());

  test('is asked for at each change and every half minute, until the order is left', async () => {
    await doing(() => order().setTipAmount(1), 40_000);
    expect(await bodies(CALCULATE)).toEqual([]);

    await doing(() => order().updateOrder(olives), 20_000);
    await doing(() => order().setTipAmount(19.99), 11_000);
    expect(await bodies(CALCULATE)).toMatchObject([
      { tip: { amount: 100 } },
      { tip: { amount: 1999 } },
    ]);
    expect(order().billTotal.value).toBe(24.72);

    leave();
    await pass(60_000);
    expect(await bodies(CALCULATE)).toHaveLength(2);
  });

  test('never stands beside another basket, nor does a late reply replace it', async () => {
    await doing(() => order().updateOrder(olives));
    await backend.fail({ path: CALCULATE, times: 1, delay: 5000 });
    await doing(() => order().updateOrder({ ...olives, quantity: 2, price: 8.7 }));
    expect(order()).toMatchObject({ ticket: undefined, loading: true });
    expect(order().billTotal.value).toBe(8.7);

    await doing(() => order().updateOrder({ ...olives, quantity: 3 }));
    expect(order().loading).toBe(false);
    await wait(6000);
    expect(order().subTotal.value).toBe(13.05);
  });

  test.each([
    ['chosen as a percentage follows it', 0.2, 1.74],
    ['typed stays', undefined, 0.87],
  ])('a tip that was %s', async (_, share, later) => {
    await doing(() => order().updateOrder(olives));
    await doing(() => order().setTipAmount(0.87, share));
    await doing(() => order().updateOrder({ ...olives, quantity: 2, price: 8.7 }));
    expect(order().tipAmount).toBe(later);
  });

  test('doesn’t come back after the basket was emptied', async () => {
    await backend.fail({ path: CALCULATE, times: 1, delay: 5000 });
    await doing(() => order().updateOrder(olives));
    await doing(order().clearBasket, 6000);
    expect(order()).toMatchObject({ ticket: undefined, loading: false });
  });

  test.each([
    ['a failure', { status: 500 }],
    ['an empty reply', { status: 200, answer: 'empty' }],
    ['no reply', { answer: 'none' }],
  ] as const)('stays after %s, which the next success clears', async (_, fault) => {
    await doing(() => order().updateOrder(olives));
    await backend.fail({ path: CALCULATE, times: 1, ...fault });
    await wait(56_000);
    expect(order()).toMatchObject({ error: expect.any(SavoraError), loading: false });
    expect(order().subTotal.value).toBe(4.35);
    await wait(5000);
    expect(order().error).toBeUndefined();
  });

  test('has the fee and the time of a delivery, until its address is deleted', async () => {
    await doing(() => order().setDeliveryAddress(HOME));
    expect(order().deliveryEtaLabel).toBe('Drop-off ETA 40+ min');
    await doing(() => order().updateOrder(olives));
    expect(order().deliveryEtaLabel).toMatch(/^Drop-off ETA 3[78] min$/);
    expect(order().deliveryCharge?.value).toBe(4.99);

    await outcome(() => useAddresses().deleteAddress(HOME.id));
    await wait();
    expect(order()).toMatchObject({ deliveryCharge: undefined, deliveryEtaLabel: undefined });
    expect(order().getTransactionPayload().delivery.user_address_id).toBeUndefined();
  });
});

describe('sending', () => {
  async function fill(ignoreBalance = true) {
    await doing(() => {
      order().updateOrder(olives);
      order().updateOrder(broccolini);
      order().setDeliveryAddress(HOME);
      order().setTipAmount(4.35);
      order().setIgnoreBalance(ignoreBalance);
    });
  }
  const send = () =>
    outcome(() => {
      order().setPaymentMethod(card());
      return readAtOnce(order().checkout());
    });

  /** The order is booked, and the member leaves it before anybody can say so. Then they begin another. */
  async function sendUnheard() {
    await fill();
    await doing(() => order().setPaymentMethod(card()));
    await backend.fail({ path: SEND, booked: true, answer: 'cut off' });
    await backend.fail({ path: '/api/v5/current_user/order_history', status: 500 });
    await pressAndLeaveScreen(() => order().lock.hold(order().checkout), leave);
    await backend.mend();
    ({ order, unmount: leave } = await openOrder());
  }

  beforeEach(() => start());

  test.each([
    ['a delivery by card', true, true, 3040],
    ['a delivery from the balance', true, false, 934],
    ['a pickup from the balance', false, false, 435],
  ])('%s costs what was shown', async (_, isDelivery, ignoreBalance, cents) => {
    await fill(ignoreBalance);
    await doing(() => order().setIsDelivery(isDelivery));
    expect(toCents(order().totalCardCharges)).toBe(cents);

    const placed = await send();
    expect(placed).toMatchObject({ type: 'order', amount: 21.06, tip: { amount: 4.35 } });
    expect(placed).toHaveProperty(
      isDelivery ? 'delivery.estimatedDropOffTime' : 'order.pickupTime',
      expect.any(String),
    );
    expect((await ledger())?.charges).toMatchObject([{ cents, cardId: card()?.id }]);
  });

  test('an order takes no more than it shows, when another phone has spent the balance', async () => {
    await fill(false);
    await backend.change({ members: { ana: { wallet: { cash_balance: 0, accounts: [] } } } });
    expect(await send()).toMatch('check the new amount');
    expect((await ledger())?.charges).toEqual([]);
  });

  test.each([
    ['is lost', { answer: 'cut off' }],
    ['never comes', { answer: 'none' }],
    ['is empty', { status: 200, answer: 'empty' }],
  ] as const)('an order whose reply %s is found in the order list', async (_, fault) => {
    await fill();
    await backend.fail({ path: SEND, booked: true, ...fault });
    expect(await send()).toMatchObject({ type: 'order', amount: 21.06 });
    expect(await bodies(SEND)).toHaveLength(1);
  });

  test('the same basket, put together anew, isn’t paid again after an unclear end', async () => {
    await sendUnheard();
    await doing(() => {
      order().setDeliveryAddress(HOME);
      for (const line of [broccolini, olives]) order().updateOrder({ ...line, id: line.id + 2 });
    });
    expect(await send()).toMatchObject({ type: 'order' });
    expect((await ledger())?.charges).toHaveLength(1);
  });

  test('an order for another time isn’t told of as the one that was lost', async () => {
    await sendUnheard();
    await fill();
    await doing(() => order().setRequestedPickupDate(at('18:00')));
    expect(await send()).toMatch('Nothing was charged for this one');
  });

  test('a member who has left an order hears of its end later, and finds no basket', async () => {
    await sendUnheard();
    const { manager } = modalsInProcess();
    tellUntoldSuccesses(manager);
    const news = await readNews(manager);
    expect(news.map(({ props }) => props.title)).toEqual(['Your last order went through']);
    expect(order().items).toEqual([]);
    expect((await ledger())?.charges).toHaveLength(1);
  });

  test('an order takes from the stock, and the next one is told what is sold out', async () => {
    await fill();
    await send();
    const refusal = await act(() => finish(order().checkout()).catch((failure) => failure));
    expect(refusal.raw).toMatchObject({
      error_type: 'online_ordering_unavailable_item',
      log: { info: { unavailable_ids: ['charred-broccolini'] } },
    });
    expect((await ledger())?.charges).toHaveLength(1);
  });
});
