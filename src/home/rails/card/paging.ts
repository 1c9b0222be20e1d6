// The pictures of a card stand in a ring. A page is a place on it: -1 is the last picture once more,
// and the number of pictures is the first one again.

const SWIPE_DISTANCE_THRESHOLD = 40;
const SWIPE_VELOCITY_THRESHOLD = 400;

/** Never negative, unlike `%`. */
export function modulo(value: number, length: number): number {
  'worklet';
  return ((value % length) + length) % length;
}

/** How far to the right of the frame a picture stands. The one before the shown one waits on the left. */
export function pictureOffset(
  index: number,
  count: number,
  width: number,
  scrollX: number,
): number {
  'worklet';
  if (width === 0 || count === 1) return 0;
  return modulo(index * width - scrollX + width, count * width) - width;
}

type Release = { translationX: number; velocityX: number };

/** The page that a released drag leads to: a neighbour, or the one that it began on. */
export function pageAfterDrag(index: number, width: number, release: Release): number {
  'worklet';
  const isSwipe =
    Math.abs(release.translationX) >= SWIPE_DISTANCE_THRESHOLD ||
    Math.abs(release.velocityX) >= SWIPE_VELOCITY_THRESHOLD;
  if (!isSwipe || width === 0) return index;
  return release.translationX < 0 ? index + 1 : index - 1;
}
