/*
 * Draws three rows, each a dot and a bar, as one path, so that a single fill, animated or not,
 * colours them all.
 */
import { AnimatedIcon, type AnimatedIconProps } from './AnimatedIcon';

const row = (top: number) =>
  `M1.25 ${top}a1.25 1.25 0 0 1 0 2.5 1.25 1.25 0 0 1 0-2.5zM5.25 ${top}h8.5a1.25 1.25 0 0 1 0 2.5h-8.5a1.25 1.25 0 0 1 0-2.5z`;
/**
 * Each row is 2.5 high, so the last ends at 8.5 + 2.5 = 11, the height of the viewBox.
 */
const rows = [0, 4.25, 8.5].map(row).join('');

export const AnimatedListViewIcon = (props: AnimatedIconProps) => (
  <AnimatedIcon solid={rows} width={15} height={11} viewBox="0 0 15 11" {...props} />
);
