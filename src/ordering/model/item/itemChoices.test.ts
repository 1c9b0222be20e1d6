/*
 * Checks the choices for one item in three steps: which defaults are set, when a group counts as
 * complete, and how the result is worded. Sample groups and options are built by name, `picks`
 * makes selections from quantities, and `termsWith` supplies the groups that options refer to.
 */
import { describe, expect, test } from 'vitest';
import type { ModifierGroup } from '../orderMenu';
import { picks, sampleGroup, sampleOption, termsWith } from '../sampleChoices';
import type { GroupSelections } from '../selections';
import { createDefaultSelections } from './createDefaultSelections';
import { judgeGroups, judgePortions } from './itemChoices';
import { getModifierSummary } from './modifierLabels';
import { findInvalidModifier, isModifierValid } from './validity';

const byDefault = (name: string, more = {}) => sampleOption(name, { defaultQuantity: 1, ...more });

describe('defaults', () => {
  const two = (maxSelections: number) =>
    sampleGroup('Two', [byDefault('A'), byDefault('B')], { maxSelections });
  // Fried and Boiled draw on the same stock item, so with one egg left the first group takes it
  // and the second stays empty.
  const withEgg = (name: string) => sampleGroup(name, [byDefault(name, { menuItemPosId: 'egg' })]);

  test.each<[string, ModifierGroup[], number, string[][]]>([
    ['within the maximum', [two(1)], 0, [['A']]],
    ['a maximum of 0 is none', [two(0)], 0, [['A', 'B']]],
    [
      'the first group takes the last one',
      [withEgg('Fried'), withEgg('Boiled')],
      1,
      [['Fried'], []],
    ],
    ['nothing that is sold out', [withEgg('Fried')], -1, [[]]],
  ])('%s', (_, modifiers, egg, chosen) => {
    const defaults = createDefaultSelections(modifiers, { egg }, {});
    expect(Object.values(defaults).map((group) => Object.keys(group))).toEqual(chosen);
  });

  test('a group inside itself ends after 25 levels', () => {
    // “Gone” is not among the groups and is left out, while “Loop” leads back to itself through
    // depths 0 to 24, until depth 25 returns an empty record.
    const loop = sampleGroup('Loop', [byDefault('Again', { modifiers: ['Loop', 'Gone'] })]);
    const depthOf = (level: GroupSelections = {}): number =>
      level.Loop ? 1 + depthOf(level.Loop.Again?.modifiers) : 0;
    expect(depthOf(createDefaultSelections([loop], {}, termsWith(loop).groups))).toBe(25);
  });
});

describe('completeness', () => {
  const needs = (minSelections: number) => ({ requiredMode: 'REQUIRED', minSelections });
  const heat = sampleGroup('Heat', [sampleOption('Mild')], needs(1));
  const dip = sampleGroup('Dip', [sampleOption('Chili', { modifiers: ['Heat'] })]);
  const side = sampleGroup('Side', [sampleOption('Fries', { modifiers: ['Dip'] })]);
  const pair = sampleGroup('Pair', [sampleOption('Taco')], needs(2));
  const terms = termsWith(heat, dip, side, pair);
  // Chili is chosen, but Heat, the required group below it, is still empty. Dip itself is
  // optional, so it fails only through Heat.
  const chili = picks(dip, { Chili: 1 });

  test.each([
    ['too few', pair, picks(pair, { Taco: 1 }), false, 'Pair'],
    ['enough of one option', pair, picks(pair, { Taco: 2 }), true, 'Pair'],
    ['required, without a minimum', { ...pair, minSelections: 0 }, undefined, true, undefined],
    ['a minimum, but not required', { ...pair, requiredMode: 'OPTIONAL' }, {}, true, undefined],
    ['a nested group left open', dip, chili, false, 'Heat'],
    ['one further down', side, picks(side, { Fries: 1 }, { Dip: chili }), false, 'Dip'],
    [
      'a nested group filled',
      dip,
      picks(dip, { Chili: 1 }, { Heat: picks(heat, { Mild: 1 }) }),
      true,
      undefined,
    ],
  ])('%s', (_, group, selections, isValid, flagged) => {
    // For “one further down” Heat is the group left open, but the search from Side stops at Dip,
    // directly below Fries.
    expect(isModifierValid(group, selections, terms.groups)).toBe(isValid);
    expect(findInvalidModifier(group, selections, terms.groups)?.name).toBe(flagged);
  });

  test('an optional group holds up a portion, but not the item', () => {
    const half = { posId: 'half', name: 'Half', modifiers: [dip] };
    // Optional groups of a portion are judged too, so the open Heat below Chili makes the half
    // incomplete.
    expect(judgePortions([half], { half: { Dip: chili } }, terms).allPortionsValid).toBe(false);
    const item = judgeGroups([dip, heat], { Dip: chili, Heat: {} }, terms);
    // Among the item's own groups the optional Dip is passed over and only Heat is reported. Its
    // empty entry is dropped from the selections.
    expect(item.incompleteModifiers).toEqual([heat]);
    expect(item.modifierSelections).toEqual({ Dip: chili });
  });
});

describe('labels', () => {
  const crust = sampleGroup('Crust', [sampleOption('Crispy')]);
  const options = [
    byDefault('Cheese', { price: 1 }),
    sampleOption('Bacon', { price: 1, modifiers: ['Crust'] }),
    sampleOption('Rye'),
  ];

  test.each<[number | undefined, Record<string, number>, string]>([
    [5, { Bacon: 1, Cheese: 2 }, 'Extra Cheese (+$2.00), Bacon (+$1.00) (Crispy)'],
    [5, { Bacon: 3 }, '3x Bacon (+$3.00) (Crispy)'],
    [1, { Rye: 1 }, 'Swapped Rye'],
    [undefined, { Rye: 1 }, 'Rye'],
    [0, { Cheese: 0 }, 'No Cheese (+$0.00)'],
    [1, { Cheese: 0 }, ''],
  ])('of at most %s, %o', (maxSelections, quantities, label) => {
    const group = sampleGroup('Extras', options, { maxSelections });
    // Only Bacon names Crust, so only its label gets “(Crispy)”.
    const selections = picks(group, quantities, { Crust: picks(crust, { Crispy: 1 }) });
    // In the first case Bacon is picked first, yet Cheese leads, as the labels follow the order of
    // the group's options. Cheese has a default of 1, so 2 of it read “Extra”, at $2.00.
    expect(getModifierSummary(group, selections, termsWith(crust))).toEqual({
      name: 'Extras',
      label,
    });
  });
});
