import { expect, test } from 'vitest';
import { brandSentence, withRedeemableTimes } from './offerAlertText';

const brand = (name: string, locationCount = 1, groupId = 1) => ({
  name,
  groupId,
  groupName: 'Harbor',
  locations: Array.from({ length: locationCount }),
});
const [a, b, c, d] = [brand('A'), brand('B'), brand('C'), brand('D')];

test.each([
  ['Spend at 2,100+ restaurants, bars & cafes on Savora', []],
  ['Spend at A.', [a]],
  ['Spend at any of the A locations.', [brand('A', 3)]],
  ['Spend at any of the Harbor venues, including A.', [brand('A', 0)]],
  ['Spend at any of the Harbor venues, including A and B.', [a, b]],
  ['Spend at any of the Harbor venues, including A, B, C.', [a, b, c]],
  ['Spend at 5 brands on Savora, including A, B, C, and 2 more', [a, b, c, d, brand('E', 1, 2)]],
])('%s', (sentence, brands) => {
  expect(brandSentence(brands, 'Savora')).toBe(sentence);
});

test.each(['Spend at A', 'Spend at A.'])('the days follow "%s" after one full stop', (sentence) => {
  const days = { redeemableDetails: 'Redeemable Monday', redeemableDetailsShort: 'Redeemable Mon' };
  expect(withRedeemableTimes(sentence, days)).toBe('Spend at A.\n\nRedeemable Mon');
});
