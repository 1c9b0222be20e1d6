import { leastServerTime } from '@/core/api/serverTime';
import { now, type Stopwatch, stopwatch } from '@/core/clock';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { memberWipe } from '@/core/session';
import {
  anything,
  choice,
  flag,
  list,
  number,
  optional,
  readSaved,
  record,
  type TypeOf,
  text,
} from '@/core/shapes';
import { type News, whenRead } from '@/core/whenRead';
import { emitter } from '@/platform/emitter';
import { store } from '@/store/store';
import { isRecipientHidden, withHiddenRecipient } from './giftPlace';
import { notSaved } from './messages';

/** What money is moved for. The member is told of each in its own way, by a teller of its own. */
const kinds = ['bill', 'order', 'top-up', 'plan', 'gift', 'tab', 'scan'] as const;
export type MoneyKind = (typeof kinds)[number];

const traceShape = record({
  kind: choice(...kinds),
  place: text,
  /** In cents, apart from the tip. The record may show any of them; none: any amount will do. */
  amounts: list(number),
  /** What no record tells, and still makes it another wish, such as the address of an order. */
  terms: optional(text),
});

/** What a request leaves behind at the server when it is booked. */
export type Trace = TypeOf<typeof traceShape>;

const attemptShape = record({
  memberId: optional(number),
  subject: text,
  /** By the device's clock. */
  beganAt: number,
  /** By the server's clock: its record can't be older. */
  notBefore: optional(number),
  /** By the server's clock, the last time that it was sent: its record may be that of an earlier sending. */
  sentAt: optional(number),
  key: optional(text),
  trace: optional(traceShape),
  /** What the page showed as still to pay, or as the balance, in cents. */
  standing: optional(number),
  /** The phone had no connection whenever it was sent: it can't have gone out. */
  wasOffline: optional(flag),
  /** The member has read that they will be told of its end. */
  isAwaited: optional(flag),
  /** The records that were there before it began, or are known to be of other attempts. */
  knownIds: list(text),
});

/**
 * A request that was sent, and of whose end the member hasn't been told. It is saved before it is sent,
 * and forgotten when they have read of its success, or when the server has refused it.
 */
export type Attempt = TypeOf<typeof attemptShape>;

/** The member doesn't know the end of an attempt, and is still to be told. */
export const attemptLeft = emitter();

const STORE_KEY = 'MONEY_ATTEMPTS';
const RECORDS_KEY = 'MONEY_RECORDS';
const HOUR = 60 * 60_000;
const LIFETIME = 4 * HOUR;
/** Whoever was promised to hear of it may open the app again only days later. */
const AWAITED_LIFETIME = 3 * 24 * HOUR;

export const idOf = ({ memberId, subject, beganAt }: Attempt) =>
  [memberId, subject, beganAt].join(' ');

// They outlive a sign-out: a member whose session ran out signs in and presses again.
function read(): Attempt[] {
  const json = permanentMMKVInstance.getString(STORE_KEY);
  if (json === undefined) return [];
  const saved = (readSaved(json, list(anything)) ?? []).filter(attemptShape);
  const alive = saved.filter((attempt) => !hasExpired(attempt)).map(withoutName);
  // What has expired, and the names of an earlier version, don't stay on the device.
  if (JSON.stringify(alive) !== json) write(alive);
  return alive;
}

/** An earlier version of the app has saved who was to get a gift. */
function withoutName(attempt: Attempt): Attempt {
  const { trace, subject } = attempt;
  if (trace?.kind !== 'gift' || isRecipientHidden(trace.place)) return attempt;
  const place = withHiddenRecipient(trace.place);
  return { ...attempt, subject: subject.replace(trace.place, place), trace: { ...trace, place } };
}

/** Gives whether the device keeps them. This run of the app goes by them in any case. */
function write(attempts: Attempt[]): boolean {
  if (attempts.length > 0) return permanentMMKVInstance.set(STORE_KEY, JSON.stringify(attempts));
  permanentMMKVInstance.delete(STORE_KEY);
  return true;
}

