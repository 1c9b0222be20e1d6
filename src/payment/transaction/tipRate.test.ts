import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { tipAtRate } from './tipRate';

const ticket = { tipCalculationBase: money(100) };

test.each([
  ['the whole bill, however small a discount makes it', false, { ticket }, 20],
  ['a part whose own base is still being read', false, { ticket, partialContribution: 40 }, 8],
  ['all of a part that is more than the base', true, { ticket, partialContribution: 110 }, 22],
  ['a bill that is no longer split', true, { ticket }, 20],
  ['no bill', true, {}, undefined],
])('a tip of 20 %% of %s', (_, ofPart, bill, tip) => {
  expect(tipAtRate({ share: 0.2, ofPart }, bill)).toBe(tip);
});
