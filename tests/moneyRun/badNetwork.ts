import { vi } from 'vitest';
import type { Random } from '../../backend/random';

/** A request that moves money, on its way. */
export type Sending = {
  hasKey: boolean;
  /** How often others had changed the price by then. */
  repricings?: number;
  /** When the app stopped waiting for its reply, by a clock that nobody sets. */
  endedAt?: number;
};

type Wires = {
  isSending(path: string): boolean;
  isQuestion(path: string): boolean;
  /** Without its answer nobody knows the end of the present press. */
  tellsEnd(path: string): boolean;
  onSending(sending: Sending): void;
  /** So many milliseconds have gone by. */
  onPassed(milliseconds: number): void;
  /** Hands a request to the backend. */
  deliver(address: string, options: RequestInit, sending?: Sending): Promise<Response>;
};

/** When the request arrives, and what the app gets how much later. Both in seconds from the sending. */
type Fate = {
  arrives?: number;
  gets: 'reply' | 'cut' | 'half' | 'empty' | 'odd' | 502 | 'nothing';
  after?: number;
};

const WELL: Fate = { arrives: 0, gets: 'reply' };

const sendingFates = ({ between }: Random): Fate[] => [
  { gets: 'cut' },
  { gets: 'nothing' },
  { gets: 502 },
  { arrives: 0, gets: 'cut' },
  { arrives: 0, gets: 'nothing' },
  { arrives: 0, gets: 'half' },
  { arrives: 0, gets: 'empty' },
  { arrives: 0, gets: 502 },
  { arrives: 0, gets: 'reply', after: between(1, 90) },
  { arrives: between(1, 74), gets: 'reply' },
  { arrives: between(1, 14), gets: 'cut' },
  { arrives: between(5, 14), gets: 'cut' },
  { arrives: between(5, 14), gets: 'cut' },
  { arrives: between(1, 40), gets: 502 },
  { arrives: between(1, 14), gets: 'cut', after: between(1, 14) },
  { arrives: between(1, 14), gets: 'cut', after: between(1, 14) },
];

const questionFates = ({ between }: Random): Fate[] => [
  { gets: 'cut' },
  { gets: 'nothing' },
  { gets: 502 },
  { arrives: 0, gets: 'half' },
  { arrives: 0, gets: 'empty' },
  { arrives: 0, gets: 'odd' },
  { arrives: 0, gets: 'odd' },
  { arrives: 0, gets: 'reply', after: between(1, 20) },
];

/** What takes longer than this, in milliseconds, never ends. */
const LONGEST_PASSING = 12 * 3_600_000;

/** The app waits no longer for an answer, in milliseconds. */
const LONGEST_WAIT = 60_000;

const lost = () => new TypeError('The connection was lost');

/** The newest record of a list lacks something that tells what it is. */
function withOddRecord(text: string, random: Random): string {
  const reply = JSON.parse(text || 'null');
  const [newest] = reply?.transactions ?? [];
  if (!newest) return text;
  const part = random.pick(['id', 'amount', 'location_id', 'account_type', 'created_at', 'all']);
  if (part === 'all') reply.transactions[0] = null;
  else newest[part] = null;
  return JSON.stringify(reply);
}

