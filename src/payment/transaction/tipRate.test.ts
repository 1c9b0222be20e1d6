import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { tipAtRate } from './tipRate';

const ticket = { tipCalculationBase: money(100) };

test.each([
  ['the whole bill, however small a discount makes it', { ticket }, 20],
  ['a part of the bill', { ticket, partialContribution: 40 }, 8],
  ['a part that is more than the bill’s own base', { ticket, partialContribution: 110 }, 22],
  ['no bill', {}, undefined],
])('a tip of 20 %% of %s', (_, bill, tip) => {
  expect(tipAtRate(0.2, bill)).toBe(tip);
});
