/*
 * Checks which section counts as read on a screen 600 high.
 */
import { expect, test } from 'vitest';
import { sectionInView } from './sectionPlaces';

test.each([
  ['at the very top the first, however many are in view', [100, 100, 900], 0, 0],
  ['the lowest that shows whole', [100, 100, 100, 900], 10, 2],
  ['a short one below a tall one, once it shows whole', [900, 100, 900], 400, 1],
  ['of two tall ones the upper, while it fills most of the screen', [900, 900], 500, 0],
  ['and then the lower', [900, 900], 700, 1],
])('%s', (_, heights, offset, index) => {
  // With two sections of 900 none shows whole, so the screen's middle decides: offset 500 puts it
  // at 800, offset 700 at 1000.
  expect(sectionInView(heights, offset, 600)).toBe(index);
});
