import { beforeEach, describe, expect, test, vi } from 'vitest';
import { required } from '@/core/wire';
import { transformUser } from '@/domain/member/userRecord';
import type { CheckoutConfig } from '@/payment/transaction/checkoutConfig';
import type { PaymentRequest } from '@/payment/transaction/paymentRequest';
import type { PaymentResponse } from '@/payment/transaction/paymentResponse';
import type { Fault } from '../../backend/control';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, lastingStorage, pass, SMALL_CITY } from '../inProcess';
import { modalsInProcess } from '../modalsInProcess';
import { pressAndLeave, readAtOnce } from '../readAtOnce';

const AT_ONCE = '/api/v3/current_user/credits.json';
const WITH_KEY = '/api/v6/app/redemptions';
const STATUS = '/api/v6/app/redemptions/*';
const HISTORY = '/api/v5/current_user/history';
const LUCIA = 10_001;
const MARISOL = 10_003;
const HOUR = 3_600_000;

let backend: BackendControl;
let app: Awaited<ReturnType<typeof startApp>>;

/** As after a restart: nothing is left of what ran before but the device's storage. */
async function startApp() {
  const now = Date.now();
  // It sets the clock back, too.
  vi.clearAllTimers();
  vi.setSystemTime(now);
  vi.resetModules();
  const { store } = await import('@/store/store');
  const { setUser } = await import('@/store/userSlice');
  const { ana } = (await backend.state()).members;
  if (ana) store.dispatch(setUser(transformUser(ana.user)));
  return {
    ...(await import('@/domain/member/clearUserData')),
    ...(await import('@/payment/bill/legacyTicket')),
    ...(await import('@/payment/bill/ticketSearch')),
    ...(await import('@/payment/transaction/checkoutSession')),
    ...(await import('@/payment/transaction/payBill')),
    ...(await import('@/ui/modals/useModal')),
  };
}

beforeEach(async () => {
  lastingStorage();
  backend = backendInProcess(SMALL_CITY);
  app = await startApp();
});

/** A typed bill of $118.00, $18.00 of it gratuity. The server would take it any number of times. */
function typedBill(amount = 118): CheckoutConfig {
  const autograt = { enabled: true, optional: false, calculate: true, taxed: false, percent: 0.18 };
  return { locationId: MARISOL, ticket: app.generateLegacyTicket(amount, { autograt }) };
}

async function registerBill(
  partialContribution?: number,
  ticket_number = '417',
): Promise<CheckoutConfig> {
  const search = { location_id: LUCIA, ticket_number, pay_amount: partialContribution };
  const { signal } = new AbortController();
  const [ticket] = await app.searchTickets(search, { isAsync: false, signal });
  return { locationId: LUCIA, ticket, partialContribution };
}

/** All goes on the card, so that its charges tell what was paid. */
function pressPay(isAsync: boolean, own: CheckoutConfig = {}, page?: AbortSignal) {
  const config = { ...typedBill(), paymentMethodId: 1010, ignoreBalance: true, ...own };
  return app.payBill({ config, presentedRate: null, isAsync }, page);
}
const pay = (isAsync: boolean, own?: CheckoutConfig) => readAtOnce(pressPay(isAsync, own));
const payAndLeave = (isAsync: boolean, own?: CheckoutConfig, seconds?: number) =>
  pressAndLeave((page) => pressPay(isAsync, own, page), seconds);

const NEVER_ARRIVED = 'Your last payment didn’t go through';
const EARLIER_PAID = 'Your earlier payment went through';

/** "paid", or the type of the error that the member reads: its title where it has none. */
const outcome = (work: Promise<PaymentResponse | undefined>) =>
  finish(work).then(
    (response) => response?.success && 'paid',
    ({ type, title }) => (type === 'unknown' ? title : type),
  );
const charged = async () =>
  (await backend.state()).members.ana?.ledger.charges.map(({ cents }) => cents);
const sentKeys = async () =>
  (await backend.requests(WITH_KEY)).map(({ headers }) => headers['x-savora-idempotency-key']);
const refuseCard = (type: string | null) =>
  backend.change({ members: { ana: { ledger: { cardRefusals: { 1010: type } } } } });

