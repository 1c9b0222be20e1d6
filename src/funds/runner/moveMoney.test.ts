import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { noConnectionError, SavoraAPIError } from '@/core/api/errors';
import { noteServerTime } from '@/core/api/serverTime';
import { wait } from '@/core/async';
import { setClock } from '@/core/clock';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { memberWipe } from '@/core/session';
import { required } from '@/core/wire';
import { followNetwork } from '@/domain/networkMonitor';
import { afterSuccess } from './afterSuccess';
import { findAttempts, forgetAttempt, type MoneyKind } from './attempts';
import { findEarlierSuccess } from './earlierPress';
import { giftPlace } from './giftPlace';
import { Refusal, RUNNING } from './inquiry';
import { moneyLock } from './moneyLock';
import { type MoneyAction, moveMoney } from './moveMoney';

beforeEach(() => {
  vi.useFakeTimers();
  permanentMMKVInstance.clearAll();
  memberWipe.run();
});
afterEach(() => void vi.useRealTimers());

type Answer = 'paid' | 'running' | 'failure' | 'lost' | number;

const declined = [{ message: 'Declined', error_type: 'cc_expired' }];

/** A payment with a key, whose requests get these answers in turn. */
function payment(answers: Answer[]) {
  const calls: string[] = [];
  let keys = 0;
  async function answer(call: string): Promise<string | typeof RUNNING> {
    calls.push(call);
    const next = answers.shift();
    if (typeof next === 'number')
      throw new SavoraAPIError({ status: next, data: { errors: declined }, headers: {} });
    if (next === 'failure') throw new Refusal(declined);
    if (next === 'lost') throw noConnectionError();
    return next === 'running' ? RUNNING : 'paid';
  }
  const action: MoneyAction<string> = {
    subject: 'bill',
    newKey: () => `key${++keys}`,
    send: ({ key }) => answer(`send ${key}`),
    byKey: {
      ask: (key) => answer(`ask ${key}`),
      follow: async (key) => String(await answer(`follow ${key}`)),
    },
  };
  return { action, calls };
}

/** The success, or the type of the error. The member reads either at once. */
const press = (action: MoneyAction<string>, page?: AbortSignal) =>
  moveMoney(action, page).then(
    (success) => {
      success?.told();
      return success?.result;
    },
    ({ type, title, onShown }) => {
      onShown?.();
      return title === NEVER_ARRIVED ? 'never arrived' : type;
    },
  );

const NEVER_ARRIVED = 'Your last payment didn’t go through';

/** Lets time pass until the end is known. */
async function finish<Result>(work: Promise<Result>): Promise<Result | 'waits'> {
  let hasEnded = false;
  Promise.allSettled([work]).then(() => {
    hasEnded = true;
  });
  for (let seconds = 0; seconds < 120 && !hasEnded; seconds += 1)
    await vi.advanceTimersByTimeAsync(1000);
  return hasEnded ? work : 'waits';
}

/** Nobody can tell the end of the press, and the member leaves the page. */
async function pressAndLeave(action: MoneyAction<string>, seconds = 1) {
  const page = new AbortController();
  const pressing = press(action, page.signal);
  await vi.advanceTimersByTimeAsync(1000 * seconds);
  page.abort();
  expect(await finish(pressing)).toBe(undefined);
}

