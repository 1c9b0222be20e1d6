/*
 * Builds three icons that share one ring, with only the figure inside differing.
 */
import { drawing, type Glyph, Shapes } from '@/ui/icons/drawing';

/**
 * The circle spans 1.5 to 34.5 of the 36-unit grid, which leaves room at the edges for the
 * thickness of the line.
 */
const RING = 'M1.5 18a16.5 16.5 0 1 0 33 0 16.5 16.5 0 1 0-33 0z';

/**
 * Extra lines are appended to the ring's path, so they must start with their own absolute move.
 */
const inRing = ({ lines = '', ...glyph }: Glyph) =>
  drawing({ size: [32, 32], grid: [36, 36], fill: '#FFC91F' }, (fill) => (
    <Shapes {...glyph} lines={RING + lines} weight={2.4} color={fill} />
  ));

export const DollarIcon = inRing({
  lines:
    'M22.4 14c-.6-1.7-2.2-2.6-4.4-2.6-2.5 0-4.2 1.2-4.2 3.1 0 4.5 8.7 2.2 8.7 6.8 0 2-1.9 3.3-4.5 3.3-2.4 0-4.1-1-4.7-2.8M18 8.5v19',
});

export const StarIcon = inRing({
  solid: 'M18 9.5l2.6 5.3 5.8.8-4.2 4.1 1 5.8-5.2-2.7-5.2 2.7 1-5.8-4.2-4.1 5.8-.8z',
  soft: 1.2,
});

export const LocationPin = inRing({
  solid:
    'M18 8.5a7 7 0 0 1 7 7c0 4.3-4 8.8-7 12.3-3-3.5-7-8-7-12.3a7 7 0 0 1 7-7zM15.3 15.5a2.7 2.7 0 1 0 5.4 0 2.7 2.7 0 1 0-5.4 0z',
});
