/** Exactly so many items: the list over and over, or its beginning. */
export const cycleArray = <T>(items: readonly T[], count: number): T[] =>
  items.length === 0
    ? []
    : Array.from({ length: count }, (_, index) => items[index % items.length] as T);

type Strip = {
  /** The tiles of one run, and all that stand on the strip. */
  count: number;
  tileCount: number;
  /** From one tile to the next. */
  pitch: number;
  tileWidth: number;
  /** How much of the strip can be seen. */
  width: number;
  speed: number;
  loop: boolean;
};

const SHORTEST = 60_000;

/** How far the strip moves in one sweep, and how long that takes. A short one stands still. */
export function planDrift({ count, tileCount, pitch, tileWidth, width, speed, loop }: Strip) {
  if (loop) return { distance: count * pitch, duration: Math.max(speed * count, SHORTEST) };
  const hidden = (count - width / pitch) * pitch;
  return {
    distance: hidden > tileWidth ? hidden : 0,
    duration: Math.max(speed * tileCount, SHORTEST),
  };
}

export type Span = [start: number, end: number];

/**
 * Once so many tiles have left the view: those that are in it, with one to spare on each side, and the
 * first ones, which a strip that loops jumps back to. The gap counts the tiles between the two.
 */
export function partsToDraw(passed: number, fitting: number) {
  const headEnd = fitting + 1;
  const start = Math.max(headEnd, passed - 1);
  const head: Span = [0, headEnd];
  const inView: Span = [start, passed + fitting + 2];
  return { head, gap: start - headEnd, inView };
}
