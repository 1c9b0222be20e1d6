import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { getAffordableCheckAverages, mapFlagToVariant } from './paySuccessVariant';

test.each([
  [true, 'next_spot', 'next_stop'],
  [true, 'counter', 'counter'],
  [false, 'counter', 'control'],
  [true, 'next_stop', 'control'],
  [true, undefined, 'control'],
])('a flag that is %s with the variant %s gives %s', (active, variant, shown) => {
  expect(mapFlagToVariant({ active, variant })).toBe(shown);
});

test.each([
  [4.99, []],
  [5, ['very_low']],
  [30, ['very_low', 'low', 'mid']],
  [100, ['very_low', 'low', 'mid', 'high', 'very_high']],
])('$%d covers %j', (balance, tiers) => {
  expect(getAffordableCheckAverages(money(balance))).toEqual(tiers);
});
