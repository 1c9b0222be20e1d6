import { expect, test } from 'vitest';
import { applyMask, EXPIRY_MASK } from './inputMask';

const date = '[00]/[00]/[0000]';
const giftCode = '[_______]{-}[____]{-}[_______]';

test.each([
  ['a sign is put in with the digit after it', date, '123', '12/3'],
  ['it goes away with that digit', date, '12/', '12'],
  ['a text that already has its signs', date, '12/31/1990', '12/31/1990'],
  ['a date without its zeros', date, '4/3/1990', '04/03/1990'],
  ['a month is typed with its sign', EXPIRY_MASK, '1/', '01'],
  ['so it comes from another app', EXPIRY_MASK, '1/30', '01/30'],
  ['a card that is good until a whole year', EXPIRY_MASK, '01/2030', '01/30'],
  ['letters and further digits are refused', date, '1a2-31 1990 5', '12/31/1990'],
  ['letters and digits, as they were typed', giftCode, 'abcDEF712', 'abcDEF7-12'],
  ['a pasted code with blanks', giftCode, ' ABCDEFG 1234 HIJKLMN ', 'ABCDEFG-1234-HIJKLMN'],
  ['digits that may be missing', '[0000] [0099]', '12345', '1234 5'],
])('%s', (_, mask, typed, shaped) => {
  expect(applyMask(mask, typed)).toBe(shaped);
});

test('the digits move up when one is taken out of the middle', () => {
  expect(applyMask(date, '1/31/1990', '12/31/1990')).toBe('13/11/990');
  expect(applyMask(date, '1/31/1990', '04/03/1990')).toBe('01/31/1990');
});

test('a year is typed key by key, with its century', () => {
  const type = (shown: string, key: string) => applyMask(EXPIRY_MASK, shown + key, shown);
  expect([...'1/2030'].reduce(type, '')).toBe('01/30');
  expect([...'1230'].reduce(type, '')).toBe('12/30');
});
