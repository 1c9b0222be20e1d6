import * as v from 'valibot';
import { now } from '@/core/clock';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { store } from '@/store/store';

const traceSchema = v.object({
  kind: v.string(),
  place: v.string(),
  /** In cents, apart from the tip. The record may show any of them; none: any amount will do. */
  amounts: v.array(v.number()),
});

const attemptSchema = v.object({
  memberId: v.optional(v.number()),
  subject: v.string(),
  /** By the device's clock, as is `endedAt`. */
  beganAt: v.number(),
  /** When it came to its unclear end. Absent: it is under way, or the app was closed meanwhile. */
  endedAt: v.optional(v.number()),
  /** A moment before it began, by the server's clock. */
  notBefore: v.optional(v.number()),
  key: v.optional(v.string()),
  trace: v.optional(traceSchema),
  /** The records that were there before it began, or are known to be of other attempts. */
  knownIds: v.array(v.string()),
});

/** What a request leaves behind at the server when it is booked. */
export type Trace = v.InferOutput<typeof traceSchema>;

/** A request that was sent, and of which we don't know yet whether it was booked. */
export type Attempt = v.InferOutput<typeof attemptSchema>;

const STORE_KEY = 'MONEY_ATTEMPTS';
const LIFETIME = 4 * 60 * 60_000;

// They outlive a sign-out: a member whose session ran out signs in and presses again.
function read(): Attempt[] {
  try {
    const saved = JSON.parse(permanentMMKVInstance.getString(STORE_KEY) ?? '[]');
    return v.parse(v.array(attemptSchema), saved).filter(isAlive);
  } catch {
    return [];
  }
}

const isAlive = ({ beganAt }: Attempt) => now() - beganAt <= LIFETIME;

function write(attempts: Attempt[]) {
  if (attempts.length > 0) permanentMMKVInstance.set(STORE_KEY, JSON.stringify(attempts));
  else permanentMMKVInstance.delete(STORE_KEY);
}

const isOwn = (attempt: Attempt, subject: string) =>
  attempt.subject === subject && attempt.memberId === store.getState().user.id;

const others = (subject: string) => read().filter((attempt) => !isOwn(attempt, subject));

/** The signed-in member's unsettled attempt at a subject. */
export const findAttempt = (subject: string) => read().find((attempt) => isOwn(attempt, subject));

/** All of the member's unsettled attempts at things of a kind. */
export const findAttempts = (kind: string) =>
  read().filter(
    ({ trace, memberId }) => trace?.kind === kind && memberId === store.getState().user.id,
  );

/** The member may have meant the one to replace the other: at the same account or restaurant. */
export const areRivals = (one: Trace, other: Trace) =>
  one.kind === other.kind && accountOf(one) === accountOf(other);

/** The place of a gift names its recipient too. */
const accountOf = ({ place }: Trace) => place.split('/')[0];

export const findRivals = (subject: string, trace: Trace) =>
  findAttempts(trace.kind).filter(
    (attempt) => attempt.subject !== subject && attempt.trace && areRivals(attempt.trace, trace),
  );

export const saveAttempt = (attempt: Omit<Attempt, 'memberId'>) =>
  write([...others(attempt.subject), { ...attempt, memberId: store.getState().user.id }]);

/** The record that it has left, if any, can't be that of another attempt. */
export function settleAttempt(subject: string, recordId?: number | string) {
  const taken = recordId === undefined ? [] : [String(recordId)];
  write(others(subject).map((other) => ({ ...other, knownIds: [...other.knownIds, ...taken] })));
}

/**
 * For whoever learns the end of a payment by its key, and tells the member: else the next payment
 * of the same amount at the same place would be taken for this one.
 */
export const settleAttemptWithKey = (key: string) =>
  write(read().filter((attempt) => attempt.key !== key));
