import { screen } from '@/platform/display/screen';

const factor = Math.max(0.8, Math.min(1, screen.width / 420));

/** Points scaled to the width of the device: smaller phones get smaller type and measures. */
export function ResponsiveSize(size: number): number {
  'worklet';
  return Math.max(8, Math.min(140, factor * size));
}