test.each<[string, Answer[], string[], string]>([
  [
    'a payment that takes a while is followed',
    ['running', 'paid'],
    ['paid'],
    'send key1, follow key1',
  ],
  ['a lost reply is asked for at once', ['lost', 'paid'], ['paid'], 'send key1, ask key1'],
  [
    'a 502 can hide a payment under way',
    [502, 'running', 'paid'],
    ['paid'],
    'send key1, ask key1, follow key1',
  ],
  [
    'a payment that nobody can ask for is asked for again',
    ['lost', 'lost', 500, 403, 'paid'],
    ['paid'],
    'send key1, ask key1, ask key1, ask key1, ask key1',
  ],
  [
    'a request that never arrived goes again under its key',
    ['lost', 404, 404, 404, 'paid'],
    ['never arrived', 'paid'],
    'send key1, ask key1, ask key1, ask key1, send key1',
  ],
  [
    'one that arrives late is a success',
    ['lost', 404, 'paid'],
    ['paid'],
    'send key1, ask key1, ask key1',
  ],
  [
    'a resend that is turned down because the first request has arrived by now is that one’s success',
    ['lost', 404, 404, 404, 409, 'paid'],
    ['never arrived', 'paid'],
    'send key1, ask key1, ask key1, ask key1, send key1, ask key1',
  ],
  [
    'a resend that is turned down for the refusal of the first request isn’t said to have a bad card',
    ['lost', 404, 404, 404, 409, 'failure'],
    ['never arrived', 'unknown'],
    'send key1, ask key1, ask key1, ask key1, send key1, ask key1',
  ],
  [
    'a resend that is turned down keeps its key while the first request can’t be asked for',
    ['lost', 404, 404, 404, 422, 'lost', 'paid'],
    ['never arrived', 'cc_expired', 'paid'],
    'send key1, ask key1, ask key1, ask key1, send key1, ask key1, ask key1',
  ],
  [
    'a resend that is turned down is final when the first request never came',
    ['lost', 404, 404, 404, 422, 404, 'paid'],
    ['never arrived', 'cc_expired', 'paid'],
    'send key1, ask key1, ask key1, ask key1, send key1, ask key1, send key2',
  ],
  ['after a 4xx the key is new', [422, 'paid'], ['cc_expired', 'paid'], 'send key1, send key2'],
  [
    'after a final failure too',
    ['running', 'failure', 'paid'],
    ['cc_expired', 'paid'],
    'send key1, follow key1, send key2',
  ],
  [
    'a failure behind a lost reply is told as it is',
    ['lost', 'failure'],
    ['cc_expired'],
    'send key1, ask key1',
  ],
  [
    'a poll that is turned down is no refusal',
    ['running', 403, 403, 'paid'],
    ['paid'],
    'send key1, follow key1, ask key1, ask key1',
  ],
])('%s', async (_, answers, outcomes, expectedCalls) => {
  const { action, calls } = payment(answers);
  for (const expected of outcomes) expect(await finish(press(action))).toBe(expected);
  expect(calls.join(', ')).toBe(expectedCalls);
});

test.each<[string, Answer[], string[], string]>([
  ['was refused pays anew', ['failure', 'paid'], ['paid'], 'ask key1, send key2'],
  [
    'was refused after a wait sends nothing, and blames no card',
    ['running', 'failure', 'paid'],
    ['unknown', 'paid'],
    'ask key1, follow key1, send key2',
  ],
  ['went through sends nothing', ['paid'], ['paid'], 'ask key1'],
  [
    'never arrived sends nothing once the member had to wait for that',
    ['lost', 404, 404, 404, 'paid'],
    ['never arrived', 'paid'],
    'ask key1, ask key1, ask key1, ask key1, send key1',
  ],
])('a press after one that %s', async (_, answers, outcomes, expectedCalls) => {
  const { action, calls } = payment(['lost', 'lost', ...answers]);
  await pressAndLeave(action);
  calls.length = 0;
  for (const expected of outcomes) expect(await finish(press(action))).toBe(expected);
  expect(calls.join(', ')).toBe(expectedCalls);
});

test('a press for what is known to have come to nothing is sent, though one question for it gets lost', async () => {
  const { action, calls } = payment(['lost', 'lost', 'lost', 404, 'paid']);
  await pressAndLeave(action);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await press(action)).toBe('paid');
  expect(calls.at(-1)).toBe('send key1');
});

test('what the member has read to have never arrived isn’t news again after another press', async () => {
  const { action } = payment(['lost', 404, 404, 'lost', 404]);
  expect(await finish(press(action))).toBe('never arrived');
  const ensureAsShown = () => Promise.reject(noConnectionError());
  expect(await finish(press({ ...action, ensureAsShown }))).toBe('no_connection');
  expect(findAttempts()).toMatchObject([{ isAwaited: false }]);
});

