import { expect, test } from 'vitest';
import { getCardFormat, validateCardNumber, validateCVV, validateExpiry } from './cardValidation';

const NOT_VALID = 'This expiration date is not valid';
const nextYear = String(new Date().getFullYear() + 1).slice(2);

test.each([
  [`03/${nextYear}`, true],
  ['', false],
  ['0', false],
  ['03', false],
  [`13/${nextYear}`, NOT_VALID],
  ['04/23', NOT_VALID],
  ['12/20', NOT_VALID],
])('the expiry "%s" gives %j', (text, verdict) => {
  expect(validateExpiry(text)).toBe(verdict);
});

test.each([
  ['378282246310005', '[0000] [000000] [00000]', '1234', true],
  ['4242424242424241', '[0000] [0000] [0000] [0000] [999]', '123', false],
  ['36227206271667', '[0000] [0000] [0000] [0099]', '123', true],
  ['4', '[0000] [0000] [0000] [0000]', '123', false],
  ['Visa *4242', '[0000] [0000] [0000] [0000]', '123', true],
])('the number %s', (number, mask, cvv, isValid) => {
  expect(getCardFormat(number).mask).toBe(mask);
  expect(validateCardNumber(number)).toBe(isValid);
  expect([validateCVV(cvv, number), validateCVV(cvv.slice(1), number)]).toEqual([true, false]);
});
