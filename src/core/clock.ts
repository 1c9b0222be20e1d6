import { DateTime, Settings } from 'luxon';

// The app speaks English. To find out what the device speaks takes as long as drawing a screen.
Settings.defaultLocale = 'en-US';

let read = Date.now;

/** Milliseconds since the epoch. All rules read the time here, so that a test can set it. */
export const now = () => read();

/** The present moment in the device's time zone, or in the named one. */
export const currentTime = (zone = 'local') => DateTime.fromMillis(now(), { zone });

const DAY = 24 * 60 * 60 * 1000;
const offsetAt = (time: number) => new Date(time).getTimezoneOffset();

let earliestAsked = Date.UTC(1990, 0);
let zoneOffset: number | undefined;

/**
 * After a flight the phones' script engine goes on with the former time zone: it keeps what it has worked
 * out, and looks at the phone only for a time that it hasn't been asked about.
 */
export function followTimeZone(): void {
  earliestAsked -= DAY;
  offsetAt(earliestAsked);
  const offset = offsetAt(now());
  // The library's formatters keep the zone in which they were made.
  if (offset !== zoneOffset) Settings.resetCaches();
  zoneOffset = offset;
}

/** For tests: holds the time at a moment, or lets it run again. */
export function setClock(time?: number | string) {
  const fixed = time === undefined ? undefined : new Date(time).getTime();
  read = fixed === undefined ? Date.now : () => fixed;
}

/**
 * Milliseconds by a clock that nobody can set. It starts anew with each run of the app, and on phones it
 * stands still while they sleep.
 */
const steadyNow = () => performance.now();

/** How long ago something was in this run of the app, whatever has become of the phone's clock since. */
export type Stopwatch = {
  /** The time that the phone slept may be missing. */
  atLeast(): number;
  /** Too much when the phone's clock was set ahead. */
  atMost(): number;
};

export function stopwatch(): Stopwatch {
  const [steady, wall] = [steadyNow(), now()];
  const atLeast = () => steadyNow() - steady;
  return { atLeast, atMost: () => Math.max(atLeast(), now() - wall) };
}