/** Neither the payment's reply nor the question for it gets through, and the member leaves the page. */
async function leaveUnclear(isAsync: boolean, booked: boolean, own?: CheckoutConfig) {
  await backend.fail({ path: isAsync ? WITH_KEY : AT_ONCE, answer: 'cut off', booked });
  await backend.fail({ path: isAsync ? STATUS : HISTORY, answer: 'cut off' });
  await payAndLeave(isAsync, own);
  await backend.mend();
}

test('a bill whose payment the browser has sent a second time by itself is paid, not refused', async () => {
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (address: string, options: RequestInit) => {
    if (address.endsWith(AT_ONCE)) await fetch(address, options);
    return fetch(address, options);
  });
  expect(await outcome(pay(false, await registerBill()))).toBe('paid');
  expect(await charged()).toEqual([5000]);
});

test('a member without prepaying, who is shown no balance, pays all by card', async () => {
  await backend.change({ members: { ana: { flags: { enable_prepay: false } } } });
  await outcome(pay(false, { ...(await registerBill()), ignoreBalance: false }));
  expect(await charged()).toEqual([5000]);
});

describe.each([
  ['without a key', false, AT_ONCE, HISTORY],
  ['with a key', true, WITH_KEY, STATUS],
])('a payment %s', (_, isAsync, path, question) => {
  const press = (own?: CheckoutConfig) => outcome(pay(isAsync, own));
  const sent = async () => (await backend.requests(path)).length;

  test('closes the bill, and tells what it earned', async () => {
    const response = await finish(
      pay(isAsync, { ...(await registerBill()), additionalTipAmount: 8 }),
    );
    expect(response).toMatchObject({
      posClosed: true,
      transactionId: response?.transaction.id,
      transaction: { title: 'Osteria Lucia', amount: 50, tip: { amount: 8 } },
      creditBackEarned: 2.5,
    });
    expect(await charged()).toEqual([5800]);
    expect((await registerBill()).ticket).toBeUndefined();
  });

  test.each<[string, Partial<Fault>]>([
    ['is lost', { answer: 'cut off' }],
    ['never comes', { answer: 'none' }],
    ['breaks off', { answer: 'half' }],
    ['is empty', { answer: 'empty' }],
    ['tells nothing', { status: 200, body: {} }],
    ['is a 502', { status: 502 }],
  ])('whose reply %s is a success all the same', async (_, fault) => {
    await backend.fail({ path, booked: true, ...fault });
    expect(await press()).toBe('paid');
    expect([await sent(), await charged()]).toEqual([1, [11_800]]);
  });

  test.each<[string, Partial<Fault>]>([
    ['is lost on its way', { answer: 'cut off' }],
    ['gets an empty reply from elsewhere', { status: 200, body: {} }],
    ['meets a 502', { status: 502 }],
  ])('that %s fails, and only a press sends it again', async (_, fault) => {
    await backend.fail({ path, times: 1, ...fault });
    expect(await press()).toBe(NEVER_ARRIVED);
    await pass(60_000);
    expect(await sent()).toBe(1);
    expect(await press()).toBe('paid');
    expect(await charged()).toEqual([11_800]);
  });

  test('that arrives after it was given up is a success', async () => {
    await backend.fail({ path, times: 1, delay: 70_000 });
    expect(await press()).toBe('paid');
    await pass(30_000);
    expect([await sent(), await charged()]).toEqual([1, [11_800]]);
  });

  test('is found after a restart, with its own tip, though tip and card have changed', async () => {
    await leaveUnclear(isAsync, true, { additionalTipAmount: 5 });
    app = await startApp();
    const response = await finish(pay(isAsync, { additionalTipAmount: 9, paymentMethodId: 1011 }));
    expect(response?.transaction.tip?.amount).toBe(5);
    expect([await sent(), await charged()]).toEqual([1, [12_300]]);
  });

  test('is found when the app was closed before any reply', async () => {
    await backend.fail({ path, times: 1, booked: true, answer: 'none' });
    pay(isAsync);
    await pass(1000);
    app = await startApp();
    expect(await press()).toBe('paid');
    expect(await charged()).toEqual([11_800]);
  });

  test('is found when payments go the other way by now', async () => {
    await leaveUnclear(isAsync, true);
    expect(await outcome(pay(!isAsync))).toBe('paid');
    expect(await charged()).toEqual([11_800]);
  });

  test('of a part of the bill doesn’t pass for another part, be it as large', async () => {
    await leaveUnclear(isAsync, true, await registerBill(20));
    const press = async () => outcome(pay(isAsync, await registerBill(20)));
    expect([await press(), await press()]).toEqual([EARLIER_PAID, 'paid']);
    expect(await charged()).toEqual([2000, 2000]);
  });

  test('of three quarters of an hour ago doesn’t pass for the next round', async () => {
    await leaveUnclear(isAsync, true);
    await vi.advanceTimersByTimeAsync(45 * 60_000);
    expect([await press(), await press()]).toEqual([EARLIER_PAID, 'paid']);
    expect(await charged()).toEqual([11_800, 11_800]);
  });

  test('isn’t sent again while the server can’t be asked', async () => {
    await leaveUnclear(isAsync, true);
    await backend.fail({ path: question, status: 503 });
    await payAndLeave(isAsync, {}, 90);
    await backend.mend();
    expect(await press()).toBe('paid');
    expect([await sent(), await charged()]).toEqual([1, [11_800]]);
  });

  test('is told before a bill of another amount is paid there, and stands for neither', async () => {
    await leaveUnclear(isAsync, true);
    expect([await press(typedBill(59)), await press(typedBill(59)), await press()]).toEqual([
      EARLIER_PAID,
      'paid',
      'paid',
    ]);
    expect(await charged()).toEqual([11_800, 5900, 11_800]);
  });

  test('that is refused is final, and the next press is a new one', async () => {
    await refuseCard('cc_insufficient_funds');
    expect(await press()).toBe('cc_insufficient_funds');
    await refuseCard(null);
    expect(await press()).toBe('paid');
    expect(await charged()).toEqual([11_800]);
  });

  test('of a bill that others have paid meanwhile is refused', async () => {
    const bill = await registerBill();
    await backend.change({ bills: { [String(bill.ticket?.id)]: { isClosed: true } } });
    expect(await press(bill)).toBe('ticket_closed');
    expect(await charged()).toEqual([]);
  });

  test('is sent once for two presses', async () => {
    expect(await finish(Promise.all([pay(isAsync), pay(isAsync)]))).toMatchObject([
      { success: true },
      undefined,
    ]);
    expect(await sent()).toBe(1);
  });

  test.each<[string, Partial<Fault>]>([
    ['runs', { delay: 5000 }],
    ['has an unclear end', { answer: 'cut off' }],
  ])('that %s tells nothing to whoever is there after a sign-out', async (_, fault) => {
    await backend.fail({ path, booked: true, ...fault });
    await backend.fail({ path: question, answer: 'cut off', times: 1 });
    const paying = pay(isAsync);
    await pass(1000);
    await app.clearUserData();
    expect(await outcome(paying)).toBeUndefined();
    expect(app.checkoutSession.getActiveKey()).toBeUndefined();
  });
});