/** Stands in for `fetch`, and for the passing of time: that jumps from one timer to the next. */
export function badNetwork(random: Random, wires: Wires) {
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'],
    now: new Date('2026-03-03T17:00:00Z'),
  });
  let isBad = false;
  let deadUntil = 0;
  /** The app's present run. What an earlier one still sends goes nowhere. */
  let life = { sendings: [] as Sending[] };
  let isDead = false;
  let working = 0;
  /** They outlive the app that sent them. */
  const onTheirWay = new Set<{ at: number; arrive(): Promise<void>; setOut(): void }>();
  /** Of the app's requests. A phone may break them off while it sleeps. */
  const connections = new Set<() => void>();
  let awakening: Promise<void> | undefined;
  /** When a question or a sending first, and last, failed or got no final answer. */
  let hindered: { since: number; until: number } | undefined;
  let timeBefore = 0;
  const time = () => timeBefore + performance.now();

  const after = (seconds = 0) =>
    seconds > 0 ? new Promise((resolve) => setTimeout(resolve, seconds * 1000)) : undefined;

  function travel(seconds: number, deliver: () => Promise<Response>) {
    return new Promise<Response>((resolve) => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      const request = {
        at: time() + seconds * 1000,
        async arrive() {
          clearTimeout(timer);
          onTheirWay.delete(request);
          working += 1;
          const reply = await deliver();
          resolve(new Response((await reply.text()) || null, reply));
          working -= 1;
        },
        setOut() {
          clearTimeout(timer);
          timer = setTimeout(request.arrive, request.at - time());
        },
      };
      onTheirWay.add(request);
      if (seconds > 0) request.setOut();
      else request.arrive();
    });
  }

  function noteHindrance() {
    hindered = { since: hindered?.since ?? time(), until: time() };
  }

  function fateOf(path: string): Fate {
    if (time() < deadUntil) return { gets: random.pick(['cut', 'nothing']) };
    if (!isBad) return WELL;
    if (wires.isSending(path))
      return random.chance(0.75) ? random.pick(sendingFates(random)) : WELL;
    return wires.isQuestion(path) && random.chance(0.3) ? random.pick(questionFates(random)) : WELL;
  }

  async function answer({ gets, after: delay }: Fate, arrival?: Promise<Response>) {
    if (gets === 'cut') {
      await after(delay);
      throw lost();
    }
    if (gets === 502) return new Response('<h1>Bad Gateway</h1>', { status: 502 });
    const reply = await arrival;
    if (gets === 'nothing' || !reply) return new Promise<never>(() => {});
    await after(delay);
    const text = await reply.text();
    if (text.startsWith('{"status":"processing"')) noteHindrance();
    const body = {
      reply: () => text,
      half: () => text.slice(0, text.length / 2),
      empty: () => '',
      odd: () => withOddRecord(text, random),
    }[gets]();
    return new Response(body || null, reply);
  }

  vi.stubGlobal('fetch', (address: string, { signal, ...options }: RequestInit) => {
    if (isDead) return new Promise(() => {});
    const { pathname } = new URL(address);
    const hasKey = new Headers(options.headers).has('X-Savora-Idempotency-Key');
    const sending: Sending | undefined = wires.isSending(pathname) ? { hasKey } : undefined;
    const sender = life;
    if (sending) {
      sender.sendings.push(sending);
      wires.onSending(sending);
    }

    const fate = fateOf(pathname);
    const deliver = () => wires.deliver(address, options, sending);
    const isHindered = fate !== WELL && (sending || wires.tellsEnd(pathname));
    // Whoever gives up waiting needn't break it off.
    if (isHindered && fate.gets === 'nothing') setTimeout(noteHindrance, LONGEST_WAIT);
    const arrival = fate.arrives === undefined ? undefined : travel(fate.arrives, deliver);
    return new Promise<Response>((resolve, reject) => {
      let abort = () => {};
      const aborted = new Promise<never>((_, fail) => {
        abort = () => fail(lost());
      });
      signal?.addEventListener('abort', abort);
      connections.add(abort);
      const ending = Promise.race([answer(fate, arrival), aborted]);
      Promise.allSettled([ending]).then(async () => {
        await awakening;
        signal?.removeEventListener('abort', abort);
        connections.delete(abort);
        if (isHindered) noteHindrance();
        if (sending) sending.endedAt ??= time();
        if (sender === life) ending.then(resolve, reject);
      });
    });
  });

  /** Lets all run that waits for no timer. */
  async function settle() {
    for (let quiet = 0; quiet < 4; quiet = working > 0 ? 0 : quiet + 1)
      await new Promise(setImmediate);
  }

  function advance() {
    const before = time();
    vi.advanceTimersToNextTimer();
    wires.onPassed(time() - before);
  }

  async function passUntil(hasEnded: () => boolean) {
    const limit = time() + LONGEST_PASSING;
    for (await settle(); !hasEnded(); await settle()) {
      if (time() > limit || vi.getTimerCount() === 0) throw new Error('The app is stuck');
      advance();
    }
  }

  async function finish<Result>(work: Promise<Result>): Promise<Result> {
    let hasEnded = false;
    Promise.allSettled([work]).then(() => {
      hasEnded = true;
    });
    await passUntil(() => hasEnded);
    return work;
  }

  function skip(milliseconds: number) {
    timeBefore += milliseconds;
    vi.setSystemTime(Date.now() + milliseconds);
  }

  return {
    time,
    finish,
    passUntil,
    settle,
    pass: (seconds: number) => finish(Promise.resolve(after(seconds))),
    /** Until no request is on its way. */
    drain: () => passUntil(() => onTheirWay.size === 0),

    /** A little of what the app does, so that it can be closed at any of its waits. */
    async step() {
      if (random.chance(0.6)) return void (await new Promise(setImmediate));
      // While the backend or the app is at work, no time passes: else a limit would strike at random.
      await settle();
      if (vi.getTimerCount() > 0) advance();
    },

    setBad(bad: boolean) {
      isBad = bad;
      if (!bad) deadUntil = 0;
    },

    /** The app's timers stand still, and so does its steady clock. The server goes on. */
    async sleep(seconds: number) {
      await settle();
      let wake = () => {};
      awakening = new Promise((resolve) => {
        wake = resolve;
      });
      const end = time() + seconds * 1000;
      const inOrder = [...onTheirWay].sort((one, other) => one.at - other.at);
      for (const { at, arrive } of inOrder) {
        if (at > end) break;
        skip(at - time());
        await arrive();
      }
      skip(end - time());
      for (const { setOut } of onTheirWay) setOut();
      for (const breakOff of connections) if (random.chance(0.5)) breakOff();
      awakening = undefined;
      wake();
      await settle();
    },

    /** What has kept the app from learning the end of a press. */
    hindrance: () => hindered,
    forgetHindrance() {
      hindered = undefined;
    },

    /** Nothing gets through for so many seconds. */
    breakOff(seconds: number) {
      deadUntil = time() + seconds * 1000;
    },

    /** The app is killed: its timers stop, and no request or reply gets through any more. */
    async cutOffApp(tidyUp?: () => void) {
      for (const sending of life.sendings) sending.endedAt ??= time();
      life = { sendings: [] };
      isDead = true;
      tidyUp?.();
      // What it was about to do could set another timer.
      await settle();
      isDead = false;
      const [now, elapsed] = [Date.now(), time()];
      // It sets the clocks back, too.
      vi.clearAllTimers();
      vi.setSystemTime(now);
      timeBefore = elapsed - performance.now();
      connections.clear();
      for (const { setOut } of onTheirWay) setOut();
    },
  };
}
