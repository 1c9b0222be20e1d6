import type { Road } from './road';

/** Each entry is an item's id and how many of it. */
export type PlannedOrder = { isDelivery: boolean; basket: [string, number][] };

const SIDES = ['marinated-olives', 'charred-broccolini'];

/** An order for pickup or delivery. It has no key, and the server would take the same one twice. */
export const orderRoad: Road = {
  sends: ['/api/v5/pos/orders/'],
  asks: /order_history$|calculate$/,
  tells: /order_history$/,
  noun: 'order',

  plan(random, { state }) {
    state.stock = { 10020: Object.fromEntries(SIDES.map((id) => [id, 99])) };
    const anyBasket = (): PlannedOrder['basket'] =>
      SIDES.slice(0, random.integer(1, 2)).map((id) => [id, random.integer(1, 2)]);
    // Often the basket of the order before, which must not be taken for this one.
    const order: PlannedOrder = { isDelivery: random.chance(0.5), basket: anyBasket() };
    return {
      isRepeatable: true,
      correct() {
        order.basket = anyBasket();
      },
      name: `order for ${order.isDelivery ? 'delivery' : 'pickup'}`,
      open: async (app) => (await import('./orderPage')).openOrderPage(app, order, random),
    };
  },
};
