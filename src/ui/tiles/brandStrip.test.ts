import { expect, test } from 'vitest';
import { cycleArray, partsToDraw, planDrift } from './brandStrip';

test.each([
  ['repeats a short list', ['a', 'b', 'c'], 7, 'abcabca'],
  ['cuts a long one', ['a', 'b', 'c'], 2, 'ab'],
  ['has nothing to repeat', [], 4, ''],
  ['wants none', ['a'], 0, ''],
])('a run %s', (_, items, count, run) => {
  expect(cycleArray(items, count).join('')).toBe(run);
});

const strip = {
  count: 12,
  tileCount: 12,
  pitch: 120,
  tileWidth: 110,
  width: 390,
  speed: 5000,
  loop: false,
};

test.each([
  ['back and forth', {}, 1050, 60_000],
  ['slowly', { speed: 10_000 }, 1050, 120_000],
  ['hardly more than fits', { count: 4, tileCount: 4 }, 0, 60_000],
  ['around', { pitch: 107, speed: 2000, tileCount: 24, loop: true }, 1284, 60_000],
])('%s', (_, change, distance, duration) => {
  expect(planDrift({ ...strip, ...change })).toEqual({ distance, duration });
});

test.each([
  ['at the start', 0, { head: [0, 6], gap: 0, inView: [6, 7] }],
  ['near the start', 4, { head: [0, 6], gap: 0, inView: [6, 11] }],
  ['far along', 2000, { head: [0, 6], gap: 1993, inView: [1999, 2007] }],
])('%s a strip draws few tiles, each at its place', (_, passed, parts) => {
  expect(partsToDraw(passed, 5)).toEqual(parts);
});
