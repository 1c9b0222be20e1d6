/*
 * Plays purchases, gifts, plans and bill payments against a backend inside the test process whose
 * replies can be lost, late, empty or wrong, and checks that money moves once. A test spoils a
 * request, presses, and compares what the member is told with what the backend has charged. An end
 * that stays unclear is left in the device's storage, and the next press has to settle it from the
 * member's records before it may send anything. Time is simulated, so waits of minutes or days are
 * steps in the test. The app and the page's abort signal are shared variables, replaced at a
 * restart and after leaving a page.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { transformUser } from '@/domain/member/userRecord';
import type { MoneyAction } from '@/funds/runner/moveMoney';
import type { CreditOption } from '@/store/records/cash';
import type { Fault } from '../../backend/control';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, lastingStorage, pass, SMALL_CITY } from '../inProcess';
import { type Press, readAtOnce } from '../readAtOnce';

const PURCHASE = '/api/v5/savora_cash/purchase_offers';
const HISTORY = '/api/v5/current_user/history';
const HOUR = 3_600_000;

const option = (id: number, payAmount: number, creditAmount: number): CreditOption => ({
  id,
  payAmount,
  creditAmount,
  bonusAmount: creditAmount - payAmount,
  bonus: 10,
  previousCreditAmount: null,
});
/**
 * The arguments are id, price and credit: 50 buys 55, so bonusAmount is 5. The price is what gets
 * charged (5000 cents), while the credit of 55 is the amount that a history record is compared
 * with further down.
 */
const fifty = option(9001, 50, 55);
const hundred = option(9002, 100, 115);

let backend: BackendControl;
let app: Awaited<ReturnType<typeof startApp>>;
let page = new AbortController();

/** As after a restart: nothing is left of what ran before but the device's storage. */
async function startApp() {
  // Timers that the previous app left behind would otherwise still fire while the new one runs.
  vi.clearAllTimers();
  // This has effect on later imports only, which is why the store and everything that works on it
  // are imported dynamically below. A static import would keep the old module with its state in
  // memory.
  vi.resetModules();
  const { store } = await import('@/store/store');
  const { setUser } = await import('@/store/userSlice');
  const signIn = async (name: string) => {
    const member = (await backend.state()).members[name];
    // A name that the backend doesn't know signs nobody in and raises no error.
    if (member) store.dispatch(setUser(transformUser(member.user)));
  };
  await signIn('ana');
  const runner = await import('@/funds/runner/moveMoney');
  const { cashPurchase } = await import('@/funds/purchase/creditPurchases');
  const { cashGift, cashGiftPurchase } = await import('@/funds/purchase/cashGifts');
  const { planPurchase } = await import('@/funds/purchase/planChanges');
  // Turns a function that builds an action into one that takes the same arguments and runs the
  // action at once. The signal is read at the moment of the press, so a press after pressAndLeave
  // gets the new page's signal and not the aborted one.
  const pressFor =
    <Order extends unknown[], Result>(action: (...order: Order) => MoneyAction<Result>) =>
    (...order: Order) =>
      runner.moveMoney(action(...order), page.signal);
  return {
    signIn,
    buyCash: pressFor(cashPurchase),
    giveCash: pressFor(cashGift),
    buyCashGift: pressFor(cashGiftPurchase),
    buyPlan: pressFor(planPurchase),
    ...runner,
    ...(await import('@/domain/member/clearUserData')),
    ...(await import('@/funds/runner/historySearch')),
  };
}

beforeEach(async () => {
  // Storage is set up here and not in startApp, so a second startApp within a test meets what the
  // first one has stored. The backend has to exist before startApp, which asks it for the member
  // to sign in.
  lastingStorage();
  backend = backendInProcess(SMALL_CITY);
  app = await startApp();
});

/** The success, or the type of the error that the member reads. */
const outcome = <Result>(press: Press<Result>) =>
  finish(readAtOnce(press)).catch(({ type }) => type);
const press = (bought = fifty, cardId = 1010) => outcome(app.buyCash(bought, cardId));
/**
 * Spoils one purchase request unless told otherwise. The given fault is spread last, so it can
 * replace the path too, as the tests of gifts and plans do.
 */