const isOwn = ({ memberId }: Attempt) => memberId === store.getState().user.id;

/** All of the signed-in member's. */
export const findAttempts = () => read().filter(isOwn);

/** The member's attempt at a subject. */
export const findAttempt = (subject: string) =>
  findAttempts().find((attempt) => attempt.subject === subject);

/** The member may have meant the one to replace the other: at the same account or restaurant. */
export const areRivals = (one: Trace, other: Trace) =>
  one.kind === other.kind && accountOf(one) === accountOf(other);

/** The place of a gift names its recipient too. */
const accountOf = ({ place }: Trace) => place.split('/')[0];

export const findRivals = (subject: string, trace: Trace) =>
  findAttempts().filter(
    (attempt) => attempt.subject !== subject && attempt.trace && areRivals(attempt.trace, trace),
  );

type NewAttempt = Omit<Attempt, 'memberId' | 'beganAt' | 'sentAt' | 'isAwaited'>;

/** Saves it in place of an earlier one at its subject, and throws when the device can't keep it. */
export function beginAttempt(begun: NewAttempt): Attempt {
  const attempt = {
    ...begun,
    knownIds: [...new Set([...begun.knownIds, ...readRecords()])],
    memberId: store.getState().user.id,
    beganAt: now(),
    sentAt: leastServerTime(),
    // A full phone can still change it, but takes no longer text.
    isAwaited: false,
  };
  const isOther = (saved: Attempt) => saved.subject !== attempt.subject || !isOwn(saved);
  const before = read();
  // Nobody could be asked about one without a key or a trace.
  const isAskable = attempt.key !== undefined || attempt.trace !== undefined;
  if (isAskable && !write([...before.filter(isOther), attempt])) {
    write(before);
    throw notSaved();
  }
  watches.set(idOf(attempt), { began: stopwatch() });
  return attempt;
}

/** As it is saved now. Nothing when it has been forgotten. */
export const findAgain = (attempt: Attempt) =>
  read().find((other) => idOf(other) === idOf(attempt));

const KNOWN_RECORDS = 20;

/** The records of the last successes, which no later attempt can have left. */
const readRecords = () => readSaved(permanentMMKVInstance.getString(RECORDS_KEY), list(text)) ?? [];

/** No attempt but its owner, where one is saved, can have left the record. */
export function claimRecord(recordId: string, owner?: Attempt) {
  const records = [recordId, ...readRecords()].slice(0, KNOWN_RECORDS);
  permanentMMKVInstance.set(RECORDS_KEY, JSON.stringify(records));
  const ownerId = owner && idOf(owner);
  const attempts = read();
  const claim = (other: Attempt) =>
    idOf(other) === ownerId ? other : { ...other, knownIds: [...other.knownIds, recordId] };
  if (attempts.some((other) => idOf(other) !== ownerId)) write(attempts.map(claim));
}

const UNNAMED_KEY = 'MONEY_MOVED_AT/';
const unnamed = new Map<string, Stopwatch>();
memberWipe.on(() => unnamed.clear());

/**
 * For a success whose record isn't known: it would pass for that of another attempt. The server was asked
 * about the others just before, and had booked none of them.
 */
export function noteUnnamedSuccess(owner: Attempt) {
  const { kind = '' } = owner.trace ?? {};
  unnamed.set(kind, stopwatch());
  permanentMMKVInstance.set(UNNAMED_KEY + kind, soundTime());
  const isAlike = ({ trace, key }: Attempt) =>
    key === undefined &&
    trace?.kind === owner.trace?.kind &&
    trace?.place === owner.trace?.place &&
    trace?.amounts.some((amount) => owner.trace?.amounts.includes(amount));
  write(read().filter((other) => idOf(other) === idOf(owner) || !isOwn(other) || !isAlike(other)));
}

export const forgetAttempt = (attempt: Attempt) =>
  void write(read().filter((other) => idOf(other) !== idOf(attempt)));

/** By the server's clock where it is known: ours may be set before the next start. */
const soundTime = () => leastServerTime() ?? now();

