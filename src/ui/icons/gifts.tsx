/*
 * Defines gift, sparkle and speech bubble icons by passing SVG path data to icon when the module
 * loads. The paths share a 24 by 24 grid, even where the icon's own size is smaller.
 */
import { colors } from '@/core/colors';
import { icon } from './drawing';

/**
 * The tuple type is needed here: a bare [24, 24] held in a const would widen to number[].
 */
const grid: [number, number] = [24, 24];

export const GiveIcon = icon({
  size: [24, 24],
  grid,
  fill: colors.green,
  weight: 1.7,
  lines:
    'M8.5 5.5h10v6.5h-10zM13.5 5.5V12M13.5 5.5C12.8 3 11.8 1.8 10.8 1.8c-1.9 0-1.9 3.7 2.7 3.7zM13.5 5.5c.7-2.5 1.7-3.7 2.7-3.7 1.9 0 1.9 3.7-2.7 3.7zM1.5 15v7.5M4.5 16c2.5-1.4 4.5-1.2 6.5 0h2.8a1.4 1.4 0 0 1 0 2.8H10.5M15 18.3l5-2.6a1.5 1.5 0 0 1 1.8 2.3L15.5 22H8l-3.5-1',
});

export const MailGiftIcon = icon({
  size: [24, 24],
  grid,
  fill: colors.green,
  weight: 1.7,
  lines:
    'M2.5 11v9a2 2 0 0 0 2 2h15a2 2 0 0 0 2-2v-9L12 17zM6.5 13.3V6h11v7.3M12 6v10.5M12 6c-.8-2.7-1.8-4-3-4-2 0-2 4 3 4zM12 6c.8-2.7 1.8-4 3-4 2 0 2 4-3 4z',
});

export const SparklesIcon = icon({
  size: [24, 24],
  grid,
  fill: colors.yellow,
  soft: 1,
  solid:
    'M9.5 5.5q1 7 8 8-7 1-8 8-1-7-8-8 7-1 8-8zM18.5 1.5q.5 3.5 4 4-3.5.5-4 4-.5-3.5-4-4 3.5-.5 4-4z',
});

/**
 * Filled whole in one icon and stroked in the next, so an edit reshapes both bubbles.
 */
const bubble =
  'M12 3c5.5 0 10 3.7 10 8.3s-4.5 8.3-10 8.3q-1.6 0-3-.4L4 21.5l1-4.3c-1.9-1.5-3-3.6-3-5.9C2 6.7 6.5 3 12 3z';

export const SpeechBubbleIcon = icon({ size: [18, 18], grid, fill: colors.black, solid: bubble });

export const SmilingBubbleIcon = icon({
  size: [18, 18],
  grid,
  fill: colors.black,
  lines: `${bubble}M9 9v.5M15 9v.5M8.5 13q3.5 3.5 7 0`,
});
