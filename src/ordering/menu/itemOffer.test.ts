import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { sampleGroup, sampleOption } from '../model/sampleChoices';
import { stockState, unitPrice } from './itemOffer';

const sizes = [sampleOption('Small', { price: 4.5 }), sampleOption('Large', { price: 6 })];
const terms = { orderTime: DateTime.fromMillis(0), groups: { Size: sampleGroup('Size', sizes) } };
const pricingRules = {
  sizeSpecificPricingId: 'Size',
  timeSpecificPricingRules: [],
  sizeSequencePricingRules: [{ sequencePrices: [{ price: 3 }, { price: 2 }] }],
};

test.each([
  ['the item’s own price', 'BASE_PRICE', 9, 9],
  ['the first of a sequence', 'SEQUENCE_PRICE', 9, 3],
  ['the first size', 'SIZE_PRICE', 0, 4.5],
  ['its own price, though it has sizes', 'SIZE_PRICE', 9, 9],
])('a tile shows %s', (_, pricingStrategy, price, shown) => {
  expect(unitPrice({ price, pricingStrategy, pricingRules }, terms)).toEqual(money(shown));
});

test.each([
  ['IN_STOCK', undefined, 9, 'plenty'],
  ['LOW_STOCK', undefined, 0, 'low'],
  ['OUT_OF_STOCK', undefined, 0, 'unavailable'],
  [3, 3, 2, 'low'],
  [3, 3, 3, 'unavailable'],
  [0, 0, 1, 'low'],
])(
  'a stock of %s, limited to %s, with %s in the basket: %s',
  (availability, maxQuantity, inBasket, state) => {
    expect(stockState({ availability, maxQuantity }, inBasket)).toBe(state);
  },
);