test('who was promised to hear of a payment does, though they leave another press before it is sent', async () => {
  const { action } = payment(['lost', 'lost', 'lost', 404]);
  await pressAndLeave(action);
  await vi.advanceTimersByTimeAsync(20_000);
  await pressAndLeave({ ...action, ensureAsShown: () => wait(4000) });
  expect(findAttempts()).toMatchObject([{ isAwaited: true }]);
});

test('an attempt with a key is asked for by it, also when new ones get none', async () => {
  const { action, calls } = payment(['lost', 'lost', 'paid']);
  await pressAndLeave(action);
  expect(await press({ ...action, newKey: undefined })).toBe('paid');
  expect(calls.at(-1)).toBe('ask key1');
});

test('an attempt whose end was told by other means is not asked for again', async () => {
  const { action, calls } = payment(['lost', 'lost', 'paid']);
  await pressAndLeave(action);
  findAttempts().forEach(forgetAttempt);
  await press(action);
  expect(calls.at(-1)).toBe('send key2');
});

test('where nothing can be asked, the error shows and the next press sends at once', async () => {
  const { action, calls } = payment([502, 'paid']);
  const booking = { subject: 'table', send: action.send };
  expect([await press(booking), await press(booking)]).toEqual(['server_error', 'paid']);
  expect(calls).toHaveLength(2);
});

test.each([
  ['a changed amount', 'top-up/cash/2', 'cash', ['unknown', 'paid'], 2],
  ['credit of another account', 'top-up/vyn/2', 'vyn', ['paid'], 2],
])('%s after an unclear end', async (_, subject, place, outcomes, sent) => {
  let requests = 0;
  let isOnline = false;
  const buy = (other: string, account: string): MoneyAction<string> => ({
    subject: other,
    async send() {
      if (++requests === 1) throw noConnectionError();
      return 'paid';
    },
    byTrace: {
      trace: { kind: 'top-up', place: account, amounts: [] },
      async read() {
        if (!isOnline) throw noConnectionError();
        const made = { id: '1', at: new Date() };
        const booking = { kind: 'top-up', place: 'cash', made, toResult: () => 'paid' };
        return { headers: {}, bookings: [booking] };
      },
    },
  });
  await pressAndLeave(buy('top-up/cash/1', 'cash'));
  const results: unknown[] = [];
  isOnline = true;
  while (results.length < outcomes.length) results.push(await press(buy(subject, place)));
  expect([results, requests]).toEqual([outcomes, sent]);
});

/** Buys cash. The history shows none of it. */
const buyCash = (
  amount: number,
  send: () => Promise<string>,
  readingTime = 0,
): MoneyAction<string> => ({
  subject: `top-up/cash/${amount}`,
  send,
  byTrace: {
    trace: { kind: 'top-up', place: 'cash', amounts: [amount] },
    async read() {
      if (readingTime > 0) await wait(readingTime);
      return { headers: {}, bookings: [] };
    },
  },
});

test('right after a purchase, the same one waits until the record of the first can be told apart', async () => {
  const sent = vi.fn(async () => 'paid');
  const cash = buyCash(50, sent);
  await press(cash);
  const unreadable = async () => ({ headers: {}, bookings: [{ made: {} }] });
  const withOddHistory = { ...cash, byTrace: { ...required(cash.byTrace), read: unreadable } };
  expect(await press(withOddHistory)).toBe('no_connection');
  expect(sent).toHaveBeenCalledTimes(1);
  expect(await press(cash)).toBe('paid');
});

test('right after a plan was bought, another level needs no answer to a question beforehand', async () => {
  const plan = (level: string): MoneyAction<string> => ({
    subject: 'plan',
    send: async () => level,
    byTrace: {
      trace: { kind: 'plan', place: level, amounts: [] },
      read: async () => Promise.reject(noConnectionError()),
    },
  });
  expect([await press(plan('plus')), await press(plan('yearly'))]).toEqual(['plus', 'yearly']);
});

test('a history that takes most of a minute is waited for', async () => {
  const sent = vi.fn(async () => 'paid').mockRejectedValueOnce(noConnectionError());
  const slow = buyCash(50, sent, 50_000);
  const first = press(slow);
  await vi.advanceTimersByTimeAsync(99_000);
  expect(await Promise.race([first, 'waits'])).toBe('waits');
  expect(await finish(first)).toBe('unknown');
  expect(await finish(press(slow))).toBe('paid');
});

