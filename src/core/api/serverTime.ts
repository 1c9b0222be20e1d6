import { now } from '../clock';

let newest: { date: number; heardAt: number } | undefined;

/** Takes a reply's `Date` header. One that a cache has kept is older, and tells nothing. */
export function noteServerTime(header: string | undefined) {
  const date = Date.parse(header ?? '');
  if (date >= (newest?.date ?? 0)) newest = { date, heardAt: now() };
}

/** The server's clock is at least this far, unless ours was set ahead since the last reply. */
export const leastServerTime = () => newest && newest.date + Math.max(0, now() - newest.heardAt);
