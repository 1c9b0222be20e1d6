import { expect, test } from 'vitest';
import { addressLine2Validator } from './addressLine2Validator';

test.each([
  ['', true],
  ["Apt. #3-B/4 O'Neil & Co @5%", true],
  [` ${'a'.repeat(30)} `, true],
  ['a'.repeat(31), 'Must be less than 30 characters.'],
  ['Apt 3, rear', 'Address contains invalid characters.'],
])('"%s"', (text, result) => {
  expect(addressLine2Validator(text)).toBe(result);
});
