import { describe, expect, test } from 'vitest';
import type { ModifierGroup, ModifierOption } from '../model/orderMenu';
import { picks, sampleGroup, sampleOption, termsWith } from '../model/sampleChoices';
import type { OptionSelections } from '../model/selections';
import {
  allowanceOf,
  controlOf,
  limitOnCount,
  type OptionInGroup,
  toggleAmongOthers,
  toggleSingle,
  withCount,
  withNestedDefaults,
} from './picks';

type Counts = Record<string, number>;

/** The row of the egg, in a group with ham and kale. */
function eggRow(chosen: Counts, group?: Partial<ModifierGroup>, egg?: Partial<ModifierOption>) {
  const option = sampleOption('Egg', { menuItemPosId: 'egg', ...egg });
  const modifier = sampleGroup(
    'Extras',
    [option, sampleOption('Ham'), sampleOption('Kale')],
    group,
  );
  return { option, modifier, value: picks(modifier, chosen) };
}

const countsOf = (value?: OptionSelections) =>
  value && Object.fromEntries(Object.values(value).map(({ posId, quantity }) => [posId, quantity]));

const sizes = picks(sampleGroup('Size', [sampleOption('Large')]), { Large: 1 });
const addon = { allowsDuplicates: true };

test.each<[string, OptionInGroup, Counts, string]>([
  ['one of several', eggRow({}), {}, 'checkbox'],
  ['a maximum of one', eggRow({}, { maxSelections: 1 }), {}, 'radio'],
  ['an add-on among single choices', eggRow({}, { isMultiSelect: false }, addon), {}, 'stepper'],
  [
    'an add-on by size',
    eggRow({}, {}, { ...addon, pricingStrategy: 'SIZE_PRICE' }),
    {},
    'checkbox',
  ],
  ['one left for each unit', eggRow({}), { egg: 2 }, 'checkbox'],
  ['one left for two units', eggRow({}), { egg: 1 }, 'outOfStock'],
  ['chosen, and none left', eggRow({ Egg: 1 }, {}, addon), { egg: 0 }, 'stepper'],
])('the control on two units of an item: %s', (_, row, stock, control) => {
  expect(controlOf(row, allowanceOf(row.option, stock, 2))).toBe(control);
});

test.each<[string, Counts, OptionSelections | undefined, Counts]>([
  ['drops the others, and their counts', { Ham: 1, Kale: 3 }, undefined, { Egg: 1 }],
  ['is taken back by a second press', { Egg: 1 }, undefined, {}],
  ['with a size drops the others too', { Ham: 1 }, sizes, { Egg: 1 }],
  ['that was a default stays when it gets its size', { Egg: 1 }, sizes, { Egg: 1 }],
])('a single choice %s', (_, before, size, after) => {
  expect(countsOf(toggleSingle(eggRow(before), size))).toEqual(after);
});

test.each<[string, number, Counts, Counts | undefined]>([
  ['joins the others', 2, { Ham: 1 }, { Ham: 1, Egg: 1 }],
  ['is ignored when their units fill the group', 2, { Ham: 2 }, undefined],
  ['leaves a full group', 2, { Ham: 1, Egg: 1 }, { Ham: 1 }],
  ['knows no maximum of 0', 0, { Ham: 1 }, { Ham: 1, Egg: 1 }],
])('one choice of several %s', (_, maxSelections, before, after) => {
  expect(countsOf(toggleAmongOthers(eggRow(before, { maxSelections })))).toEqual(after);
});

test.each<[string, number, Counts, number, number, string | undefined]>([
  ['within a fraction of stock', 3, {}, 1, 1.5, undefined],
  ['beyond it', 3, { Egg: 1 }, 2, 1.5, 'stock'],
  ['in a full group', 3, { Egg: 1, Ham: 2 }, 2, Infinity, 'maximum'],
  ['beyond both', 1, { Egg: 1 }, 2, 1, 'stock'],
  ['lowered, though beyond both', 3, { Egg: 3 }, 2, -1, undefined],
  ['with a maximum of 0', 0, { Egg: 5 }, 6, Infinity, undefined],
])('the count of an add-on %s', (_, maxSelections, chosen, count, maxQuantity, limit) => {
  expect(limitOnCount(eggRow(chosen, { maxSelections }), count, maxQuantity)).toBe(limit);
});

describe('the groups below a pick', () => {
  const item = (name: string, more?: Partial<ModifierOption>) =>
    sampleOption(name, { defaultQuantity: 1, menuItemPosId: name, ...more });
  const dip = sampleGroup('Dip', [
    sampleOption('Salt', { defaultQuantity: 1 }),
    item('Aioli'),
    item('Salsa', { modifiers: ['Heat'] }),
  ]);
  const heat = sampleGroup('Heat', [item('Mild')]);
  const { groups } = termsWith(dip, heat);
  const row = eggRow({}, {}, { modifiers: ['Dip', 'Unknown', 'Heat'] });
  const counted = (from: OptionInGroup, count: number, stock: Counts = {}) =>
    withNestedDefaults({ ...from, value: withCount(from, count) }, stock, groups);

  test('get the defaults that are items in stock, at every depth', () => {
    const below = counted(row, 1, { Aioli: 0 }).Egg?.modifiers;
    expect(countsOf(below?.Dip)).toEqual({ Salsa: 1 });
    expect(countsOf(below?.Heat)).toEqual({ Mild: 1 });
    expect(countsOf(below?.Dip?.Salsa?.modifiers?.Heat)).toEqual({ Mild: 1 });
  });

  test('start over with a new count, while those of other options stay empty', () => {
    const emptied = { ...row, value: picks(row.modifier, { Egg: 1, Ham: 1 }, { Dip: {} }) };
    const { Egg, Ham } = counted(emptied, 2);
    expect(countsOf(Egg?.modifiers?.Dip)).toEqual({ Aioli: 1, Salsa: 1 });
    expect(Ham?.modifiers).toEqual({ Dip: {} });
    expect(countsOf(counted(emptied, 0))).toEqual({ Ham: 1 });
  });
});
