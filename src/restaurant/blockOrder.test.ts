import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { blockOrder } from './blockOrder';

const usual = {
  balance: 29.99,
  isSelling: true,
  brandSlug: 'nonna',
  country: 'CAN',
  hasCredit: true,
};

test.each([
  ['a low balance is topped up first', {}, 'top-up locations experiences guides'],
  ['30 dollars are enough', { balance: 30 }, 'locations experiences top-up guides'],
  ['a sold-out group', { isSelling: false }, 'locations experiences top-up guides'],
  ['the voucher scheme', { brandSlug: 'vyn' }, 'locations experiences top-up guides'],
  ['the US has no top-up here', { country: 'US' }, 'locations experiences guides'],
  ['no experiences without credit', { hasCredit: false }, 'top-up locations guides'],
])('%s', (_, change, order) => {
  const { balance, isSelling, brandSlug, ...member } = { ...usual, ...change };
  const group = { conditionalBalance: money(balance), isSelling };
  expect(blockOrder({ group, location: { brandSlug }, ...member }).join(' ')).toBe(order);
});
