import { expect, test } from 'vitest';
import { applyStyleUnits, colors, hexWithOpacity, isColorLight } from './colors';

test.each([
  ['9B9B9B', false],
  ['#9C9C9C', true],
  [colors.yellow, true],
  [colors.green, false],
  ['white', false],
])('%s counts as light: %s', (color, light) => {
  expect(isColorLight(color)).toBe(light);
});

test.each([
  [colors.muddyBlue, 'rgba(36, 46, 54, 0.1)'],
  ['242e36', 'rgba(36, 46, 54, 0.1)'],
  ['black', 'black'],
])('%s seen through is %s', (color, expected) => {
  expect(hexWithOpacity(color, 0.1)).toBe(expected);
});

test.each([
  [12, '12px'],
  ['12', '12px'],
  ['12px', '12px'],
  ['50%', '50%'],
  ['auto', 'auto'],
])('the length %s is %s', (length, expected) => {
  expect(applyStyleUnits(length)).toBe(expected);
});