const spoil = (fault: Partial<Fault>) => backend.fail({ path: PURCHASE, times: 1, ...fault });
const charged = async (name = 'ana') =>
  (await backend.state()).members[name]?.ledger.charges.map(({ cents }) => cents);
const sent = async () => (await backend.requests(PURCHASE)).length;

/** Nobody can tell the end for now, and the member leaves the page. */
async function pressAndLeave(pressing: Press = app.buyCash(fifty, 1010)) {
  // The action has already started when this function is entered, with the signal of the page that
  // is aborted below. A press that is cut short this way ends with undefined, neither success nor
  // error. An aborted signal stays aborted, hence the fresh controller for the next press.
  const end = outcome(pressing);
  await pass(5000);
  page.abort();
  expect(await end).toBe(undefined);
  page = new AbortController();
}

/** The purchase is booked, and neither its reply nor the history gets through. */
async function leaveUnclear(fault: Partial<Fault> = { booked: true }) {
  // With an empty object as the argument the purchase is not booked, but the app is just as unable
  // to tell. Mending at the end lets the next press reach the history again.
  await spoil({ answer: 'cut off', ...fault });
  await backend.fail({ path: HISTORY, answer: 'cut off' });
  await pressAndLeave();
  await backend.mend();
}

// The purchase is booked in each of these rows, so the success has to be learned from somewhere
// other than the reply. The single charge proves that it wasn't learned by sending again.
test.each<[string, Partial<Fault>]>([
  ['is lost', { answer: 'cut off' }],
  ['never comes', { answer: 'none' }],
  ['comes after two minutes', { delay: 120_000 }],
  ['breaks off in the middle', { answer: 'half' }],
  ['is a 502', { status: 502 }],
])('a purchase whose reply %s is a success all the same', async (_, fault) => {
  await spoil({ booked: true, ...fault });
  expect(await press()).toBe(true);
  expect(await charged()).toEqual([5000]);
});

test.each<[string, Partial<Fault>]>([
  ['is lost on its way', { answer: 'cut off' }],
  ['hangs', { answer: 'none' }],
  ['meets a 502', { status: 502 }],
])(
  'a purchase that %s is known to have come to nothing 15 s later, and sent again by a press only',
  async (_, fault) => {
    await spoil(fault);
    // The error is caught right away, so that a rejection is handled however long the test waits.
    // It doesn't go through outcome, because finish would carry the press to its end and the
    // moment just before it couldn't be looked at.
    const first = readAtOnce(app.buyCash(fifty, 1010)).catch(({ type }) => type);
    // The request that hangs gets 60 s more than the others, for the time until it is given up.
    // Either way the look comes 2 s before the 15 s are over.
    await pass(fault.answer === 'none' ? 73_000 : 13_000);
    // An ended press would win this race, since it stands first. The plain string wins only while
    // the press is still open.
    expect(await Promise.race([first, 'waits'])).toBe('waits');
    expect(await finish(first)).toBe('unknown');
    expect(await sent()).toBe(1);
    expect(await press()).toBe(true);
    expect(await charged()).toEqual([5000]);
  },
);

test('a purchase that is booked after its request was given up is a success', async () => {
  await spoil({ delay: 70_000 });
  expect(await press()).toBe(true);
  // The extra time gives a second sending, if there were one, the chance to show up as a second
  // charge.
  await pass(30_000);
  expect(await charged()).toEqual([5000]);
});

test.each<[string, Partial<Fault>]>([
  ['is lost', { answer: 'cut off' }],
  ['never comes', { answer: 'none' }],
  ['is empty', { answer: 'empty' }],
  ['is a 500', { status: 500 }],
  ['is a 404', { status: 404 }],
])('nothing is sent anew while the history %s', async (_, fault) => {
  // Three presses follow one another here: one that ends unclear, one that meets the broken
  // history, and one after the mending. The count of one request covers all three, so the last
  // success was found and not bought.
  await leaveUnclear();
  await backend.fail({ path: HISTORY, ...fault });
  await pressAndLeave();
  await backend.mend();
  expect(await press()).toBe(true);
  expect(await sent()).toBe(1);
});

