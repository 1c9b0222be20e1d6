import { expect, test } from 'vitest';
import type { PricingRules } from '../orderMenu';
import { picks, sampleGroup, sampleOption, termsWith } from '../sampleChoices';
import { calculatePricingRule } from './calculatePricingRule';
import { calculateModifierSelectionPrices } from './optionPrices';
import { transformModifierSelectionsToIndex } from './sizePricing';

const none: PricingRules = { timeSpecificPricingRules: [], sizeSequencePricingRules: [] };

const sequence = (prices: number[], sizeId?: string) => ({
  sizeId,
  sequencePrices: prices.map((price) => ({ price })),
});
const falling = { ...none, sizeSequencePricingRules: [sequence([1, 0.75, 0.5])] };
const bySize = {
  ...none,
  sizeSpecificPricingId: 'Size',
  sizeSequencePricingRules: [sequence([1], 'Small'), sequence([3, 2], 'Large')],
};
const timed = (...ends: string[]) => ({
  ...none,
  timeSpecificPricingRules: ends.map((end, index) => ({
    basePrice: 10 + index,
    timeSpecificPrice: 4.35 + index,
    schedule: [{ days: ['MONDAY'], timeRanges: [{ start: '09:00', end }] }],
  })),
});

const size = sampleGroup('Size', [sampleOption('Small'), sampleOption('Large', { price: 2 })]);
const large = picks(size, { Large: 1 });

test.each([
  ['the first two of a sequence', 'SEQUENCE_PRICE', falling, 2, 0, 1.75],
  ['past its end', 'SEQUENCE_PRICE', falling, 2, 2, 1],
  ['no units', 'SEQUENCE_PRICE', falling, 0, 0, 0],
  ['no sequence', 'SEQUENCE_PRICE', none, 2, 0, 0],
  ['the chosen size’s sequence', 'SIZE_SEQUENCE_PRICE', bySize, 3, 0, 7],
  ['no size chosen', 'SIZE_SEQUENCE_PRICE', { ...bySize, sizeSpecificPricingId: 'Cup' }, 1, 0, 0],
  ['no size chosen, and a rule without one', 'SIZE_SEQUENCE_PRICE', falling, 1, 0, 1],
  ['the time rule that is active', 'TIME_SPECIFIC_PRICE', timed('12:00', '13:00'), 3, 0, 16.05],
  ['none is active', 'TIME_SPECIFIC_PRICE', timed('12:00', '11:00'), 2, 0, 20],
  ['no time rule', 'TIME_SPECIFIC_PRICE', none, 1, 0, 0],
  ['another strategy', 'SIZE_PRICE', falling, 1, 0, undefined],
  ['no rules', 'SEQUENCE_PRICE', undefined, 1, 0, undefined],
])('a rule’s price: %s', (_, strategy, rules, count, offset, price) => {
  const { orderTime } = termsWith();
  const found = calculatePricingRule(orderTime, count, offset, strategy, rules, { Size: large });
  expect(found?.value).toBe(price);
});

const byGroup = { price: 9, pricingStrategy: 'GROUP_PRICE', pricingRules: none };
const toppings = sampleGroup(
  'Toppings',
  [
    sampleOption('Fixed', { ...byGroup, pricingStrategy: 'BASE_PRICE' }),
    sampleOption('Ham', byGroup),
    sampleOption('Ruleless', { ...byGroup, pricingRules: undefined }),
  ],
  { pricingStrategy: 'SEQUENCE_PRICE', pricingRules: falling },
);
const sides = sampleGroup('Sides', [
  sampleOption('Salad', { ...byGroup, price: 1, pricingStrategy: 'SIZE_PRICE' }),
]);
const sized = transformModifierSelectionsToIndex(large);

test.each([
  ['by the group’s rule', { Toppings: picks(toppings, { Ham: 3 }) }, 2.25],
  ['places go by the menu’s order', { Toppings: picks(toppings, { Ham: 1, Fixed: 2 }) }, 18.5],
  [
    'an option without rules costs its own price',
    { Toppings: picks(toppings, { Ruleless: 2 }) },
    18,
  ],
  ['nested choices count once', { Toppings: picks(toppings, { Fixed: 2 }, { Size: large }) }, 20],
  ['a size comes on top of the option’s price', { Sides: picks(sides, { Salad: 1 }, sized) }, 3],
  ['a group that the menu lacks', { Gone: picks(toppings, { Fixed: 1 }) }, 0],
])('the price of choices: %s', (_, selections, price) => {
  const terms = termsWith(toppings, sides, size);
  expect(calculateModifierSelectionPrices(terms, selections).value).toBe(price);
});
