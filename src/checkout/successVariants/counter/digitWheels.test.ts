/*
 * Checks the wheels by the amounts they would show before and after a count.
 */
import { expect, test } from 'vitest';
import { getDigitPositions, wheelCells } from './digitWheels';

/** What the wheels read at their first or last cell; "_" is a place that is still blank. */
const reading = (end: number, start: number, cell: 0 | -1) =>
  getDigitPositions(end, start)
    .map(({ placeValue, startScroll, totalDistance, isLeading, commaAfter }) => {
      const digit = isLeading && cell === 0 ? '_' : wheelCells(startScroll, totalDistance).at(cell);
      return `${placeValue === 0.1 ? '.' : ''}${digit}${commaAfter ? ',' : ''}`;
    })
    .join('');

// From 9.99 to 10.29 the tens place starts blank. 1.15 times 100 falls just short of 115 in
// floating point, so plain flooring would end on 1.14.
test.each([
  [0, 12.34, '__.00', '12.34'],
  [0, 0.45, '0.00', '0.45'],
  [0, 1234.56, '_,___.00', '1,234.56'],
  [9.99, 10.29, '_9.99', '10.29'],
  [0, 1.15, '_.00', '1.15'],
])('a count from %d to %d turns from %s to %s', (start, end, first, last) => {
  expect([reading(end, start, 0), reading(end, start, -1)]).toEqual([first, last]);
});

test('a short turn passes every digit, a long one at most fifty', () => {
  // Four steps from 8 make five cells, and past 9 the digits begin again at 0.
  expect(wheelCells(8, 4)).toEqual([8, 9, 0, 1, 2]);
  expect(wheelCells(0, 123_456)).toHaveLength(50);
});
