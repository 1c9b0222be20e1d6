import { expect, test } from 'vitest';
import type { GroupSelections } from './selections';
import {
  calculateRemainingStock,
  convertMenuItemAvailabilityToStockRemaining,
  getMenuItemsUsedByItemOrder,
  soldOutParts,
} from './stock';

/** One option in a group of its own, which draws on the stock of that item. */
function chosen(item: string | undefined, quantity: number, modifiers?: GroupSelections) {
  const posId = `option.${item}`;
  const option = {
    posId,
    name: 'Option',
    menuItemPosId: item,
    price: 0,
    modifiers: [],
    allowsDuplicates: true,
    defaultQuantity: 0,
    contentAdvisories: { containsAlcohol: false },
  };
  return { [posId]: { [posId]: { option, posId, parentId: posId, quantity, modifiers } } };
}

test.each([
  ['without choices', undefined, { A: 3 }],
  ['an option counts for each unit', chosen('B', 2), { A: 3, B: 6 }],
  ['an option of the same item adds up', chosen('A', 1), { A: 6 }],
  ['a nested choice counts once an option', chosen('B', 2, chosen('C', 1)), { A: 3, B: 6, C: 3 }],
  ['below an option without stock', chosen(undefined, 1, chosen('C', 2)), { A: 3, C: 6 }],
])('what three of an item take: %s', (_, modifiers, used) => {
  expect(getMenuItemsUsedByItemOrder({ menuItemId: 'A', quantity: 3, modifiers })).toEqual(used);
});

test('only counted and sold-out items run short, also below zero', () => {
  const stock = { A: 2, B: 'OUT_OF_STOCK', C: 'LOW_STOCK', D: 5 };
  const remaining = convertMenuItemAvailabilityToStockRemaining(stock);
  expect(calculateRemainingStock(remaining, { A: 3, C: 1, E: 1 })).toEqual({ A: -1, B: 0, D: 5 });
  expect(remaining.A).toBe(2);
});

test('a line names its item and choices that are sold out', () => {
  const modifiers = chosen('B', 1, chosen('C', 1));
  const line = { id: '1', hash: '', menuId: '', categoryId: '', price: 0, portions: {}, modifiers };
  const bowl = { ...line, menuItemId: 'A', name: 'Bowl', quantity: 1 };
  const without = (...ids: string[]) => soldOutParts(bowl, (id) => ids.includes(id));
  expect([without('A'), without('B'), without('A', 'C'), without('D')]).toEqual([
    ['Bowl'],
    ['Option'],
    ['Bowl', 'Option'],
    [],
  ]);
});
