import { expect, test } from 'vitest';
import type { BasketLine } from '../model/basketLine';
import { picks, sampleGroup, sampleOption } from '../model/sampleChoices';
import { createMenuItemSubmission, toTransactionPayload } from './orderPayload';
import { etaLabel, selectOffering } from './orderSelectors';
import { type OrderEvent, type OrderState, orderReducer, startOrder } from './orderState';

const start = { isDelivery: false, ignoreBalance: false, ignoreSavings: false };
const place = { groupSlug: 'olive', brandSlug: 'olive', locationId: 7 };
const after = (...events: OrderEvent[]) =>
  events.reduce(orderReducer, startOrder({ ...place, ...start }));

const line = (id: string, more: Partial<BasketLine> = {}): BasketLine => ({
  id,
  hash: id,
  menuId: 'lunch',
  categoryId: 'mains',
  menuItemId: 'pizza',
  name: 'Pizza',
  quantity: 1,
  price: 12,
  portions: {},
  modifiers: {},
  ...more,
});

test('an edited line keeps its place', () => {
  const lines = [line('a'), line('b'), line('a', { quantity: 2 })];
  const { items } = after(...lines.map((line): OrderEvent => ({ type: 'lineSaved', line })));
  expect(items).toEqual([lines[2], lines[1]]);
});

test('starting over keeps the place and the address, and nothing else that was chosen', () => {
  const choices = {
    deliveryAddressId: 3,
    isDelivery: true,
    additionalTipAmount: 2,
    selectedOfferId: 5,
  };
  const order = after(
    { type: 'chosen', choices },
    { type: 'detailsGiven', details: { requestedPickupDate: new Date(), currentMenuId: 'lunch' } },
    { type: 'lineSaved', line: line('a') },
    { type: 'restarted', start },
  );
  expect(order.state).toEqual({ ...place, ...start, deliveryAddressId: 3 });
  expect(order).toMatchObject({
    items: [],
    requestedPickupDate: undefined,
    currentMenuId: undefined,
  });
});

test('an offer for takeout isn’t kept for a delivery', () => {
  const chosen = (choices: Partial<OrderState>): OrderEvent => ({ type: 'chosen', choices });
  const offer = chosen({ selectedOfferId: 5 });
  expect(after(offer, chosen({ isDelivery: false })).state.selectedOfferId).toBe(5);
  expect(after(offer, chosen({ isDelivery: true })).state.selectedOfferId).toBeUndefined();
});

test('the portions’ choices are sent first, each unit as an entry with the line’s quantity', () => {
  const group = sampleGroup(
    'Extras',
    ['Ham', 'Crispy', 'Pesto'].map((name) => sampleOption(name)),
  );
  const entry = (pos_id: string, modifiers: object[] = []) => ({
    item: { pos_id },
    optionGroup: { pos_id: 'Extras' },
    quantity: 3,
    modifiers,
  });
  const modifiers = { Extras: picks(group, { Ham: 2 }, { Extras: picks(group, { Crispy: 1 }) }) };
  const portions = { left: { Extras: picks(group, { Pesto: 1 }) } };
  const ham = entry('Ham', [entry('Crispy')]);
  expect(createMenuItemSubmission(line('a', { quantity: 3, modifiers, portions }))).toEqual({
    item: { pos_id: 'pizza' },
    itemGroup: { pos_id: 'mains' },
    quantity: 3,
    modifiers: [entry('Pesto'), ham, ham],
  });
});

test.each([
  [
    'that is to come is sent',
    -1,
    '2025-01-06T17:00:00.000Z',
    /^Scheduled • Monday, Jan 6 at 12:00/,
  ],
  ['that has passed is not, and no longer shows', 1, undefined, /^ASAP$/],
])('a pickup time %s', (_, late, promisedDate, label) => {
  const requestedPickupDate = new Date('2025-01-06T12:00:00-05:00');
  const order = after({ type: 'detailsGiven', details: { requestedPickupDate } });
  const time = requestedPickupDate.getTime() + late;
  const body = toTransactionPayload(order, { addresses: [], presentedRate: null }, time);
  expect(body.order_payload.promisedDate).toBe(promisedDate);
  const choices = { isDelivery: false, deliverySupported: false, requestedPickupDate };
  expect(selectOffering(undefined, choices, time).pickupLabel).toMatch(label);
});

test.each([
  [false, 25, 'Out of range'],
  [true, 25.9, 'Drop-off ETA 25 min'],
  [true, -3, 'Drop-off ETA 0 min'],
])('in range: %s, a drop-off in %s minutes', (isInRange, minutes, label) => {
  const dropOffETA = new Date(minutes * 60_000);
  expect(etaLabel({ isInRange, dropOffETA, timeEstimation: 15 }, 0)).toBe(label);
});
