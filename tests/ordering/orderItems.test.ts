import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { required } from '@/core/wire';
import type { BasketLine } from '@/ordering/model/basketLine';
import { useMenuItemOrder } from '@/ordering/model/item/useMenuItemOrder';
import { useSizePricing } from '@/ordering/model/pricing/useSizePricing';
import { picks } from '@/ordering/model/sampleChoices';
import type { OptionSelections } from '@/ordering/model/selections';
import type { CurrentOrder } from '@/ordering/order/useOnlineOrdering';
import { backendInProcess } from '../inProcess';
import { signInAs } from '../memberInProcess';
import { doing, insideOrder, lineOf, openOrder } from '../orderInProcess';

let order: () => CurrentOrder;

beforeEach(async () => {
  const backend = backendInProcess();
  vi.setSystemTime('2025-01-06T16:30:00-05:00');
  await signInAs(backend, 'ana');
  ({ order } = await openOrder());
});

const groupOf = (id: string) => required(order().menu?.modifiers[id]);

function openItem(itemId: string, edited?: BasketLine) {
  const menu = required(order().menu);
  const items = menu.categories.flatMap(({ items }) => items);
  const item = required(items.find(({ posId }) => posId === itemId));
  return insideOrder(order(), () => useMenuItemOrder(menu, item, order().zonedPickupDate, edited));
}

type Choices = Record<string, Record<string, number>>;

const chosen = (choices: Choices) =>
  Object.fromEntries(Object.entries(choices).map(([id, units]) => [id, picks(groupOf(id), units)]));

test.each<[string, Choices, number]>([
  ['mint-lemonade', {}, 7],
  ['warm-bread-2-pieces', {}, 6],
  ['roasted-tomato-soup', { 'cup-or-bowl': { bowl: 1 } }, 17],
  [
    'margherita',
    { size: { 'fourteen-inch': 1 }, toppings: { artichokes: 3, 'spicy-salami': 1 } },
    53,
  ],
  ['flatbread-and-spreads', { 'choose-your-spreads': { 'minted-yogurt': 1, hummus: 3 } }, 32.5],
  ['lamb-kofta', { extras: { avocado: 2, 'pickled-onions': 1 } }, 51.48],
])('two of %s cost the same on the sheet and at the register', async (itemId, choices, price) => {
  const item = openItem(itemId);
  act(() => {
    item().setModifierSelections(chosen(choices));
    item().setQuantity(2);
  });
  await doing(() =>
    order().updateOrder(lineOf(itemId, { quantity: 2, modifiers: item().modifierSelections })),
  );
  expect([item().price.value, order().subTotal.value]).toEqual([price, price]);
});

test('portions start from their defaults, are priced and named, and must be complete', () => {
  const item = openItem('half-and-half');
  expect(item().isValidOrder).toBe(true);
  act(() =>
    item().setPortionSelections({
      'left-half': chosen({ sauce: { 'basil-pesto': 1 }, 'on-this-half': {} }),
      'right-half': {},
    }),
  );
  expect(item().price.value).toBe(19);
  expect(item().summary).toEqual([{ name: 'Sauce', label: 'Swapped Basil Pesto (+$1.00)' }]);
  expect(Object.keys(item().portionSelections)).toEqual(['left-half']);
  expect(item().incompletePortions).toMatchObject([{ name: 'Right Half' }]);
  expect(item().isValidOrder).toBe(false);
});

test('an edited line counts once against the stock, beside the other lines', async () => {
  const modifiers = chosen({ 'add-a-side': { 'side.charred-broccolini': 1 } });
  const edited = lineOf('lamb-kofta', { modifiers });
  await doing(() => [edited, lineOf('charred-broccolini')].map(order().updateOrder));
  const item = openItem('lamb-kofta', edited);
  expect(item().menuItemsRemaining['charred-broccolini']).toBe(1);
  expect(item().stockConstrainedModifiers).toEqual([]);
  act(() => item().setQuantity(2));
  expect(item().stockConstrainedModifiers).toEqual([{ name: 'Charred Broccolini', quantity: 0 }]);
});

test('an option that is sold by size asks for one, and then costs it', async () => {
  const modifier = groupOf('add-a-side');
  const option = required(modifier.modifierOptions.find(({ posId }) => posId === 'garden-salad'));
  const [open, toggleSelection] = [vi.fn(), vi.fn()];
  const rowWith = (value: OptionSelections, exceedsMaxSelections = false) => {
    const row = { option, modifier, value, itemQuantity: 1, exceedsMaxSelections, toggleSelection };
    return insideOrder(order(), () => useSizePricing(row), open)();
  };

  rowWith({}, true).onModifierSelect();
  expect(open).not.toHaveBeenCalled();
  expect(rowWith({})).toMatchObject({ showPriceModifierLabel: false, sizeSubLabel: '' });
  rowWith({}).onModifierSelect();
  expect(open.mock.calls).toMatchObject([[{ modifier: { name: 'Side Size' } }]]);

  const value = rowWith({}).updateSizeSelections(picks(groupOf('side-size'), { 'to-share': 1 }));
  expect(rowWith(value).sizeSubLabel).toBe('To Share (+$5.50)');
  rowWith(value).onModifierSelect();
  expect(toggleSelection.mock.calls).toEqual([[]]);

  const line = lineOf('falafel-plate', { modifiers: { [modifier.posId]: value } });
  await doing(() => order().updateOrder(line));
  const item = openItem('falafel-plate', line)();
  expect([item.price.value, order().subTotal.value]).toEqual([19.5, 19.5]);
  expect(item.summary).toEqual([{ name: 'Add a Side', label: 'Garden Salad (To Share +$5.50)' }]);
});
