/*
 * Draws a horn with three dots and three streamers on a 20 by 20 canvas.
 */
import { icon } from '@/ui/icons/drawing';

/**
 * Two half circles of radius 1 around the given centre.
 */
const dot = (x: number, y: number) => `M${x - 1} ${y}a1 1 0 1 1 2 0 1 1 0 1 1-2 0z`;

export const PartyHorn = icon({
  size: [20, 20],
  fill: '#000',
  soft: 0.8,
  solid: `M5.4 7.2l7.4 7.4L1 19z${dot(4, 2.6)}${dot(17.4, 2.6)}${dot(17.4, 16)}`,
  weight: 1.5,
  lines: 'M8.6 6.4c1.8-1.4 2.2-3.2 1.4-5M13.6 11.4c1.4-1.8 3.2-2.2 5-1.4M11.2 8.8l3.2-3.2',
});