test.each([
  ['of the first sending, which was booked', true, 'paid', true],
  ['of it, though the phone had said that it had no connection', true, 'paid', false],
  ['that there is nothing else', false, 'closed', true],
])('after a refusal, a history that takes long tells %s', async (_, isBooked, told, isOnline) => {
  const made = { id: '1', at: new Date() };
  const booking = { kind: 'bill', place: '1', made, toResult: () => 'paid' };
  const errors = [{ message: 'The bill is closed', error_type: 'closed' }];
  let questions = 0;
  report(isOnline);
  const pressing = press({
    subject: 'bill',
    async send() {
      report(true);
      await wait(30_000);
      throw new SavoraAPIError({ status: 422, data: { errors }, headers: {} });
    },
    byTrace: {
      trace: { kind: 'bill', place: '1', amounts: [] },
      async read() {
        questions += 1;
        if (questions === 2) throw noConnectionError();
        await wait(50_000);
        return { headers: {}, bookings: isBooked ? [booking] : [] };
      },
    },
  });
  expect(await finish(pressing)).toBe(told);
});

test('a press that can’t be sent any more waits for no answer', async () => {
  const send = vi.fn(() => Promise.reject(noConnectionError()));
  await pressAndLeave(buyCash(50, send, 50_000));
  const changed = moveMoney(buyCash(100, send, 50_000)).catch(({ title }) => title);
  await vi.advanceTimersByTimeAsync(90_000);
  expect(await Promise.race([changed, 'waits'])).toBe('We’re still checking your earlier payment');
  expect(send).toHaveBeenCalledOnce();
});

test.each<[string, Answer, string, number]>([
  ['succeeds: it sends nothing', 'paid', 'unknown', 0],
  ['is refused: it is sent at once', 422, 'paid', 1],
])('a press for another amount waits for the purchase under way, which %s', async (...row) => {
  const [, answer, expected, sent] = row;
  const { action } = payment([answer]);
  const other = vi.fn(async () => 'paid');
  const first = press(buyCash(50, () => action.send({ signal: AbortSignal.any([]) }) as never));
  expect(await press(buyCash(100, other))).toBe(expected);
  expect(other).toHaveBeenCalledTimes(sent);
  await first;
});

test('two amounts with unclear ends, pressed again at once, don’t wait for each other', async () => {
  const lost = noConnectionError();
  const send = vi.fn(async () => 'paid');
  send.mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  const pressBoth = () => Promise.all([50, 100].map((amount) => press(buyCash(amount, send))));
  expect(await finish(pressBoth())).toEqual(['unknown', 'unknown']);
  expect(await finish(pressBoth())).toEqual(['paid', 'unknown']);
});

test('what a full phone can’t note isn’t sent, and the next press isn’t held up by it', async () => {
  const { action, calls } = payment(['paid']);
  const isKept = vi.spyOn(permanentMMKVInstance, 'set').mockReturnValueOnce(false);
  await expect(moveMoney(action)).rejects.toThrow('Nothing was charged');
  expect(calls).toEqual([]);
  isKept.mockRestore();
  expect(await press(action)).toBe('paid');
});

test('a page’s lock is free again after a failure or a stop, and never after a success', async () => {
  const { hold } = moneyLock();
  await expect(hold(() => Promise.reject(new Error('Declined')))).rejects.toThrow();
  await hold(async () => undefined);
  const pay = vi.fn(async () => 'paid');
  expect(await Promise.all([hold(pay), hold(pay)])).toEqual(['paid', undefined]);
  await hold(pay);
  expect(pay).toHaveBeenCalledOnce();
});

test('until the member has been told of a success, a press on another page sends nothing', async () => {
  const { action, calls } = payment(['paid', 'paid']);
  const success = await moveMoney(action);
  expect([await press(action), await press(action)]).toEqual([undefined, undefined]);
  expect(calls).toEqual(['send key1']);
  success?.told();
  expect(await press(action)).toBe('paid');
});

