import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { LineItem, ServiceCharge } from '@/store/records/ticket';
import { calculateTotalLinePrice, serviceChargeRows } from './billRows';

const line = (quantity: number, price: number, ...modifiers: LineItem[]): LineItem => ({
  name: 'Dish',
  quantity,
  price: money(price),
  modifiers,
});

test.each([
  ['three of a dish', line(3, 1.1), 3.3],
  ['a modifier counts once for two dishes', line(2, 5, line(1, 1)), 11],
  ['a modifier has a quantity of its own', line(1, 5, line(3, 1)), 8],
  ['a modifier’s modifier doesn’t count', line(1, 5, line(1, 1, line(1, 0.5))), 6],
  ['a discount', line(1, -8.5), -8.5],
])('%s', (_, item, total) => {
  expect(calculateTotalLinePrice(item)).toEqual(money(total));
});

const charges = [
  { type: 'corkage_fee', label: 'corkage', displayCharge: true },
  { type: 'gratuity', label: 'Gratuity (18%)', displayCharge: true },
  { type: 'delivery_fee', label: 'Delivery', displayCharge: false },
] as ServiceCharge[];

test.each([
  ['', ['Auto Gratuity', 'corkage']],
  ['Service Charge', ['corkage', 'Service Charge']],
])('where the gratuity is called "%s", the rows are %j', (word, labels) => {
  expect(serviceChargeRows(charges, word).map(({ label }) => label)).toEqual(labels);
});
