/*
 * Runs lists of events through `reduceSelection`, beginning with `firstSelection`, and compares
 * the marked category with the one the list is sent to.
 */
import { expect, test } from 'vitest';
import { firstSelection, reduceSelection, type SelectionEvent } from './menuSelection';

const dragged: SelectionEvent = { type: 'dragged' };
const chip = (categoryIndex: number): SelectionEvent => ({ type: 'chosen', categoryIndex });
const seen = (categoryIndex: number): SelectionEvent => ({ type: 'sectionSeen', categoryIndex });

test.each([
  ['a chip moves the list', [chip(3)], 3, 3],
  ['sections that pass on the way there are not marked', [chip(3), seen(1)], 3, 3],
  [
    'the mark follows the member, and the list is left to them',
    [chip(3), dragged, seen(1)],
    1,
    undefined,
  ],
  ['a chip pressed during a fling wins', [dragged, seen(1), chip(4), seen(2)], 4, 4],
])('%s', (_, events, marked, scrolledTo) => {
  // In the third case `chip(3)` sets both to 3, the drag drops the destination, and only then may
  // `seen(1)` move the mark to 1.
  const { selectedMenu, destination } = events.reduce(reduceSelection, firstSelection);
  expect([selectedMenu.categoryIndex, destination?.categoryIndex]).toEqual([marked, scrolledTo]);
});