test.each([
  ['the member has closed them', true, 0, 'send key1, send key2'],
  [
    'they lay open for some seconds, and a link has closed them',
    false,
    3000,
    'send key1, send key2',
  ],
  ['a link has closed them at once', false, 0, 'send key1, ask key1'],
])('after news of a success, once %s', async (_, isByMember, seen, expected) => {
  const { action, calls } = payment(['paid', 'paid']);
  let close = (_: boolean) => {};
  const closing = new Promise<boolean>((resolve) => {
    close = resolve;
  });
  (await moveMoney(action))?.told({ closing, isOnTop: () => true });
  await vi.advanceTimersByTimeAsync(seen);
  close(isByMember);
  await closing;
  await press(action);
  expect(calls.join(', ')).toBe(expected);
});

test('while news of a success are open, the page beneath them doesn’t tell it once more', async () => {
  const { action } = payment(['paid']);
  const success = await moveMoney(action);
  success?.told({ closing: new Promise(() => {}), isOnTop: () => true });
  expect(await findEarlierSuccess(action, new AbortController().signal)).toBe('told');
});

test('a page that has gone before its request went out sends nothing, and holds up no other', async () => {
  const { action, calls } = payment(['lost', 'lost', 404, 404, 'paid']);
  await pressAndLeave(action);
  const page = new AbortController();
  const leaving = press(action, page.signal);
  const again = press(action);
  page.abort();
  expect([await leaving, await again]).toEqual([undefined, 'paid']);
  expect(calls.join()).toBe('send key1,ask key1,ask key1,ask key1,send key1');
});

test('a press on a new page sends nothing while that of a page which was left is out', async () => {
  let reply = (_: string) => {};
  const sent = new Promise<string>((resolve) => {
    reply = resolve;
  });
  const action = { subject: 'bill', send: vi.fn(() => sent) };
  const page = new AbortController();
  const left = press(action, page.signal);
  await vi.advanceTimersByTimeAsync(0);
  expect(action.send).toHaveBeenCalled();
  page.abort();
  const again = press(action);
  reply('paid');
  expect([await left, await again]).toEqual(['paid', undefined]);
  expect(action.send).toHaveBeenCalledOnce();
});

test('who has waited most of a minute for the reply isn’t kept in the dark for another one', async () => {
  const { action } = payment(['running']);
  const send: typeof action.send = async () => {
    await wait(50_000);
    return RUNNING;
  };
  const follow = () => new Promise<never>(() => {});
  press({ ...action, send, byKey: action.byKey && { ...action.byKey, follow } });
  await vi.advanceTimersByTimeAsync(61_000);
  expect(findAttempts()).toMatchObject([{ isAwaited: true }]);
});

test('who leaves a payment that runs for more than a minute finds it saved', async () => {
  const { action, calls } = payment(['running', 'running', 'paid']);
  const { byKey } = action;
  const follow = () => new Promise<never>(() => {});
  await pressAndLeave({ ...action, byKey: byKey && { ...byKey, follow } }, 90);
  expect(findAttempts()).toMatchObject([{ isAwaited: true }]);
  expect(await press(action)).toBe('paid');
  expect(calls).toEqual(['send key1', 'ask key1', 'ask key1']);
});

test.each([
  ['the press before', 0, {}, 'paid'],
  ['a press of ten minutes ago', 10 * 60_000, {}, 'unknown'],
  ['a press when more was to pay', 0, { standing: 2500 }, 'unknown'],
])('a success of %s, heard of only now, is told as what it is', async (_, later, change, told) => {
  const { action, calls } = payment(['lost', 'lost', 'paid', 'paid']);
  await pressAndLeave(action);
  await vi.advanceTimersByTimeAsync(later);
  expect(await press({ ...action, ...change })).toBe(told);
  expect(await press({ ...action, ...change })).toBe('paid');
  expect(calls.filter((call) => call.startsWith('send'))).toHaveLength(2);
});

const state = { type: 'none', isInternetReachable: null, details: null };
const report = (isConnected: boolean) =>
  followNetwork({ ...state, isConnected: !isConnected }, { ...state, isConnected });

