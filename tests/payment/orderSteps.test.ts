import { expect, test } from 'vitest';
import { fetchOrderList } from '@/payment/history/activeOrdersQuery';
import { isInProgress } from '@/payment/history/orderProgress';
import { backendInProcess, finish } from '../inProcess';
import { signInAs } from '../memberInProcess';

const ON_ITS_WAY = 9001;

test.each([
  ['Delivered', {}],
  ['Delivery Failed', { hasFailed: true }],
])('a delivery ends as "%s", and moves no further', async (label, move) => {
  const backend = backendInProcess();
  await signInAs(backend, 'ana');
  await backend.moveOrder(ON_ITS_WAY, move);
  expect(await backend.moveOrder(ON_ITS_WAY)).toHaveProperty('errors');

  const { orders } = await finish(fetchOrderList());
  expect(orders.find(({ id }) => id === ON_ITS_WAY)?.delivery?.deliveryLabel).toBe(label);
  expect(orders.filter(isInProgress)).toEqual([]);
});
