import { expect, test } from 'vitest';
import type { Brand, BrandGroup } from '@/domain/entities';
import type { CreditOption } from '@/store/records/cash';
import { bonusRangeText, brandsToGift } from './groupRules';

test.each([
  [[10], 'Re-up and get $10 Bonus'],
  [[10, 25, 1250], 'Re-up and get $10-$1250 Bonus'],
])('bonuses of %j', (bonuses, text) => {
  expect(bonusRangeText(bonuses.map((bonusAmount) => ({ bonusAmount })))).toBe(text);
});

const brands = [{ id: 1 } as Brand];
const creditOptions = [{ id: 11 } as CreditOption];

test.each([
  ['with credit on sale', { isSelling: true, creditOptions }, brands],
  ['that has never sold any', { isSelling: true, creditOptions: [] }, []],
  ['that is sold out, though the member has a balance', { isSelling: false, creditOptions }, []],
])('gifts on offer for a group %s', (_, group, offered) => {
  expect(brandsToGift([{ ...group, balance: 20, brands } as BrandGroup])).toEqual(offered);
});