test('a payment that is found in the history doesn’t claim that the bill is closed', async () => {
  await backend.fail({ path: AT_ONCE, booked: true, answer: 'cut off' });
  expect(await finish(pay(false, await registerBill()))).toMatchObject({
    posClosed: false,
    transaction: { amount: 50 },
    creditBackEarned: 2.5,
  });
});

test('a bill that the member’s own late payment has closed is a success, not a refusal', async () => {
  const bill = await registerBill();
  await backend.fail({ path: AT_ONCE, times: 1, delay: 80_000 });
  expect(await outcome(pay(false, bill))).toBe(NEVER_ARRIVED);
  await backend.fail({ path: AT_ONCE, times: 1, delay: 10_000 });
  expect(await outcome(pay(false, bill))).toBe('paid');
  expect(await charged()).toEqual([5000]);
});

test('a press that has slept through an hour in the member’s pocket pays nothing', async () => {
  await leaveUnclear(false, false);
  const paying = pay(false);
  await pass(1000);
  vi.setSystemTime(Date.now() + 3_600_000);
  expect(await outcome(paying)).toBe('no_connection');
  expect(await charged()).toEqual([]);
  expect(await outcome(pay(false))).toBe('paid');
});

test('a payment isn’t sent again while a record without a readable time may be its own', async () => {
  await leaveUnclear(false, true);
  const [own] = (await backend.state()).members.ana?.ledger.history ?? [];
  const history = [{ ...own, created_at: 'soon' }];
  await backend.change({ members: { ana: { ledger: { history } } } });
  await payAndLeave(false, {}, 30);
  expect(await charged()).toEqual([11_800]);
});