test('a refusal is final: the next press sends at once, without a question', async () => {
  await backend.change({ members: { ana: { ledger: { cardRefusals: { 1010: 'cc_declined' } } } } });
  // Card 1010 is refused and 1011 is not. The empty list of history requests shows that a clear
  // refusal leaves nothing to look up, unlike a lost reply.
  expect(await press()).toBe('cc_declined');
  expect(await press(fifty, 1011)).toBe(true);
  expect(await backend.requests(HISTORY)).toEqual([]);
  expect(await charged()).toEqual([5000]);
});

test('of two presses at once one is dropped', async () => {
  const both = Promise.all([1010, 1011].map((cardId) => readAtOnce(app.buyCash(fifty, cardId))));
  expect(await finish(both)).toEqual([true, undefined]);
  expect(await charged()).toEqual([5000]);
});

test('a purchase that was found is settled: the next press buys again', async () => {
  await leaveUnclear();
  // The first press reports the purchase that was already booked and sends nothing; the second one
  // sends. That makes two charges for three presses.
  expect([await press(), await press()]).toEqual([true, true]);
  expect(await charged()).toEqual([5000, 5000]);
});

test('an app that was closed during the request finds its purchase at the next press', async () => {
  await spoil({ booked: true, answer: 'none' });
  // Nobody waits for this press, as its reply never comes. One second is enough for the request to
  // reach the backend before the app is replaced.
  app.buyCash(fifty, 1010);
  await pass(1000);
  app = await startApp();
  expect(await press()).toBe(true);
  expect(await charged()).toEqual([5000]);
});

// After four minutes the first press passes the found purchase off as its own success. After six
// minutes, and up to three days, it says "unknown" without sending, so that the member looks
// before buying again; the second press then buys, which makes two charges. Past 72 hours the old
// attempt no longer counts: both presses buy, and with the old purchase there are three charges.
test.each([
  ['four minutes', 4 * 60_000, [true, true]],
  ['six minutes', 6 * 60_000, ['unknown', true]],
  ['three days', 72 * HOUR - 60_000, ['unknown', true]],
  ['more than three days', 72 * HOUR + 60_000, [true, true]],
])('presses %s after an unclear end come to %j', async (_, later, outcomes) => {
  await leaveUnclear();
  await vi.advanceTimersByTimeAsync(later);
  expect([await press(), await press()]).toEqual(outcomes);
  expect(await charged()).toHaveLength(later > 72 * HOUR ? 3 : 2);
});

test.each([-80 * HOUR, 80 * HOUR])(
  'a phone’s clock set by %i ms hides no purchase',
  async (change) => {
    await outcome(app.buyCash(hundred, 1010));
    await pass(121_000);
    await leaveUnclear();
    vi.setSystemTime(Date.now() + change);
    // The backend's clock is moved the opposite way, so that its time stays where it was and only
    // the phone's differs. The 80 hours lie beyond the 72 after which an attempt is forgotten, yet
    // neither direction leads to a third charge.
    await backend.change({ clockAhead: -change });
    expect(await press()).toBe(change > 0 ? 'unknown' : true);
    expect(await charged()).toEqual([10_000, 5000]);
  },
);

test.each([-HOUR, 0, HOUR])(
  'with a server’s clock %i ms ahead, only what came after counts',
  async (clockAhead) => {
    await backend.change({ clockAhead });
    await press();
    await vi.advanceTimersByTimeAsync(120_000);
    // This one isn't booked, but the history holds an equal purchase from two minutes before.
    // Taking that for the new one would report a success that never happened; "unknown" shows that
    // it was told apart, whichever way the server's clock is off.
    await spoil({ answer: 'cut off' });
    expect(await press()).toBe('unknown');

    await spoil({ booked: true, answer: 'cut off' });
    expect(await press()).toBe(true);
    expect(await charged()).toEqual([5000, 5000]);
  },
);

test('the success of a moment ago is not taken for the next purchase', async () => {
  await press();
  await spoil({ answer: 'cut off' });
  expect(await press()).toBe('unknown');
});

