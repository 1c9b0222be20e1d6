/*
 * Checks how applyMask shapes a date, a card's expiry and a gift code, first as one entry into an
 * empty field, then as edits of shown text. For an edit the former text goes in as the third
 * argument, by which typing, pasting and deleting are told apart. Key by key cases feed each
 * result back in as the next former text.
 */
import { expect, test } from 'vitest';
import { applyMask, EXPIRY_MASK } from './inputMask';

const date = '[00]/[00]/[0000]';
const giftCode = '[_______]{-}[____]{-}[_______]';

test.each([
  ['a sign is put in with the digit after it', date, '123', '12/3'],
  ['it goes away with that digit', date, '12/', '12'],
  ['a text that already has its signs', date, '12/31/1990', '12/31/1990'],
  ['a date without its zeros', date, '4/3/1990', '04/03/1990'],
  ['a date with dots', date, '4.5.1990', '04/05/1990'],
  ['a date with hyphens', date, '4-5-1990', '04/05/1990'],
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

test.each([
  ['a month of two digits', date, '04/30/1990', '04', '11', '11/30/1990'],
  ['a month of one digit', date, '04/30/1990', '04', '5', '05/30/1990'],
  ['a month that could get a second digit', date, '04/30/1990', '04', '3', '03/30/1990'],
  ['a month with its sign', date, '04/30/1990', '04', '1/', '01/30/1990'],
  ['a day', date, '04/30/1990', '30', '21', '04/21/1990'],
  ['a month before the date is whole', date, '04/30/19', '04', '12', '12/30/19'],
  ['the month of a card', EXPIRY_MASK, '09/29', '09', '11', '11/29'],
])('%s is typed over the old one', (_, mask, shown, marked, keys, result) => {
  const [before = '', after = ''] = shown.split(marked);
  // Each key goes in before the last `after.length` signs. For "12" over "04/30/19", "1" gives
  // "13/01/9"; "2" then makes "123/01/9", which is shaped to "12/30/19". `after` must not be
  // empty, as slice(-0) takes the whole text.
  const press = (text: string, key: string, index: number) => {
    const start = index === 0 ? before : text.slice(0, -after.length);
    return applyMask(mask, start + key + text.slice(-after.length), text);
  };
  expect([...keys].reduce(press, shown)).toBe(result);
});

// Both end in "5/1990", so only "4/" differs. As that is more than one sign, the 5 gets its zero
// too; else "04/51/990" would come out.
test('a whole date is pasted over another that ends alike', () => {
  expect(applyMask(date, '4/5/1990', '11/05/1990')).toBe('04/05/1990');
});

// A pure deletion gets no zeros: the digits 1311990 fill the slots anew. The second text differs
// in "1/31" and so counts as pasted.
test('the digits move up when one is taken out of the middle', () => {
  expect(applyMask(date, '1/31/1990', '12/31/1990')).toBe('13/11/990');
  expect(applyMask(date, '1/31/1990', '04/03/1990')).toBe('01/31/1990');
});

// The century goes once a digit follows it: "01/20" stays, then "01/203" becomes "01/3".
test('a year is typed key by key, with its century', () => {
  const type = (shown: string, key: string) => applyMask(EXPIRY_MASK, shown + key, shown);
  expect([...'1/2030'].reduce(type, '')).toBe('01/30');
  expect([...'1230'].reduce(type, '')).toBe('12/30');
});
