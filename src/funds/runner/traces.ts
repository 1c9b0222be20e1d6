import type { Reply } from '@/core/api/errors';
import { now } from '@/core/clock';
import { type Money, toCents } from '@/core/money';
import { entryOf, required } from '@/core/wire';
import { type Attempt, mostTimeSinceBegin, type Trace } from './attempts';

/**
 * Something that the server has booked: an entry of the history, an order, a tab, a plan. What can't be
 * read is absent, and may be anything.
 */
export type Booking<Result> = {
  kind?: string;
  place?: string;
  /** Apart from the tip. */
  amount?: Money;
  /** With the charges listed beside the amount: those on a part of a bill go by what others have paid. */
  total?: Money;
  /** Absent from a state, such as a plan, which counts whenever it came about. */
  made?: { id?: string; at?: Date };
  /** The success that it stands for. */
  toResult?(): Result;
};

type Bookings<Result> = { headers: Reply['headers']; bookings: Booking<Result>[] };

/** Asks the server, past every cache, and lets a failure pass. */
export type ReadBookings<Result> = (signal: AbortSignal) => Promise<Bookings<Result>>;

/** How a request without an idempotency key is found again. */
export type TraceSearch<Result> = { trace: Trace; read: ReadBookings<Result> };

/** Of a list that the read is about. A record that can't be read counts too: it may be the one. */
export const bookingsOf = <Item, Result>(
  list: readonly Item[] | null | undefined,
  toBooking: (item: Item) => Booking<Result>,
): Booking<Result>[] =>
  required(Array.isArray(list) ? list : undefined).map(
    (item) => entryOf(item, toBooking) ?? { made: {} },
  );

/** Servers cut the fraction off the time of a record. */
const SECOND = 1000;
/** The host that dates the replies may be so far ahead of the one that dates the records. */
const CLOCK_DIFFERENCE = 10_000;

/**
 * To be called as the reply comes in, with the attempt's least age at the question: the reply was dated in
 * between. Throws when the records don't tell whether the attempt was booked.
 */
export function findBooking<Result>(
  attempt: Attempt,
  { headers, bookings }: Bookings<Result>,
  ageAtQuestion: number,
): Booking<Result> | undefined {
  const { trace, notBefore, knownIds } = attempt;
  if (!trace) return undefined;
  const serverNow = Date.parse(headers.date ?? '') || now();
  const latest = serverNow - ageAtQuestion + SECOND;
  // Two servers may differ, and then the time that was noted tells nothing.
  const isNoteSound = notBefore !== undefined && notBefore <= latest;
  const earliest =
    (isNoteSound ? notBefore : serverNow - mostTimeSinceBegin(attempt)) - CLOCK_DIFFERENCE;
  const latestTimes = timesAtLatest(bookings);
  const candidates = bookings.filter(
    (booking, index) =>
      mayBe(booking, trace) &&
      !knownIds.some((id) => id === booking.made?.id) &&
      (latestTimes[index] ?? earliest) >= earliest,
  );
  const found = candidates.find((booking) => isReadable(booking, trace));
  if (!found && candidates.length > 0) throw new Error('A record that may fit can’t be read');
  return found;
}

/** A record without a readable time is no newer than the one above it, where the newest come first. */
function timesAtLatest(bookings: Booking<unknown>[]): (number | undefined)[] {
  let above: number | undefined;
  const times = bookings.map(({ made }) => made?.at?.getTime());
  const known = times.filter((time) => time !== undefined);
  if (known.some((time, index) => time > (known[index - 1] ?? time))) return times;
  return times.map((time) => {
    above = time ?? above;
    return above;
  });
}

/** What can't be read may fit. The whole sum is the first of a trace's amounts. */
export const mayBe = ({ kind, place, amount, total }: Booking<unknown>, trace: Trace) =>
  (kind ?? trace.kind) === trace.kind &&
  (place ?? trace.place) === trace.place &&
  (trace.amounts.length === 0 ||
    !amount ||
    trace.amounts.includes(toCents(amount)) ||
    (total !== undefined && toCents(total) === trace.amounts[0]));

const isReadable = ({ kind, place, amount, made }: Booking<unknown>, { amounts }: Trace) =>
  kind !== undefined &&
  place !== undefined &&
  (amounts.length === 0 || amount !== undefined) &&
  (!made || (made.id !== undefined && made.at !== undefined));
