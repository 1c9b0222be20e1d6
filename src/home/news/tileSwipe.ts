export type Direction = 'left' | 'right';

/** Where a released tile leaves to. None: it returns to its place. */
export function swipeDirection(distance: number, speed: number): Direction | undefined {
  'worklet';
  if (Math.abs(distance) <= 100 && Math.abs(speed) <= 1000) return undefined;
  return distance < 0 ? 'left' : 'right';
}
