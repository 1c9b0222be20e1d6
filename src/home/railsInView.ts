import { observable } from '@/core/observable';

/** A part of the home tab's scrolling content. */
type Section = { key: string; isRail: boolean };

/**
 * Tells which rail may play its pictures (the lowest one that is wholly in view) and which rails the
 * member has come near. Nothing here is state of a view, so scrolling renders only the rails concerned.
 *
 * A section's top is the sum of the heights above it, since a browser tells nothing of a view that
 * moves and keeps its size.
 */
export function trackRailsInView() {
  const playing = observable<string | undefined>(undefined);
  /** The sections that have been on the screen, or less than a screen below it. */
  const reached = observable<string[]>([]);
  const heights = new Map<string, number>();
  let sections: Section[] = [];
  let offset = 0;
  let viewport = 0;
  let isCovered = false;

  function reach(key: string) {
    if (!reached.get().includes(key)) reached.set([...reached.get(), key]);
  }

  function review() {
    let lowest: string | undefined;
    let top = 0;
    for (const { key, isRail } of sections) {
      const height = heights.get(key) ?? 0;
      if (isRail && height > 0 && top >= offset && top + height <= offset + viewport) lowest = key;
      if (height > 0 && top < offset + 2 * viewport) reach(key);
      top += height;
    }
    playing.set(isCovered ? undefined : lowest);
  }

  return {
    playing,
    reached,
    /** All of them, from top to bottom. */
    setSections(drawn: Section[]) {
      sections = drawn;
      review();
    },
    setHeight(key: string, height: number) {
      heights.set(key, height);
      review();
    },
    setViewport(height: number) {
      viewport = height;
      review();
    },
    setOffset(scrolled: number) {
      // iOS lets the content be pulled beyond its top.
      offset = Math.max(scrolled, 0);
      review();
    },
    setCovered(covered: boolean) {
      isCovered = covered;
      review();
    },
  };
}

export type RailsInView = ReturnType<typeof trackRailsInView>;
