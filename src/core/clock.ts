import { DateTime, Settings } from 'luxon';

// The app speaks English. To find out what the device speaks takes as long as drawing a screen.
Settings.defaultLocale = 'en-US';

let read = Date.now;

/** Milliseconds since the epoch. All rules read the time here, so that a test can set it. */
export const now = () => read();

/** The present moment in the device's time zone, or in the named one. */
export const currentTime = (zone = 'local') => DateTime.fromMillis(now(), { zone });

/** For tests: holds the time at a moment, or lets it run again. */
export function setClock(time?: number | string) {
  const fixed = time === undefined ? undefined : new Date(time).getTime();
  read = fixed === undefined ? Date.now : () => fixed;
}
