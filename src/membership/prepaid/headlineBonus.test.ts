import { expect, test } from 'vitest';
import { headlineBonus } from './headlineBonus';

test.each([
  [[5, 27.5], 25],
  [[5, 50], 50],
  [[4], 0],
  [[], 0],
])('bonuses of %j are advertised as %d', (bonuses, headline) => {
  expect(headlineBonus(bonuses.map((bonusAmount) => ({ bonusAmount })))).toBe(headline);
});
