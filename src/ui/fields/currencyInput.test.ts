import { expect, test } from 'vitest';
import { parseCurrencyInput, typedAmount } from './currencyInput';

test.each([
  [1234.5, '$1,234.50', 1234.5],
  [0, '$0.00', 0],
  ['$1,005', '$1,005', 1005],
  ['none', 'none', null],
])('%j stands in the field as %j', (amount, label, value) => {
  expect(parseCurrencyInput(amount)).toEqual({ label, value });
});

test.each([
  ['a digit is added', '$1.999', '$19.99', 19.99],
  ['one is taken away', '$19.9', '$1.99', 1.99],
  ['a letter changes nothing', '$1.99x', '$1.99', 1.99],
  ['a full field takes no more', '$1,234,567.891', '$1,234,567.89', 1234567.89],
  ['all is deleted', '', '', null],
])('%s', (_, text, label, value) => {
  expect(typedAmount(text)).toEqual({ label, value });
});