test('what never went out, for want of a connection, isn’t said to be checked, also when nobody can be asked later', async () => {
  const { action, calls } = payment(['lost', 'lost', 'lost', 'paid']);
  report(false);
  expect(await press(action)).toBe('no_connection');
  report(true);
  // The phone has a connection by now, and no data come through. The one question may take a minute.
  expect(await press(action)).toBe('no_connection');
  expect(await press(action)).toBe('paid');
  expect(calls.filter((call) => call.startsWith('send'))).toHaveLength(1);
});

test('what the server is at work on has gone out, though the phone said that it had no connection', async () => {
  const { action } = payment(['lost', 'lost', 'running', 'running']);
  const follow = () => new Promise<never>(() => {});
  report(false);
  expect(await press(action)).toBe('no_connection');
  report(true);
  const again = press({ ...action, byKey: action.byKey && { ...action.byKey, follow } });
  expect(await finish(again)).toBe('waits');
});

test.each<[string, Answer[]]>([
  ['the reply', ['running', 'lost', 'lost', 'paid']],
  ['a question', ['lost', 'running', 'lost', 'lost', 'paid']],
])('once %s has told that it has gone out, the member hears of the end', async (_, answers) => {
  const { action } = payment(answers);
  report(false);
  const pressing = press(action);
  await vi.advanceTimersByTimeAsync(1000);
  report(true);
  expect(findAttempts()).toMatchObject([{ isAwaited: true }]);
  expect(await finish(pressing)).toBe('paid');
});

test('a connection that breaks off during the payment leaves its end open', async () => {
  const { action } = payment(['running', 'lost', 'lost', 'paid']);
  const paying = press(action);
  await vi.advanceTimersByTimeAsync(0);
  report(false);
  expect(await finish(paying)).toBe('paid');
  report(true);
});

/** Its first request is booked, and neither the reply nor the question gets through for a while. */
function lostPurchase(kind: MoneyKind, dateAhead = 0) {
  const records: Date[] = [];
  const date = () => new Date(Date.now() + dateAhead).toUTCString();
  let isOnline = false;
  const action: MoneyAction<string> = {
    subject: kind,
    async send() {
      records.push(new Date());
      if (records.length === 1) throw noConnectionError();
      return 'another';
    },
    byTrace: {
      trace: { kind, place: '1', amounts: [] },
      async read() {
        if (!isOnline) throw noConnectionError();
        noteServerTime(date());
        const toBooking = (at: Date, id: number) => ({
          kind,
          place: '1',
          made: { id: `${id}`, at },
        });
        const bookings = records.map((at, id) => ({
          ...toBooking(at, id),
          toResult: () => 'found',
        }));
        return { headers: { date: date() }, bookings };
      },
    },
  };
  noteServerTime(date());
  return async (pause: number) => {
    await pressAndLeave(action);
    isOnline = true;
    await vi.advanceTimersByTimeAsync(pause);
    return finish(press(action));
  };
}

test('a purchase is found though the host that dates the replies is seconds ahead', async () => {
  expect(await lostPurchase('top-up', 5000)(20_000)).toBe('found');
});

test('a member at the page hears of the end soon after the server answers again', async () => {
  let isOnline = false;
  const pressing = press({
    subject: 'gift',
    send: () => Promise.reject(noConnectionError()),
    byTrace: {
      trace: { kind: 'gift', place: '1', amounts: [] },
      read: async () => {
        if (!isOnline) throw noConnectionError();
        return { headers: {}, bookings: [] };
      },
    },
  });
  await vi.advanceTimersByTimeAsync(100_000);
  isOnline = true;
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await Promise.race([pressing, 'waits'])).toBe('unknown');
});

test('a tab that stands serves whoever asks for one, however late', async () => {
  expect(await lostPurchase('tab')(20 * 60_000)).toBe('found');
});