test('another amount, account or kind of record is not taken for the purchase', async () => {
  await leaveUnclear({});
  await press(hundred);
  // A gift of 55 has the same amount as the credit that the lost purchase would have brought, so
  // only the kind of record tells them apart.
  await outcome(app.giveCash({ recipient: 'Bo', message: '' }, 55));
  const [given, bought, ...older] = (await backend.state()).members.ana?.ledger.history ?? [];
  // A copy of a real purchase record with the right amount but in another account. The null at the
  // end of the list checks that an empty entry doesn't stop the search.
  const elsewhere = { ...bought, id: 1, amount: 55, account_type: 'osteria-lucia' };
  const history = [given, elsewhere, bought, ...older, null];
  await backend.change({ members: { ana: { ledger: { history } } } });
  expect(await press()).toBe(true);
  // A wrong match would also have answered with true, so the proof lies in the charge of 5000: the
  // purchase was really sent.
  expect(await charged()).toEqual([10_000, 5000]);
});

test('an answer after a sign-out is dropped, and the attempt waits for its own member', async () => {
  await spoil({ booked: true, delay: 5000 });
  const first = readAtOnce(app.buyCash(fifty, 1010));
  // The purchase is booked but its reply is still 4 s away when ana signs out.
  await pass(1000);
  await app.clearUserData();
  await app.signIn('cleo');
  expect(await press(fifty, 1030)).toBe(true);
  expect(await finish(first)).toBeUndefined();
  // Cleo's press raised no question about ana's open attempt, so attempts are kept apart by
  // member. When ana is back, her press finds the booking, and she is charged once.
  expect(await backend.requests(HISTORY)).toEqual([]);

  await app.clearUserData();
  await app.signIn('ana');
  expect(await press()).toBe(true);
  expect([await charged(), await charged('cleo')]).toEqual([[5000], [5000]]);
});

test('a press that still waits at a sign-out sends nothing in the next member’s name', async () => {
  await leaveUnclear({});
  const second = app.buyCash(fifty, 1010);
  await pass(1000);
  await app.clearUserData();
  await app.signIn('cleo');
  expect(await finish(second)).toBeUndefined();
  expect(await sent()).toBe(1);
});

const wishes = { recipient: 'Bo', message: 'Enjoy!' };
const gift = (value: number) => ({
  code: expect.stringMatching(/^\w{7}-\w{4}-\w{7}$/),
  amount: expect.objectContaining({ value }),
});

// The purchases are wrapped in functions because this table is built before beforeEach has
// assigned the app. With keepsBonus false, the bought gift carries the full credit of 60 for a
// charge of 50; the gift from the balance charges no card.
test.each<[string, string, () => Press, unknown, number[]]>([
  [
    'a gift from the balance',
    '/api/v5/savora_cash/gifts',
    () => app.giveCash(wishes, 19.99),
    expect.objectContaining(gift(19.99)),
    [],
  ],
  [
    'a bought gift',
    '/api/v5/savora_cash/purchases',
    () =>
      app.buyCashGift(wishes, { option: option(9021, 50, 60), cardId: 1010, keepsBonus: false }),
    expect.objectContaining(gift(60)),
    [5000],
  ],
  [
    'a plan',
    '/api/v5/current_user/subscriptions',
    () => app.buyPlan(3, 1010),
    { level: expect.objectContaining({ id: 3, isValid: true }) },
    [2499],
  ],
])(
  '%s is found again after an empty reply, and only when it was booked',
  async (_, path, buy, result, charges) => {
    // A reply with status 200 but no content is not taken as a success. Nothing was booked here,
    // so the end is "unknown"; the second round is booked, and the full result has to be put
    // together without the reply.
    await spoil({ path, status: 200, body: {} });
    expect(await outcome(buy())).toBe('unknown');
    await spoil({ path, booked: true, answer: 'empty' });
    expect(await outcome(buy())).toEqual(result);
    expect(await charged()).toEqual(charges);
  },
);

