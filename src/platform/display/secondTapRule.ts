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
/** A finger doesn't hit the same point twice. Two buttons stand further apart. */
const REACH = 24;

type Tap = Touch & { parent: Pressed | null };

const isNear = (one: { x: number; y: number }, other: { x: number; y: number }) =>
  Math.hypot(one.x - other.x, one.y - other.y) <= REACH;

/** A button that was drawn anew has taken the former one's place in the same view, and says the same. */
const isSame = ({ on, name, parent }: Tap, touch: Touch) =>
  name === touch.name &&
  (on === touch.on || (on?.isConnected === false && parent === touch.on?.parentElement));

/**
 * Two taps in quick succession are one: the second, at the same place but on something else, was meant for
 * what lay there before, and presses nothing. Whoever presses one button twice means it.
 */
export function secondTapRule() {
  let last: Tap | undefined;
  return {
    /** Says whether the finger that comes down is such a second tap. */
    isSecond(touch: Touch): boolean {
      const isSoon = last !== undefined && touch.at - last.at < DOUBLE_TAP && isNear(last, touch);
      if (last && isSoon && !isSame(last, touch)) {
        last = { ...last, finger: touch.finger, at: touch.at };
        return true;
      }
      last = { ...touch, parent: touch.on?.parentElement ?? null };
      return false;
    },
    /** The finger leaves. A stroke isn't a tap. */
    lift(touch: Pick<Touch, 'finger' | 'x' | 'y' | 'at'>) {
      if (last?.finger === touch.finger)
        last = isNear(last, touch) ? { ...last, at: touch.at } : undefined;
    },
    /** The touch has become a scroll, or another gesture. */
    cancel() {
      last = undefined;
    },
  };
}
