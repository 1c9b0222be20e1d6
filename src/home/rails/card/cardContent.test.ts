/*
 * Checks the choice and order of a card's pictures, its tag lines, the limit for high cash back
 * and the list of facts, all as plain functions without rendering.
 */
import { expect, test } from 'vitest';
import type { EntityTag } from '@/domain/entities';
import { cardPictures, cardTagLine, isHighCashback, trendingTagLine } from './cardContent';
import { metadataItems } from './metadataItems';

test('a card has the header and four pictures of the gallery, in the order of its seed', () => {
  const gallery = [...'abcdefg'].map((uri) => ({ full: { uri } }));
  // Joins the picture addresses to one string, such as H and four letters, so an order can be
  // compared at a glance.
  const order = (seed: number) =>
    cardPictures({ header: { uri: 'H' }, gallery }, 12, seed)
      .map(({ uri }) => uri)
      .join('');
  expect(order(5)).toMatch(/^H[a-g]{4}$/);
  expect(order(6)).not.toBe(order(5));
});

// The empty entry has neither size and drops out instead of leaving a gap.
test('a thumbnail stands in for a missing picture', () => {
  const thumbnail = { uri: 'small' };
  expect(cardPictures({ gallery: [{}, { thumbnail }] }, 12, 5)).toEqual([thumbnail]);
});

/** A capital letter is a featured tag. */
const tags = (letters: string) =>
  [...letters].map((name) => ({ id: name.charCodeAt(0), name, featured: name < 'a' }) as EntityTag);

// In the first case A belongs to both the restaurant and its brand but shows once. In the second
// only A is featured, so the card takes all distinct tags and cuts the five to four.
test.each([
  ['two featured tags stand alone', 'Ax', 'AB', 'A · B', 'A • B'],
  ['a card fills up a single featured tag', 'Ax', 'Axyzw', 'A · x · y · z', 'A'],
  ['no tags give no line', '', '', '', ''],
])('%s', (_, own, brand, onCard, inRow) => {
  const location = { tags: tags(own), brandTags: tags(brand) };
  expect([cardTagLine(location), trendingTagLine(location)]).toEqual([onCard, inRow]);
});

// The limit of 20 itself does not count. "$25 off" has no percentage to find, which gives NaN, and
// no comparison with NaN is true.
test.each([
  ['21% Back', true],
  ['20% Back', false],
  ['Up to 25%back', true],
  ['$25 off', false],
])('"%s" is high credit back: %s', (label, isHigh) => {
  expect(isHighCashback(label)).toBe(isHigh);
});

test.each([
  [{ rating: 3.5, status: 'unknown' }, []],
  [{ rating: 3.6, status: 'open', proximity: '1 mi' }, ['3.6', 'Open', '1 mi']],
  [{ rating: 4, status: 'closed', price: '$$' }, ['4.0', 'Closed', '$$']],
] as const)('the facts of %o', (facts, labels) => {
  expect(metadataItems(facts).map(({ label }) => label)).toEqual(labels);
});
