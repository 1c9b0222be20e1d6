/*
 * Checks where each picture stands at a given scroll, and which page a drag ends on.
 */
import { expect, test } from 'vitest';
import { pageAfterDrag, pictureOffset } from './paging';

// The width is 100. At a scroll of 250 the first of three would stand at -250; a full round of 300
// brings it to 50.
test.each([
  ['at rest the last picture waits left of the first', 3, 0, [0, 100, -100]],
  ['beyond the last the first comes in', 3, 250, [50, 150, -50]],
  ['before the first the last comes in', 3, -50, [50, 150, -50]],
  ['of two pictures the other one comes from the right', 2, 30, [-30, 70]],
  ['or from the left', 2, -30, [30, -70]],
  ['a single picture stays in its frame', 1, 0, [0]],
])('%s', (_, count, scrollX, offsets) => {
  expect(offsets.map((_, index) => pictureOffset(index, count, 100, scrollX))).toEqual(offsets);
});

// Each drag starts on page 2. A distance of 40 or a speed of 400 turns the page, and even 700
// turns only one.
test.each([
  ['short and slow', -39, -399, 300, 2],
  ['far enough', -40, 0, 300, 3],
  ['quick enough', 10, 400, 300, 1],
  ['across two pictures', -700, 0, 300, 3],
  ['before the width is known', -100, -900, 0, 2],
])('a drag that is %s', (_, translationX, velocityX, width, page) => {
  expect(pageAfterDrag(2, width, { translationX, velocityX })).toBe(page);
});