test('a plan that was booked unheard is told of before another level is bought', async () => {
  await spoil({ path: '/api/v5/current_user/subscriptions', booked: true, answer: 'cut off' });
  // The heartbeat is cut off here instead of the history, as it is what could tell of the new
  // plan.
  await backend.fail({ path: '/api/v5/current_user/heartbeat', answer: 'cut off' });
  await pressAndLeave(app.buyPlan(3, 1010));
  await backend.mend();
  // The press for level 2 first brings the unheard level 3 to light and stops there, charging
  // nothing more. Only the press after it changes the level.
  expect(await outcome(app.buyPlan(2, 1010))).toBe('unknown');
  expect(await charged()).toEqual([2499]);
  expect(await outcome(app.buyPlan(2, 1010))).toMatchObject({ level: { id: 2 } });
});

test('a gift to somebody else is not taken for the one that was lost', async () => {
  await spoil({ path: '/api/v5/savora_cash/gifts', answer: 'cut off' });
  await outcome(app.giveCash(wishes, 10));
  const other = await outcome(app.giveCash({ ...wishes, recipient: 'Cy' }, 10));
  const own = await outcome(app.giveCash(wishes, 10));
  expect(own?.code).not.toBe(other?.code);
  // This is what remains after two gifts of 10, the one to Cy and the repeated one to Bo. The lost
  // one took nothing.
  expect((await backend.state()).members.ana?.wallet.cash_balance).toBe('64.50');
});

const DINNER = { id: 1, credit_type: 'redemption', location_id: 7, amount: '20.00' };

// "Paid" needs a matching record, "sent again" needs certainty that there is none, and whatever
// can't be read well enough is "unclear" and blocks sending. A missing location matters only if
// the rest could match: with an amount of 9 instead of 20 the record is ruled out anyway.
test.each<[string, object | null, 'paid' | 'sent again' | 'unclear']>([
  ['a paid bill', DINNER, 'paid'],
  ['one paid by a scan', { ...DINNER, credit_type: 'payment' }, 'paid'],
  ['an order', { ...DINNER, credit_type: 'order' }, 'sent again'],
  ['a refund', { ...DINNER, credit_type: 'refund' }, 'sent again'],
  ['a bill that was paid back', { ...DINNER, refund_status: 2 }, 'sent again'],
  ['a bill that was paid back in part', { ...DINNER, refund_status: 1 }, 'paid'],
  ['an unknown charge', { ...DINNER, credit_type: 'x', transaction_type: 'debit' }, 'paid'],
  ['an unknown credit', { ...DINNER, credit_type: 'x', transaction_type: 'credit' }, 'sent again'],
  ['a record of an unknown kind', { ...DINNER, credit_type: 'x' }, 'unclear'],
  ['one without an id', { ...DINNER, id: null }, 'unclear'],
  ['one without an amount', { ...DINNER, amount: null }, 'unclear'],
  ['one without a location', { ...DINNER, location_id: null }, 'unclear'],
  ['one without a time', { ...DINNER, created_at: null }, 'unclear'],
  ['no record at all', null, 'unclear'],
  ['another amount without a location', { ...DINNER, amount: 9, location_id: null }, 'sent again'],
])('%s in the history, after a bill’s unclear end', async (_, entry, expected) => {
  const created_at = new Date().toISOString();
  // The entry is spread last, so a row with created_at null really loses its time. A null entry
  // stays null in the list.
  const history = [entry && { created_at, ...entry }];
  await backend.change({ members: { ana: { ledger: { history } } } });
  let sendings = 0;
  const pay = () =>
    app.moveMoney(
      {
        subject: 'bill',
        // Sending fails with an unreadable end each time, so the outcome rests on the history
        // alone, and the counter shows whether the runner dared to send.
        async send() {
          sendings += 1;
          throw new TypeError('Unreadable');
        },
        byTrace: app.historySearch({ kind: 'bill', locationId: 7 }, [20], () => 'paid'),
      },
      page.signal,
    );
  if (expected === 'unclear') {
    // Neither press comes to an end before the member leaves, and the second must not send, so one
    // sending is expected below.
    await pressAndLeave(pay());
    await pressAndLeave(pay());
  } else {
    expect(await outcome(pay())).toBe(expected === 'paid' ? 'paid' : 'unknown');
    if (expected === 'sent again') await outcome(pay());
  }
  expect(sendings).toBe(expected === 'sent again' ? 2 : 1);
});
