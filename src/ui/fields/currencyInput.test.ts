/*
 * Checks how amounts are read, how typed digits move through the cents, and how a running entry
 * decides between a new amount and more digits. The sequences of keys go through a small model of
 * a phone's field, which keeps the raw text apart from the amount to be drawn.
 */
import { expect, test } from 'vitest';
import { formatCurrency } from '@/core/money';
import { amountTyping, parseCurrencyInput, typedAmount } from './currencyInput';

test.each([
  [1234.5, '$1,234.50', 1234.5],
  [0, '$0.00', 0],
  ['$1,005', '$1,005', 1005],
  ['none', 'none', null],
])('%j stands in the field as %j', (amount, label, value) => {
  expect(parseCurrencyInput(amount)).toEqual({ label, value });
});

// The separators are ignored and the digits counted as cents: '$1.999' is 1999 cents, or 19.99.
// The full field has ten digits, of which the first nine stay.
test.each([
  ['a digit is added', '$1.999', '$19.99', 19.99],
  ['one is taken away', '$19.9', '$1.99', 1.99],
  ['a letter changes nothing', '$1.99x', '$1.99', 1.99],
  ['a full field takes no more', '$1,234,567.891', '$1,234,567.89', 1234567.89],
  ['all is deleted', '', '', null],
])('%s', (_, text, label, value) => {
  expect(typedAmount(text)).toEqual({ label, value });
});

/** What a phone's field makes of keys. It draws our amount only at a blank; "<" takes a sign away, "=" marks the digits. */
function typeInto(standing: string, keys: string[]) {
  const typing = amountTyping();
  // Showing it as not focused makes the amount one that wasn't typed, so the first digit replaces
  // it.
  typing.show(standing, false);
  let [text, shown] = [standing, standing];
  for (const key of keys) {
    if (key === ' ') text = shown;
    else if (key === '=') text = '$';
    else {
      text = key === '<' ? text.slice(0, -1) : text + key;
      shown = formatCurrency(typing.type(text).value);
    }
    // The new amount is announced after each key, even while the raw text still holds the old one.
    // This is how the late drawing comes about.
    typing.show(shown, true);
  }
  return shown;
}

test.each([
  ['the first digit starts a new amount', '$9.18', '5 0 0 ', '$5.00'],
  ['the next keys come before the first is drawn', '$9.18', '500 0 0 ', '$500.00'],
  ['a slip is mended before it is drawn', '$9.18', '5<20 0 ', '$2.00'],
  ['the same amount is typed again, and more', '$1.00', '1 0 0 0 0 ', '$100.00'],
  ['so it is before any of it is drawn', '$1.00', '10000 ', '$100.00'],
  ['a double tap has marked the digits', '$9.18', '=3 1 0 0 ', '$31.00'],
  ['so it has, and the phone draws late', '$0.00', '=3100 ', '$31.00'],
  ['a letter changes nothing', '$9.18', 'x ', '$9.18'],
  ['backspace takes one away, and what follows is added', '$9.18', '< 5 0 ', '$91.50'],
])('%s', (_, standing, keys, shown) => {
  expect(typeInto(standing, [...keys])).toBe(shown);
});

// The pasted text is a single entry of the array, so it arrives in one step instead of key by key.
test.each(['$12', '12.00', ' $ 12 ', '$12.0'])('%j is pasted as it is written', (written) => {
  expect(typeInto('$9.18', [written])).toBe('$12.00');
  expect(typeInto('$9.18', ['5', ' ', written])).toBe('$12.00');
});

// The $100.00 differs from the $0.05 just typed, so it counts as put there from outside. Were it
// kept, the added 2 would give 1000.02.
test('an amount that a button puts into the field makes way as well', () => {
  const typing = amountTyping();
  typing.show('$0.00', true);
  typing.type('$0.005');
  typing.show('$0.05', true);
  typing.show('$100.00', true);
  expect(typing.type('$100.002').value).toBe(0.02);
});
