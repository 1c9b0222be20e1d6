import type { Reply } from '@/core/api/errors';
import { now } from '@/core/clock';
import { type Money, toCents } from '@/core/money';
import type { Attempt, Trace } from './attempts';

/** Something that the server has booked: an entry of the history, an order, a tab, a plan. */
export type Booking<Result> = {
  kind: string;
  place: string;
  /** Apart from the tip. */
  amount?: Money;
  /** Absent from a state, such as a plan, which counts whenever it came about. */
  made?: { id: string; at: Date | undefined };
  /** The success that it stands for. */
  toResult(): Result;
};

type Bookings<Result> = { headers: Reply['headers']; bookings: Booking<Result>[] };

/** How a request without an idempotency key is found again. */
export type TraceSearch<Result> = {
  trace: Trace;
  /** Asks the server, past every cache, and lets a failure pass. */
  read(signal: AbortSignal): Promise<Bookings<Result>>;
};

/** Servers cut the fraction off the time of a record. */
const SECOND = 1000;

/**
 * To be called as the reply comes in: its `Date` tells how far our clock differs. Throws when the
 * records don't tell whether the attempt was booked.
 */
export function findBooking<Result>(
  { trace, beganAt, notBefore, knownIds }: Attempt,
  { headers, bookings }: Bookings<Result>,
  askedAt: number,
): Booking<Result> | undefined {
  const serverNow = Date.parse(headers.date ?? '') || now();
  // When the attempt began by the server's clock: the reply was dated between the question and now.
  const [atEarliest, atLatest] = [serverNow - (now() - beganAt), serverNow - (askedAt - beganAt)];
  // The time noted with the attempt holds also when this reply is slow, or our clock has been set
  // back since. It is too late only when our clock was set ahead just before the attempt.
  const isNoteSound = notBefore !== undefined && notBefore <= atLatest + SECOND;
  const earliest = (isNoteSound ? notBefore : atEarliest) - SECOND;
  const candidates = bookings.filter(
    (booking) => trace && fits(booking, trace) && !knownIds.some((id) => id === booking.made?.id),
  );
  const found = candidates.find(({ made }) => !made || (made.at && made.at.getTime() >= earliest));
  if (!found && candidates.some(({ made }) => !made?.at))
    throw new Error('A record that fits has no readable time');
  return found;
}

const fits = ({ kind, place, amount }: Booking<unknown>, trace: Trace) =>
  kind === trace.kind &&
  place === trace.place &&
  (trace.amounts.length === 0 || (amount !== undefined && trace.amounts.includes(toCents(amount))));
