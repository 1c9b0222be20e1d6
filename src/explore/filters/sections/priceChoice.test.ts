/*
 * Checks how a press changes the chosen price range, and how levels and dollar signs translate
 * into each other.
 */
import { expect, test } from 'vitest';
import type { CheckAverage } from '@/store/records/catalog';
import { computeNextRange, levelsOf, signsOf } from './priceChoice';

/**
 * Steps 1 to 3, which leaves one free step on either side for the presses below and above.
 */
const middle: CheckAverage[] = ['low', 'mid', 'high'];

test.each<[string, CheckAverage[], number, CheckAverage[]]>([
  ['the first step', [], 2, ['mid']],
  ['the only step', ['mid'], 2, []],
  ['the lower end', middle, 1, ['mid', 'high']],
  ['the upper end', middle, 3, ['low', 'mid']],
  ['below', middle, 0, ['very_low', ...middle]],
  ['above', middle, 4, [...middle, 'very_high']],
  ['halfway moves the lower end', middle, 2, ['mid', 'high']],
  ['inside a range with gaps, near its top', ['high', 'very_low'], 2, ['very_low', 'low', 'mid']],
])('a press on %s', (_, chosen, step, next) => {
  // With a gap the range is 0 to 3: step 2 is nearer to 3, so the upper end moves.
  expect(computeNextRange(chosen, step)).toEqual(next);
});

test('one dollar sign stands for the two lowest levels', () => {
  // The result follows the order of the levels, not that of the signs.
  expect(levelsOf(['$$$$', '$'])).toEqual(['very_low', 'low', 'very_high']);
  expect(signsOf(['low'])).toEqual(['$']);
});