/**
 * A record of the kind may be that of a success just before, or of a request that was given up before that and
 * was booked late.
 */
export function isSoonAfterUnnamed(kind: string): boolean {
  const sinceSaved = soundTime() - (permanentMMKVInstance.getNumber(UNNAMED_KEY + kind) ?? 0);
  return (unnamed.get(kind)?.atLeast() ?? Math.abs(sinceSaved)) <= 2 * REPLY_LIMIT;
}

const change = (attempt: Attempt, news: Partial<Attempt>) =>
  void write(
    read().map((other) => (idOf(other) === idOf(attempt) ? { ...other, ...news } : other)),
  );

export const noteAwaited = (attempt: Attempt, isAwaited: boolean) => change(attempt, { isAwaited });

/** The server has answered: whatever the phone said of its connection, the request has gone out. */
export const noteArrived = (attempt: Attempt) => change(attempt, { wasOffline: undefined });

/** As far as is known by now. */
export const hasGoneOut = (attempt: Attempt) => !(findAgain(attempt) ?? attempt).wasOffline;

/** Of which attempts the news are open. */
const beingRead = new Set<string>();
export const isBeingRead = (attempt: Attempt) => beingRead.has(idOf(attempt));

export function followReading(attempt: Attempt, news: News, end: (isRead: boolean) => void) {
  const id = idOf(attempt);
  beingRead.add(id);
  whenRead(news, (isRead) => {
    beingRead.delete(id);
    end(isRead);
  });
}

/** News that something else has closed are told again: a press finds the attempt, and so does `tellUntold`. */
export function onceRead(
  attempt: Attempt,
  news: News | undefined,
  settle = () => forgetAttempt(attempt),
) {
  if (!news) return settle();
  followReading(attempt, news, (isRead) => (isRead ? settle() : attemptLeft.emit()));
}

/** How long ago things happened in this run of the app. */
const watches = new Map<string, { began: Stopwatch; ended?: Stopwatch }>();
const thisRun = stopwatch();

/** An attempt has come to an unclear end. */
export function noteEnd(attempt: Attempt) {
  const watch = watches.get(idOf(attempt));
  if (watch) watch.ended = stopwatch();
}

/** A request is given up after this time, in milliseconds. */
export const REPLY_LIMIT = 60_000;

/** One of an earlier run has ended with that, if not before. */
export function leastTimeSinceEnd(attempt: Attempt): number {
  const watch = watches.get(idOf(attempt));
  if (!watch) return thisRun.atLeast();
  return watch.ended?.atLeast() ?? watch.began.atLeast() - REPLY_LIMIT;
}

/** Nothing while no reply has told the server's time. */
function ageByTheServer(since: number | undefined): number | undefined {
  const serverTime = leastServerTime();
  return since === undefined || serverTime === undefined ? undefined : serverTime - since;
}

export const leastTimeSinceBegin = (attempt: Attempt) =>
  (watches.get(idOf(attempt))?.began ?? thisRun).atLeast();

export function mostTimeSinceBegin(attempt: Attempt): number {
  const byOurClock = watches.get(idOf(attempt))?.began.atMost() ?? now() - attempt.beganAt;
  return Math.max(byOurClock, ageByTheServer(attempt.notBefore) ?? 0);
}

const lifetimeOf = ({ isAwaited }: Attempt) => (isAwaited ? AWAITED_LIFETIME : LIFETIME);

/** The member is still to be told of it, and has long had other wishes. */
export const isLongAgo = (attempt: Attempt) => hasExpired(attempt, LIFETIME);

/**
 * Our clock can be set, and what is forgotten too early could be paid for again. So a second clock has to
 * say the same, as soon as there is one.
 */
function hasExpired(attempt: Attempt, lifetime = lifetimeOf(attempt)): boolean {
  if (now() - attempt.beganAt <= lifetime) return false;
  const { notBefore, sentAt = notBefore } = attempt;
  const age = ageByTheServer(sentAt) ?? watches.get(idOf(attempt))?.began.atLeast();
  return age === undefined ? notBefore === undefined : age > lifetime;
}