test.each([
  ['without its entry', AT_ONCE, { ct_id: 7 }],
  ['with an odd entry', AT_ONCE, { ct_id: 7, pos_success: { created_at: 'soon', branding: 3 } }],
  ['without any data', WITH_KEY, { status: 'success', transaction_id: 7 }],
])('a success %s is a success', async (_, path, body) => {
  await backend.fail({ path, status: 200, body });
  expect(await finish(pay(path === WITH_KEY))).toMatchObject({
    success: true,
    transactionId: 7,
    transaction: { id: 7 },
  });
});

test('a payment that was lost isn’t taken for booked when a like one is made meanwhile', async () => {
  const first = await registerBill(20);
  const second = await registerBill(20, '421');
  await leaveUnclear(false, false, first);
  expect(await outcome(pay(false, second))).toBe('paid');
  expect(await outcome(pay(false, first))).toBe('paid');
  expect(await charged()).toEqual([2000, 2000]);
});

test('a payment that was lost isn’t taken for booked when another phone pays what it is without gratuity', async () => {
  await leaveUnclear(false, false);
  const lost = required((await backend.requests(AT_ONCE))[0]);
  const { transaction, ...request } = lost.body as PaymentRequest;
  const body = { ...request, transaction: { ...transaction, amount: 100, auto_gratuity: 15.25 } };
  const sent = { method: 'POST', headers: lost.headers, body: JSON.stringify(body) };
  await fetch(backend.url + AT_ONCE, sent);
  expect(await outcome(pay(false))).toBe('paid');
  expect(await charged()).toEqual([10_000, 11_800]);
});

test('a history that is slow to come doesn’t pass an older payment for the lost one', async () => {
  await outcome(pay(false));
  await pass(5000);
  app = await startApp();
  await registerBill();
  await backend.fail({ path: AT_ONCE, answer: 'cut off' });
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    const reply = await fetch(...request);
    await new Promise((resolve) => setTimeout(resolve, 20_000));
    return reply;
  });
  expect(await outcome(pay(false))).toBe(NEVER_ARRIVED);
});

test.each([
  ['back after the attempt', 'after', -HOUR],
  ['back before the attempt', 'before', -HOUR],
  ['ahead before the attempt', 'before', HOUR],
])('a lost payment is found though the device’s clock is set %s', async (_, moment, shift) => {
  await registerBill();
  const setDeviceClock = async () => {
    await backend.change({ clockAhead: -shift });
    vi.setSystemTime(Date.now() + shift);
  };
  if (moment === 'before') await setDeviceClock();
  await leaveUnclear(false, true);
  if (moment === 'after') await setDeviceClock();
  app = await startApp();
  expect(await outcome(pay(false))).toBe('paid');
  expect(await charged()).toEqual([11_800]);
});

