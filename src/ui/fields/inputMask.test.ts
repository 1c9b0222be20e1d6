import { expect, test } from 'vitest';
import { applyMask } from './inputMask';

const date = '[00]/[00]/[0000]';
const giftCode = '[_______]{-}[____]{-}[_______]';

test.each([
  ['a sign is put in with the digit after it', date, '123', '12/3'],
  ['it goes away with that digit', date, '12/', '12'],
  ['a text that already has its signs', date, '12/31/1990', '12/31/1990'],
  ['a digit taken out of the middle', date, '1/31/1990', '13/11/990'],
  ['letters and further digits are refused', date, '1a2-31 1990 5', '12/31/1990'],
  ['letters and digits, as they were typed', giftCode, 'abcDEF712', 'abcDEF7-12'],
  ['a pasted code with blanks', giftCode, ' ABCDEFG 1234 HIJKLMN ', 'ABCDEFG-1234-HIJKLMN'],
  ['digits that may be missing', '[0000] [0099]', '12345', '1234 5'],
])('%s', (_, mask, typed, shaped) => {
  expect(applyMask(mask, typed)).toBe(shaped);
});