test.each<[string, Answer[], string, string, number]>([
  ['comes late, is no second charge', ['lost', 404, 404, 'paid'], 'unknown', 'ask, ask', 0],
  ['never comes, is paid', ['lost', 404, 404, 404, 'paid'], 'paid', 'ask, ask, send', 1],
  ['was refused, is paid', ['lost', 'lost', 'failure', 'paid'], 'paid', 'ask, send', 0],
])('an amount that is corrected while the first one %s', async (...row) => {
  const [, answers, expected, expectedCalls, stillSaved] = row;
  const { action, calls } = payment(answers);
  const bill = (amount: number): MoneyAction<string> => ({
    ...action,
    subject: `typed bill/1/${amount}`,
    byTrace: {
      trace: { kind: 'bill', place: '1', amounts: [amount] },
      read: () => new Promise<never>(() => {}),
    },
  });
  await pressAndLeave(bill(4000));
  const sentBefore = calls.length;
  const corrected = press(bill(4400));
  await vi.advanceTimersByTimeAsync(16_000);
  expect(await Promise.race([corrected, 'waits'])).toBe(expected);
  expect(
    calls
      .slice(sentBefore)
      .join(', ')
      .replaceAll(/ key\d/g, ''),
  ).toBe(expectedCalls);
  expect(findAttempts()).toHaveLength(stillSaved);
});

const check = (id: string) => ({ subject: `bill/1/${id}`, kind: 'bill' as const, place: '1' });
const giftFor = (recipient: string) => {
  const place = giftPlace('cash', recipient);
  return { subject: `gift/${place}`, kind: 'gift' as const, place };
};

test.each([
  ['a payment that never came, once another check is', [404, 404, 404], check('1'), check('2')],
  [
    'a payment that was refused, once another check is',
    ['lost', 'failure'],
    check('1'),
    check('2'),
  ],
  ['a gift, once one for somebody else is', [404, 404, 404], giftFor('Sam'), giftFor('Pat')],
] satisfies [string, Answer[], object, object][])(
  'the member is still to be told of %s paid',
  async (_, answers, first, second) => {
    const { action } = payment(['lost', ...answers, 'paid']);
    const buy = ({ subject, ...wish }: typeof first): MoneyAction<string> => ({
      ...action,
      subject,
      byTrace: { trace: { ...wish, amounts: [] }, read: () => new Promise<never>(() => {}) },
    });
    await pressAndLeave(buy(first));
    expect(await finish(press(buy(second)))).toBe('paid');
    expect(findAttempts()).toMatchObject([{ subject: first.subject, isAwaited: true }]);
  },
);

test('a bill isn’t sent beside another one that still runs, and the member reads so', async () => {
  const { action, calls } = payment(['running', 'running', 'running', 'running']);
  const follow = () => new Promise<never>(() => {});
  const bill = (subject: string): MoneyAction<string> => ({
    ...action,
    subject,
    byKey: action.byKey && { ...action.byKey, follow },
    byTrace: { trace: { kind: 'bill', place: '1', amounts: [] }, read: follow },
  });
  await pressAndLeave(bill('417'), 61);
  const second = moveMoney(bill('418')).catch(({ title }) => title);
  expect(await finish(second)).toBe('We’re still checking your earlier payment');
  expect(calls.filter((call) => call.startsWith('send'))).toEqual(['send key1']);
});

test('a bill of the next evening is paid, though nobody can ever tell what became of the last one', async () => {
  const { action } = payment([]);
  const lost = () => Promise.reject(noConnectionError());
  const bill = (subject: string): MoneyAction<string> => ({
    ...action,
    subject,
    byKey: { ask: lost },
    byTrace: { trace: { kind: 'bill', place: '1', amounts: [] }, read: lost },
  });
  noteServerTime(new Date().toUTCString());
  await pressAndLeave({ ...bill('417'), send: lost });
  expect(await finish(press(bill('418')))).toBe('unknown');
  await vi.advanceTimersByTimeAsync(20 * 60 * 60_000);
  setClock(Date.now());
  expect(await finish(press(bill('418')))).toBe('paid');
  setClock();
  // The member is still to be told of it.
  expect(findAttempts().map(({ subject }) => subject)).toEqual(['417']);
});

test('a step that fails after a success stops none of the others', async () => {
  const last = vi.fn();
  await afterSuccess(
    () => JSON.parse(''),
    () => Promise.reject(new Error('Offline')),
    last,
  );
  expect(last).toHaveBeenCalled();
});
