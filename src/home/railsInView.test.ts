import { expect, test } from 'vitest';
import { trackRailsInView } from './railsInView';

const heights = { head: 100, first: 300, list: 400, second: 300, third: 300, empty: 0 };

function laidOut(viewport: number) {
  const rails = trackRailsInView();
  rails.setSections(
    Object.keys(heights).map((key) => ({ key, isRail: key !== 'head' && key !== 'list' })),
  );
  for (const [key, height] of Object.entries(heights)) rails.setHeight(key, height);
  rails.setViewport(viewport);
  return rails;
}

test.each([
  ['none before the screen is laid out', 0, 0, undefined],
  ['the one that just fits', 400, 0, 'first'],
  ['the same while the content is pulled beyond its top', 400, -30, 'first'],
  ['none that is cut off', 700, 101, undefined],
  ['the lower of two, and no rail without tiles', 700, 800, 'third'],
])('%s plays', (_, viewport, offset, playing) => {
  const rails = laidOut(viewport);
  rails.setOffset(offset);
  expect(rails.playing.get()).toBe(playing);
});

test('a rail follows what grows above it, and rests while the screen is covered', () => {
  const rails = laidOut(400);
  rails.setHeight('head', 200);
  expect(rails.playing.get()).toBeUndefined();
  rails.setOffset(100);
  expect(rails.playing.get()).toBe('first');
  rails.setCovered(true);
  expect(rails.playing.get()).toBeUndefined();
});

test('a rail is reached a screen before it shows, and stays so', () => {
  const rails = laidOut(400);
  expect(rails.reached.get()).toEqual(['head', 'first', 'list']);
  rails.setOffset(1);
  rails.setOffset(0);
  expect(rails.reached.get()).toEqual(['head', 'first', 'list', 'second']);
});
