import { colors } from '@/core/colors';
import { icon } from '@/ui/icons/drawing';

const awning =
  'M14 0h60a4 4 0 0 1 3.4 1.9L87 18a10.5 10.5 0 0 1-21 1 11 11 0 0 1-22 0 11 11 0 0 1-22 0A10.5 10.5 0 0 1 1 18l9.6-16.1A4 4 0 0 1 14 0z';
const front = 'M9 35h8v20h31V35h8v40a4 4 0 0 1-4 4H13a4 4 0 0 1-4-4z';
const padlock =
  'M70 54v-5a13 13 0 0 1 26 0v5a5 5 0 0 1 5 5v17a5 5 0 0 1-5 5H70a5 5 0 0 1-5-5V59a5 5 0 0 1 5-5zM90 54v-5a7 7 0 0 0-14 0v5zM79 67.5a4 4 0 1 0 8 0 4 4 0 0 0-8 0z';

/** A shop front under its awning, with a padlock. */
export const ClosedLocationIcon = icon({
  size: [101, 81],
  fill: colors.yellow,
  solid: awning + front + padlock,
});
