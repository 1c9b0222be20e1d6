import { expect, test } from 'vitest';
import { getStarFillingPercentages } from './starFilling';

test.each([
  [3.25, [100, 100, 100, 25, 0]],
  [4.1, [100, 100, 100, 100, 9]],
  [5.5, [100, 100, 100, 100, 100]],
  [-0.5, [0, 0, 0, 0, 0]],
])('a rating of %d', (rating, stars) => {
  expect(getStarFillingPercentages(rating)).toEqual(stars);
});
