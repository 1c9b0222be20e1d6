import { expect, test } from 'vitest';
import { getSeededRandom, normalizeSeed, shuffleTopItems } from './seededShuffle';

test.each([
  ['a text', 'abc', 96_354],
  ['the empty text', '', 1],
  ['a negative fraction', -7.5, 8],
  ['zero', 0, 1],
  ['a time in milliseconds', 1_700_000_000_000, 1_340_435_223],
  ['no finite number', Number.POSITIVE_INFINITY, 1],
])('the seed of %s', (_, seed, state) => {
  expect(normalizeSeed(seed)).toBe(state);
});

test('a seed gives the same numbers everywhere', () => {
  expect(Array.from({ length: 4 }, getSeededRandom('abc'))).toEqual([
    0.16583904592864127, 0.21660477129426298, 0.7289327543498322, 0.31299131346213754,
  ]);
});

test.each([
  ['all of five', 'ABCDE', 5, 'BDCEA'],
  ['the first five of seven', 'ABCDEFG', 5, 'BDCEAFG'],
  ['all of fewer than are asked for', 'ABC', 5, 'BCA'],
  ['none for a negative count', 'ABCDE', -1, 'ABCDE'],
])('a shuffle moves %s', (_, items, count, order) => {
  expect(shuffleTopItems(Object.freeze([...items]), count, 'abc').join('')).toBe(order);
});
