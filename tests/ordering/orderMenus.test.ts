import { DateTime } from 'luxon';
import { act } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { queryClient } from '@/core/queryCache';
import { orderingIsAvailable } from '@/ordering/model/orderingHours';
import { convertFeed } from '@/ordering/model/orderMenuData';
import { fetchMenu, useOrderMenuLoader } from '@/ordering/model/orderMenuQuery';
import { setupStore, syncStore } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, pass } from '../inProcess';
import { inApp, wait } from '../memberInProcess';

const [EMBER_PIZZA, CASA_MARISOL, OLIVE_AND_THYME] = [10_002, 10_003, 10_020];

const at = (time: string) => DateTime.fromISO(`2025-01-06T${time}`, { zone: 'America/New_York' });
const readMenu = async (id: number) => convertFeed(await finish(fetchMenu(id)));

async function openLoader(time: string) {
  const loader = renderHook(
    (pickupDate) => useOrderMenuLoader(OLIVE_AND_THYME, { pickupDate, pickupAvailable: true }),
    at(time),
    inApp,
  );
  await wait();
  return loader;
}

let backend: BackendControl;
beforeEach(() => {
  backend = backendInProcess();
  syncStore(setupStore({ user: { token: 'token-ana' } }));
  queryClient.clear();
});

test('the menu follows the pickup time and the stock, and else stays the same object', async () => {
  const { latest, render } = await openLoader('10:58');
  const served = () =>
    latest()
      .data?.deliveryMenus.filter((menu) => menu.isAvailable)
      .map(({ name }) => name);
  const refetch = () => act(() => finish(latest().refetch()).then(() => pass(500)));
  const first = latest().data;
  expect(served()).toEqual(['Morning', 'All Day', 'Delivery Feasts']);

  render(at('10:59'));
  await refetch();
  expect(latest().data).toBe(first);

  render(at('11:00'));
  expect(served()).toEqual(['All Day', 'Delivery Feasts']);

  await backend.change({ stock: { [OLIVE_AND_THYME]: { margherita: 2 } } });
  await refetch();
  expect(latest().data?.menus[0]?.itemAvailability.margherita).toBe(2);
});

test.each([
  ['a refusal', { status: 500 }],
  [
    'text that is no JSON',
    { status: 200, body: { config: '{"menus":', schedules: [], overrides: [] } },
  ],
  ['no menus', { status: 200, body: { config: {}, schedules: [], overrides: [] } }],
])('%s is a failed read, which isn’t repeated', async (_, fault) => {
  await backend.fail({ path: '/api/v5/orders/*', ...fault });
  const { latest } = await openLoader('12:00');
  await wait(5000);
  expect(latest()).toMatchObject({ isError: true, isLoading: false, data: undefined });
  expect(await backend.requests('/api/v5/orders/*')).toHaveLength(1);
});

test('every group, size and stock that the backend’s menu names is there', async () => {
  const { menus } = await readMenu(OLIVE_AND_THYME);
  const { modifiers = {}, itemAvailability = {} } = menus[0] ?? {};
  const groups = Object.values(modifiers);
  const items = menus.flatMap(({ categories }) => categories.flatMap(({ items }) => items));
  const options = groups.flatMap(({ modifierOptions }) => modifierOptions);

  const named = [
    ...[...items, ...options, ...items.flatMap(({ portions }) => portions)].flatMap(
      (one) => one.modifiers,
    ),
    ...[...items, ...options, ...groups].flatMap(
      (one) => one.pricingRules?.sizeSpecificPricingId ?? [],
    ),
  ];
  expect(new Set(named)).toEqual(new Set(Object.keys(modifiers)));
  expect(items.map(({ posId }) => posId)).toEqual(
    expect.arrayContaining(Object.keys(itemAvailability)),
  );
});

test('one kitchen cooks past midnight; another, whose feed is text, has a special day', async () => {
  await backend.change({ time: at('12:00').toISO() });
  const isOpen = async (id: number, time: string) =>
    orderingIsAvailable(at(time), (await readMenu(id)).hours);
  expect([await isOpen(EMBER_PIZZA, '01:00'), await isOpen(EMBER_PIZZA, '09:00')]).toEqual([
    true,
    false,
  ]);
  expect([await isOpen(CASA_MARISOL, '01:00'), await isOpen(CASA_MARISOL, '09:00')]).toEqual([
    false,
    true,
  ]);
});