describe('the key', () => {
  test('is saved with the checkout before the request, and stays when the tip changes', async () => {
    await leaveUnclear(true, false);
    const key = app.checkoutSession.getActiveKey() ?? '';
    expect(await outcome(pay(true, { additionalTipAmount: 9 }))).toBe('paid');
    expect(await sentKeys()).toEqual([key, key]);
    expect(app.checkoutSession.load(key)?.config.additionalTipAmount).toBe(9);
  });

  test('is new after a refusal that the member never heard of', async () => {
    await backend.change({ steps: { payment: [] } });
    await refuseCard('cc_declined');
    await leaveUnclear(true, true);
    expect(await outcome(pay(true, { paymentMethodId: 1011 }))).toBe('paid');
    expect(new Set(await sentKeys()).size).toBe(2);
  });

  test('is new after a payment has expired', async () => {
    await expect(finish(pay(true, typedBill(666.04)))).rejects.toThrow('Unknown error');
    await outcome(pay(true, typedBill(666.04)));
    expect(new Set(await sentKeys()).size).toBe(2);
  });

  test('is that of the checkout which is told later, though others were paid meanwhile', async () => {
    await backend.change({ steps: { payment: Array(99).fill('processing') } });
    await payAndLeave(true);
    app.checkoutSession.clearAll();
    await payAndLeave(true);
    expect([app.checkoutSession.getActiveKey()]).toEqual(await sentKeys());
  });

  test('makes one payment of two requests, though the first arrives only after its end was told', async () => {
    await backend.fail({ path: WITH_KEY, times: 1, delay: 80_000 });
    expect([await outcome(pay(true)), await outcome(pay(true))]).toEqual([NEVER_ARRIVED, 'paid']);
    await pass(30_000);
    expect(new Set(await sentKeys()).size).toBe(1);
    expect([(await sentKeys()).length, await charged()]).toEqual([2, [11_800]]);
  });

  test('is followed when the server turns the request down as one that is running', async () => {
    const body = { status: 'processing', operation_id: 1 };
    await backend.fail({ path: WITH_KEY, booked: true, status: 409, body });
    expect(await outcome(pay(true))).toBe('paid');
  });
});

describe('the status', () => {
  const questions = async () =>
    (await backend.requests(STATUS)).map(({ time }) => Date.parse(time));

  test.each([
    ['a success at once', [], null, 'paid', 0],
    ['a failure at once', [], 'cc_declined', 'cc_declined', 1],
    ['a failure after a while', ['pending', 'processing'], 'cc_declined', 'cc_declined', 2],
  ])('of %s', async (_, payment, refusal, expected, count) => {
    await backend.change({ steps: { payment } });
    await refuseCard(refusal);
    expect(await outcome(pay(true))).toBe(expected);
    expect(await questions()).toHaveLength(count);
  });

  test('is asked for every two seconds', async () => {
    await backend.change({ steps: { payment: Array(9).fill('processing') } });
    const paying = pay(true);
    await pass(7000);
    expect(await questions()).toHaveLength(4);
    expect(await outcome(paying)).toBe('paid');
  });

  test.each<Partial<Fault>>([
    { status: 503 },
    { status: 500, body: { operation_id: 7 } },
    { answer: 'cut off' },
    { answer: 'empty' },
  ])('is asked for again after %j', async (fault) => {
    await backend.fail({ path: STATUS, times: 3, ...fault });
    expect(await outcome(pay(true))).toBe('paid');
    expect(await charged()).toEqual([11_800]);
  });

  test('that doesn’t come within a minute is asked for anew', async () => {
    await backend.fail({ path: STATUS, answer: 'none', times: 1 });
    const pressedAt = Date.now();
    expect(await outcome(pay(true))).toBe('paid');
    expect(Date.now() - pressedAt).toBeLessThan(62_000);
    expect(await charged()).toEqual([11_800]);
  });

  test('that tells no end for more than a minute lets the member go on, who reads it when it comes', async () => {
    const { manager } = modalsInProcess();
    app.MODAL_PROVIDER_REF.current = manager;
    await backend.change({ steps: { payment: Array(50).fill('processing') } });
    const wait = manager.forceOpenModal('RedeemingModal', {});
    const paying = pay(true);
    await pass(59_000);
    expect(manager.getOpenModals()).toEqual([wait]);
    await pass(8000);
    expect(manager.getOpenModals()).toMatchObject([
      { type: 'Alert', props: { title: 'Still checking your payment' } },
    ]);
    expect(await outcome(paying)).toBe('paid');
    expect(manager.getOpenModals()).toEqual([]);
    expect(await charged()).toEqual([11_800]);
  });

  test('that is not found ends the wait, and the key stays', async () => {
    await backend.fail({ path: STATUS, status: 404 });
    expect([await outcome(pay(true)), await outcome(pay(true))]).toEqual(
      Array(2).fill(NEVER_ARRIVED),
    );
    expect(new Set(await sentKeys()).size).toBe(1);
    expect(await charged()).toEqual([11_800]);
  });
});
