import { type Stopwatch, stopwatch } from '../clock';

let newest: { date: number; heard: Stopwatch } | undefined;

/** Takes a reply's `Date` header. One that a cache has kept is older, and tells nothing. */
export function noteServerTime(header: string | undefined) {
  const date = Date.parse(header ?? '');
  if (date >= (newest?.date ?? 0)) newest = { date, heard: stopwatch() };
}

/** The server's clock is at least this far. Absent until a first reply has come in this run. */
export const leastServerTime = () => newest && newest.date + newest.heard.atLeast();
