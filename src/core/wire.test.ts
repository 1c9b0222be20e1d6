/*
 * Pins what the readers make of values of the wrong kind: single readers give undefined, lists
 * drop what fails, and a required list throws.
 */
import { expect, test } from 'vitest';
import { money } from './money';
import { dateOf, idOf, listOf, moneyOf, numberOf, requiredListOf, textOf } from './wire';

// Number() turns a blank text and an empty list into 0 and true into 1, so these rows fail if a
// reader converts without checking the kind first.
test.each([
  ['a decimal text is a number', numberOf, '9.99', 9.99],
  ['zero is a number', numberOf, 0, 0],
  ['a blank text is not zero', numberOf, ' ', undefined],
  ['an empty list is not zero', numberOf, [], undefined],
  ['true is not one', numberOf, true, undefined],
  ['an amount is money', moneyOf, '12.50', money(12.5)],
  ['a word is no money', moneyOf, 'free', undefined],
  ['a number is a text', textOf, 78701, '78701'],
  ['a record is no text', textOf, { en: 'Hello' }, undefined],
  ['a moment is a date', dateOf, '2025-03-01T12:00:00Z', new Date('2025-03-01T12:00:00Z')],
  ['a number is no date', dateOf, 2025, undefined],
])('%s', (_, read, value, expected) => {
  expect(read(value)).toEqual(expected);
});

test('a bad record costs that record alone', () => {
  // Null is skipped before the converter could destructure it; the record with an object as id and
  // the text "x" make idOf throw, which listOf turns into a gap.
  const records: { id: unknown }[] = JSON.parse('[{"id":1}, null, {"id":{}}, "x", {"id":"2"}]');
  expect(listOf(records, ({ id }) => idOf(id))).toEqual([1, 2]);
});

test.each(['null', '"text"', '{}'])('%s is an empty list, unless a list is required', (json) => {
  expect(listOf(JSON.parse(json), textOf)).toEqual([]);
  expect(() => requiredListOf(JSON.parse(json), textOf)).toThrow();
});
