import { beforeEach, expect, test, vi } from 'vitest';
import { tellUntoldSuccesses } from '@/app/untoldSuccesses';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { startSession } from '@/core/session';
import { beginAttempt, claimRecord, findAttempt, type Trace } from '@/funds/runner/attempts';
import { generateLegacyTicket } from '@/payment/bill/legacyTicket';
import { checkoutSession } from '@/payment/transaction/checkoutSession';
import { makeAsyncPayment } from '@/payment/transaction/paymentCalls';
import { toPaymentRequest } from '@/payment/transaction/paymentRequest';
import { restoreCheckout } from '@/payment/transaction/restore/restoreCheckout';
import { setupStore, syncStore } from '@/store/store';
import type { ModalParams } from '@/ui/modals';
import type { ModalManager } from '@/ui/modals/modalManager';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, pass } from '../inProcess';
import { modalsInProcess } from '../modalsInProcess';

const MARISOL = 10_003;
const STATUS = '/api/v6/app/redemptions/*';
const REFUSED = 666.01;
const EXPIRES = 666.04;
const HOURS = 60 * 60_000;

let backend: BackendControl;
let modals: ModalManager;
/** The open modals, after each change. */
let shown: string[];

beforeEach(() => {
  backend = backendInProcess();
  checkoutSession.clearAll();
  permanentMMKVInstance.clearAll();
  syncStore(setupStore({ user: { token: 'token-ana' } }));
  const { manager, subscribe } = modalsInProcess();
  modals = manager;
  shown = [];
  subscribe(() =>
    shown.push(
      manager
        .getOpenModals()
        .map(({ type }) => type)
        .join(' '),
    ),
  );
});

/** Leaves behind what an app does that is closed right after it has sent a payment. */
async function payAndStop(amount: number, steps: string[]) {
  await backend.change({ steps: { payment: steps } });
  const config = {
    groupSlug: 'casa-marisol',
    locationId: MARISOL,
    paymentMethodId: 1010,
    ticket: generateLegacyTicket(amount),
  };
  const key = checkoutSession.save(config);
  const trace: Trace = { kind: 'bill', place: String(MARISOL), amounts: [] };
  beginAttempt({ subject: 'the bill', key, trace, knownIds: [] });
  await finish(makeAsyncPayment(toPaymentRequest(config, undefined, null), key));
  return key;
}

/** As the listeners at the app's root do. The member looks at what they read for some seconds. */
async function start(seconds = 20) {
  restoreCheckout();
  tellUntoldSuccesses(modals);
  await pass(1000 * seconds);
}

const questions = async () => (await backend.requests(STATUS)).length;
const running = ['pending', 'pending', 'processing'];
const stuck = Array<string>(100).fill('pending');

test.each([
  ['a success that has come meanwhile', 20, ['pending'], ['PaySuccess'], false],
  ['a success that is waited for', 20, running, ['RedeemingModal', '', 'PaySuccess'], false],
  ['a failure', REFUSED, running, ['RedeemingModal', '', 'Pay'], true],
  ['another end', EXPIRES, running, ['RedeemingModal', '', 'Pay'], true],
])('%s', async (_, amount, steps, expected, keyStays) => {
  const key = await payAndStop(amount, steps);
  await start();
  expect(shown).toEqual(expected);
  expect(checkoutSession.getActiveKey()).toBe(keyStays ? key : undefined);
  expect(findAttempt('the bill'), 'settled when read').toBeUndefined();
});

test('a failure reopens the checkout with the server’s words, also when the member has read them before', async () => {
  const key = await payAndStop(REFUSED, running);
  const reopened = {
    idempotencyKey: key,
    asyncRedemptionError: [{ message: expect.any(String), error_type: expect.any(String) }],
  };
  for (let starts = 0; starts < 2; starts += 1) {
    await start();
    expect(modals.getOpenModals().map(({ props }) => props)).toMatchObject([reopened]);
    modals.closeAllModals();
  }
});

test.each([429, 403])('the wait outlasts a lost connection, and a %i', async (status) => {
  await payAndStop(20, running);
  await backend.fail({ path: STATUS, answer: 'cut off', times: 2 });
  await backend.fail({ path: STATUS, status, times: 1 });
  await start();
  expect(shown).toEqual(['RedeemingModal', '', 'PaySuccess']);
});

test('a payment that takes long lets the member go on, and is told of in the end', async () => {
  await payAndStop(20, Array<string>(35).fill('pending'));
  await start(180);
  expect(shown).toEqual(['RedeemingModal', '', 'Alert', '', 'PaySuccess']);
});

test('a member who was to be told reads too that the payment never arrived', async () => {
  const key = await payAndStop(20, running);
  await backend.fail({ path: STATUS, answer: 'cut off' });
  await start(90);
  await backend.mend();
  await backend.fail({ path: STATUS, status: 404 });
  await pass(90_000);
  expect(shown).toEqual(['RedeemingModal', '', 'Alert', '', 'Alert']);
  expect(modals.getOpenModals()[0]?.props).toMatchObject({
    title: 'Your earlier payment didn’t go through',
    body: 'We found no charge for it. Please try again.',
  });
  expect(findAttempt('the bill'), 'a press sends it again under its key').toMatchObject({
    key,
    isAwaited: false,
  });
});

test('nothing is asked without a key', async () => {
  await start();
  expect(await questions()).toBe(0);
});

test.each([
  ['runs', running],
  ['has succeeded', ['pending']],
])(
  'a checkout that is opened meanwhile stays, while the old payment %s, and is followed by the news',
  async (_, steps) => {
    await payAndStop(20, steps);
    await backend.fail({ path: STATUS, delay: 3000, times: 1 });
    await start(1);
    const checkout = modals.forceOpenModal('Pay');
    await pass(30_000);
    expect(shown).toEqual(['Pay']);
    checkout?.close();
    await pass(3000);
    expect(shown).toEqual(['Pay', '', 'PaySuccess']);
  },
);

test('the success of another payment is read first', async () => {
  await payAndStop(20, ['pending']);
  const other = modals.forceOpenModal('PaySuccess', {} as ModalParams['PaySuccess']);
  await start(5);
  expect(shown).toEqual(['PaySuccess']);
  other?.close();
  await pass(3000);
  expect(shown).toEqual(['PaySuccess', '', 'PaySuccess']);
});

test.each([
  [
    'a checkout has told of it',
    () => {
      checkoutSession.clearAll();
      permanentMMKVInstance.clearAll();
    },
  ],
  ['another member has signed in', startSession],
])('a late answer shows nothing when %s', async (_, meanwhile) => {
  await payAndStop(20, ['pending']);
  await backend.fail({ path: STATUS, delay: 3000 });
  await start(1);
  meanwhile();
  await pass(10_000);
  expect(shown).toEqual([]);
});

test.each([
  ['is stuck holds nobody up', stuck, []],
  ['has succeeded is told', ['pending'], ['PaySuccess']],
])('a payment of five hours ago that %s', async (_, steps, expected) => {
  await payAndStop(20, steps);
  await vi.advanceTimersByTimeAsync(5 * HOURS);
  await start();
  await start();
  expect(shown).toEqual(expected);
});

test('a payment that was told as the end of another one, which it fits as well, isn’t told again', async () => {
  await payAndStop(20, []);
  const paid = (await backend.state()).members.ana?.ledger.history[0];
  claimRecord(String(paid?.id));
  await start();
  expect(shown).toEqual([]);
  expect([findAttempt('the bill'), checkoutSession.getActiveKey()]).toEqual([undefined, undefined]);
});
