/** What the finger was put on: a browser's element, or a phone's view. */
export type Pressed = {
  readonly isConnected: boolean;
  readonly parentElement: Pressed | null;
};

export type Touch = {
  /** Tells the fingers apart that are down at a time. */
  finger: number;
  x: number;
  y: number;
  /** In milliseconds. */
  at: number;
  /** The button, or whatever else takes a press there. */
  on: Pressed | null;
  /** What it says. A list shows another row in the same view. */
  name: string;
};

/** The second half of a double tap comes within this time, in milliseconds. */
const DOUBLE_TAP = 400;
/** Taps that follow each other sooner are one burst, however many. Whoever taps more slowly sees what they press. */
const BURST = 330;
/** A finger doesn't hit the same point twice. Two buttons stand further apart. */
const REACH = 24;
/** From here on a finger strokes. An iPhone begins to scroll then. */
const STROKE = 10;

type Tap = Touch & {
  parent: Pressed | null;
  /** Whoever taps there before this time, but on something else, presses nothing. */
  until: number;
  /** Such a tap has come since. */
  isRepeated: boolean;
};

type Place = { x: number; y: number };
const isWithin = (distance: number, one: Place, other: Place) =>
  Math.hypot(one.x - other.x, one.y - other.y) <= distance;

/** A button that was drawn anew has taken the former one's place in the same view, and says the same. */
const isSame = ({ on, name, parent }: Tap, touch: Touch) =>
  name === touch.name &&
  (on === touch.on || (on?.isConnected === false && parent === touch.on?.parentElement));

/** Its press is answered as the finger leaves, which a slow one does late. */
const lifted = (tap: Tap, at: number): Tap =>
  tap.isRepeated ? tap : { ...tap, until: at + DOUBLE_TAP };

/**
 * Two taps in quick succession are one: the second, at the same place but on something else, was meant for
 * what lay there before, and presses nothing. Whoever presses one button twice means it, and a tap that has
 * pressed nothing has no second half.
 */
export function secondTapRule() {
  let last: Tap | undefined;
  let cancelled: Tap | undefined;
  return {
    /** Says whether the finger that comes down is such a second tap. */
    isSecond(touch: Touch): boolean {
      cancelled = undefined;
      const { finger, x, y, at, on } = touch;
      if (last && at < last.until && isWithin(REACH, last, touch) && !isSame(last, touch)) {
        const until = Math.max(last.until, at + BURST);
        last = { ...last, finger, x, y, until, isRepeated: true };
        return true;
      }
      const parent = on?.parentElement ?? null;
      last = on ? { ...touch, parent, until: at + DOUBLE_TAP, isRepeated: false } : undefined;
      return false;
    },
    /** The finger leaves. A stroke isn't a tap. */
    lift(touch: Pick<Touch, 'finger' | 'x' | 'y' | 'at'>) {
      if (last?.finger !== touch.finger) return;
      last = isWithin(STROKE, last, touch) ? lifted(last, touch.at) : undefined;
    },
    /** The touch has become a scroll, or another gesture. */
    cancel() {
      cancelled = last;
      last = undefined;
    },
    /** The gesture was a tap after all. */
    resume(at: number) {
      if (cancelled) last = lifted(cancelled, at);
    },
  };
}
