import { expect, test } from 'vitest';
import { formatCurrency, money, percent, sum, toCents } from './money';

test.each([
  ['whole, cents not forced', 12, false, '$12'],
  ['broken, cents not forced', 12.5, false, '$12.50'],
  ['thousands', 1234.5, true, '$1,234.50'],
  ['nothing, cents not forced', 0, false, '$0'],
  ['nothing, cents forced', undefined, true, '$0.00'],
  ['decimal text', '1000.00', false, '$1,000'],
  ['owed', -5, true, '-$5.00'],
  ['money itself', money(3.2), false, '$3.20'],
])('the text of an amount: %s', (_, value, forceCents, text) => {
  expect(formatCurrency(value, forceCents)).toBe(text);
});

test.each([
  [0.07, 7],
  ['0.14', 14],
  [0.28, 28],
  [0.55, 55],
  [0.125, 12.5],
])('%s is %s percent', (fraction, whole) => {
  expect(percent(fraction)).toBe(whole);
});

test.each([
  [19.99, 1999],
  ['1.10', 110],
  [1.005, 101],
])('%s dollars are %s whole cents', (dollars, cents) => {
  expect(toCents(dollars)).toBe(cents);
});

test('a sum is exact, numbers and texts mixed', () => {
  expect(sum([0.1, 0.2, '0.30']).value).toBe(0.6);
});
