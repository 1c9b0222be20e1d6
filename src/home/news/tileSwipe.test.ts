/*
 * Pins the limits of swipeDirection: exactly 100 and 1000 still return the tile, while going
 * beyond either one dismisses it.
 */
import { expect, test } from 'vitest';
import { swipeDirection } from './tileSwipe';

test.each([
  ['at both limits it returns', 100, 1000, undefined],
  ['far enough to the left', -101, 0, 'left'],
  ['fast enough', 20, 1001, 'right'],
  ['the side goes by the distance, also against the speed', 5, -1500, 'right'],
])('%s', (_, distance, speed, direction) => {
  expect(swipeDirection(distance, speed)).toBe(direction);
});
