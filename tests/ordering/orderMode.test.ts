import { beforeEach, expect, test, vi } from 'vitest';
import type { AddressSelectorParams } from '@/ordering/address/addressPages';
import { useModeChoice } from '@/ordering/order/header/useModeChoice';
import type { CurrentOrder } from '@/ordering/order/useOnlineOrdering';
import { store } from '@/store/store';
import { backendInProcess } from '../inProcess';
import { signInAs } from '../memberInProcess';
import { doing, insideOrder, lineOf, openOrder } from '../orderInProcess';

const { ask, alert, openModal } = vi.hoisted(() => ({
  ask: vi.fn(),
  alert: vi.fn(),
  openModal: vi.fn<(name: string, params: AddressSelectorParams) => void>(),
}));
vi.mock('@/ui/alert/ask', () => ({ ask }));
vi.mock('@/ui/alert/useAlert', () => ({ useAlert: () => ({ alert }) }));
vi.mock('@/ui/modals/useModal', () => ({ useModal: () => ({ openModal }) }));

const EMBER_PIZZA = 10_002;
const tomorrow = new Date(Date.now() + 86_400_000);
const home = () => store.getState().user.addresses?.[0];

let order: () => CurrentOrder;

beforeEach(async () => {
  vi.resetAllMocks();
  await signInAs(backendInProcess(), 'ana');
});

async function fill(isDelivery: boolean, hasAddress: boolean, locationId?: number) {
  ({ order } = await openOrder(locationId));
  await doing(() => {
    order().setIsDelivery(isDelivery);
    order().setDeliveryAddress(hasAddress ? home() : undefined);
    order().setRequestedPickupDate(isDelivery ? undefined : tomorrow);
    order().updateOrder(lineOf('marinated-olives'));
  });
}

const press = (button: 'onSelectPickup' | 'onSelectDelivery') =>
  doing(insideOrder(order(), () => useModeChoice(order()))()[button]);

const standing = () => [order().redemptionType, order().items.length, order().requestedPickupDate];

test.each([
  ['the lit "Pickup" changes nothing', false, 'onSelectPickup', true, ['takeout', 1, tomorrow]],
  [
    'the lit "Delivery" changes nothing',
    true,
    'onSelectDelivery',
    true,
    ['delivery', 1, undefined],
  ],
  ['"Cancel" keeps a delivery', true, 'onSelectPickup', false, ['delivery', 1, undefined]],
  ['"Cancel" keeps a pickup', false, 'onSelectDelivery', false, ['takeout', 1, tomorrow]],
  ['"Continue" starts a pickup', true, 'onSelectPickup', true, ['takeout', 0, undefined]],
  ['"Continue" starts a delivery', false, 'onSelectDelivery', true, ['delivery', 0, undefined]],
] as const)('%s', async (_, isDelivery, button, answer, after) => {
  await fill(isDelivery, true);
  ask.mockResolvedValue(answer);
  await press(button);
  expect(standing()).toEqual(after);
});

test('without an address the basket and the time stay until one is picked', async () => {
  await fill(false, false);
  ask.mockResolvedValue(true);
  await press('onSelectDelivery');
  const onSelect = openModal.mock.lastCall?.[1].onSelect;
  await doing(() => onSelect?.(undefined));
  expect(standing()).toEqual(['takeout', 1, tomorrow]);
  await doing(() => onSelect?.(home()));
  expect(standing()).toEqual(['delivery', 0, undefined]);
});

test('a location that doesn’t deliver says so', async () => {
  await fill(false, true, EMBER_PIZZA);
  await press('onSelectDelivery');
  expect(alert.mock.lastCall?.[0]).toBe('Delivery is not available');
  expect(standing()).toEqual(['takeout', 1, tomorrow]);
});
