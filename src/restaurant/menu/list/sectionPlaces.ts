/** Where a section begins, of those with these heights. */
export const sectionTop = (heights: number[], index: number) =>
  heights.slice(0, index).reduce((sum, height) => sum + height, 0);

/** The section that the member is reading, with the list scrolled by `offset`. */
export function sectionInView(heights: number[], offset: number, viewHeight: number): number {
  if (offset <= 0) return 0;
  const topOf = (index: number) => sectionTop(heights, index);
  const lowestWhole = heights.findLastIndex(
    (_, index) => topOf(index) >= offset && topOf(index + 1) <= offset + viewHeight,
  );
  if (lowestWhole >= 0) return lowestWhole;
  // With pictures most sections are taller than the screen.
  return heights.findLastIndex((_, index) => topOf(index) <= offset + viewHeight / 2);
}
