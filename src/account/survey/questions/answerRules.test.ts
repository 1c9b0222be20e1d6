/*
 * Pins down the arithmetic behind the dial, the ranking and the list of shown options, without
 * drawing a component.
 */
import { expect, test } from 'vitest';
import { type Scale, startValue, valueAbove } from './dialValue';
import { fullRanking, moved } from './ranking';
import { shownOptions } from './shownOptions';

const scale: Scale = [5, 60];
const letters = (text: string) => [...text];

// Offset 0 is half the arc: 5 + 55 * 0.5 = 32.5, so 33. Offset 0.5 is two thirds of it, so 42; by
// width it would be 46. Beyond 1 or -1 acos gives NaN, hence the clamping.
test.each([
  ['above the centre a half rounds up', 0, 33],
  ['the arc is followed, not its width', 0.5, 42],
  ['left of the arc', -1.3, 5],
  ['right of the arc', 1.3, 60],
])('the dial: %s', (_, offset, minutes) => {
  expect(valueAbove(offset, scale)).toBe(minutes);
});

test.each([
  ['the stored answer', [25], 20, 25],
  ['the question’s default', [], 20, 20],
  ['ten without either', [], undefined, 10],
  ['the end of a scale that has become shorter', [90], 20, 60],
])('the dial starts at %s', (_, selections, usual, minutes) => {
  expect(startValue({ default: usual, scale }, { slug: 'distance', selections })).toBe(minutes);
});

test.each([
  ['nothing ranked stays nothing', '', ''],
  ['the rest follows in the question’s order', 'c', 'cabd'],
])('a ranking: %s', (_, ranked, stored) => {
  expect(fullRanking(letters('abcd'), letters(ranked))).toEqual(letters(stored));
});

// For 'a' moved by -1 the place is held at 0, as slice would count a negative one from the end.
test.each([
  ['b', -1, 'bac'],
  ['b', 1, 'acb'],
  ['a', -1, 'abc'],
  ['c', 1, 'abc'],
])('%s moved by %i gives %s', (option, places, ranked) => {
  expect(moved(letters('abc'), option, places)).toEqual(letters(ranked));
});

// In the last case 'b' is already among the first ten, so only 'l' is added.
test.each([
  ['nine options have no "+"', 'abcdefghi', '', 'abcdefghi', '', false],
  ['ten have one', 'abcdefghij', '', 'abcdefghij', '', true],
  ['a stored option joins the first ten', 'abcdefghijklmn', 'lb', 'abcdefghijl', 'kmn', true],
])('%s', (_, options, stored, shown, more, offersMore) => {
  expect(shownOptions(letters(options), letters(stored))).toEqual({
    shown: letters(shown),
    more: letters(more),
    offersMore,
  });
});
