import { expect, test } from 'vitest';
import { type ConfettiPiece, placePiece, shadeColor } from './confettiPieces';

test.each([
  ['#F3B900', 10, '#ffcc00'],
  ['#F3B900', -10, '#dba700'],
  ['#F3B900', 0, '#f3b900'],
  ['#FFFFFF', -10, '#e6e6e6'],
])('%s, %i percent lighter', (color, percent, shaded) => {
  expect(shadeColor(color, percent)).toBe(shaded);
});

const piece: ConfettiPiece = {
  shape: 1,
  color: '#f3b900',
  dropDelay: 500,
  startX: 100,
  fallDuration: 2000,
  horizontalDrift: 40,
  rotationSpeed: 90,
};
test.each([
  ['waits above the screen', 499, { x: 100, y: -100, rotation: 0 }],
  ['is half way down', 1500, { x: 120, y: 450, rotation: 90 }],
  ['rests below the screen', 4500, { x: 140, y: 900, rotation: 360 }],
])('a piece %s', (_, time, place) => {
  expect(placePiece(piece, time, 800)).toEqual(place);
});
