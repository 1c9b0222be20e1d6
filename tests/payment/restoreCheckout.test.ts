import { beforeEach, expect, test, vi } from 'vitest';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { startSession } from '@/core/session';
import { beginAttempt, claimRecord, findAttempt } from '@/funds/runner/attempts';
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
  beginAttempt({ subject: 'the bill', key, knownIds: [] });
  await finish(makeAsyncPayment(toPaymentRequest(config, undefined, null), key));
  return key;
}

const start = () => finish(restoreCheckout(modals));
const questions = async () => (await backend.requests(STATUS)).length;
const running = ['pending', 'pending', 'processing'];
const stuck = Array<string>(100).fill('pending');

test.each([
  ['a success that has come meanwhile', 20, ['pending'], ['PaySuccess'], false],
  ['a success that is waited for', 20, running, ['RedeemingModal', '', 'PaySuccess'], false],
  ['a failure', REFUSED, running, ['RedeemingModal', '', 'Pay'], true],
  ['another end', EXPIRES, running, ['RedeemingModal', ''], true],
])('%s', async (_, amount, steps, expected, keyStays) => {
  const key = await payAndStop(amount, steps);
  await start();
  expect(shown).toEqual(expected);
  expect(checkoutSession.getActiveKey()).toBe(keyStays ? key : undefined);
  expect(findAttempt('the bill') === undefined, 'settled when told').toBe(amount !== EXPIRES);
});

test('a failure reopens the checkout with the server’s words', async () => {
  const key = await payAndStop(REFUSED, running);
  await start();
  expect(modals.getOpenModals()[0]?.props).toMatchObject({
    idempotencyKey: key,
    asyncRedemptionError: [{ message: expect.any(String) }],
  });
});

test('the wait outlasts a lost connection, and ends with an error reply', async () => {
  const key = await payAndStop(20, running);
  await backend.fail({ path: STATUS, answer: 'cut off', times: 3 });
  await backend.fail({ path: STATUS, status: 404 });
  await start();
  expect([await questions(), shown]).toEqual([4, ['RedeemingModal', '']]);
  expect(checkoutSession.getActiveKey()).toBe(key);
});

test('a payment that takes long lets the member go on, and is told of in the end', async () => {
  await payAndStop(20, Array<string>(40).fill('pending'));
  await start();
  expect(shown).toEqual(['RedeemingModal', '', 'Alert', '', 'PaySuccess']);
});

test('nothing is asked without a key, or while the member is paying', async () => {
  await start();
  await payAndStop(20, running);
  modals.forceOpenModal('Pay');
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
    const restoring = restoreCheckout(modals);
    await pass(1000);
    const checkout = modals.forceOpenModal('Pay');
    await pass(30_000);
    expect(shown).toEqual(['Pay']);
    checkout?.close();
    await finish(restoring);
    expect(shown).toEqual(['Pay', '', 'PaySuccess']);
  },
);

test('the success of another payment is read first', async () => {
  await payAndStop(20, ['pending']);
  const other = modals.forceOpenModal('PaySuccess', {} as ModalParams['PaySuccess']);
  const restoring = restoreCheckout(modals);
  await pass(5000);
  expect(shown).toEqual(['PaySuccess']);
  other?.close();
  await finish(restoring);
  expect(shown).toEqual(['PaySuccess', '', 'PaySuccess']);
});

test('a member who has waited long enough goes on, and is told later', async () => {
  await payAndStop(20, running);
  const checkout = modals.forceOpenModal('Pay');
  const restoring = restoreCheckout(modals, { hasWaited: true });
  checkout?.close();
  await finish(restoring);
  expect(shown).toEqual(['Pay', 'Pay Alert', 'Alert', '', 'PaySuccess']);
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
  const restoring = restoreCheckout(modals);
  meanwhile();
  await finish(restoring);
  expect(shown).toEqual([]);
});

test.each([
  ['is stuck', stuck, []],
  ['has succeeded', ['pending'], ['PaySuccess']],
])('a payment of five hours ago that %s is asked for once', async (_, steps, expected) => {
  await payAndStop(20, steps);
  await vi.advanceTimersByTimeAsync(5 * HOURS);
  await start();
  await start();
  expect([await questions(), shown]).toEqual([1, expected]);
});

test('a payment that was told as the end of another one, which it fits as well, isn’t told again', async () => {
  await payAndStop(20, []);
  const paid = (await backend.state()).members.ana?.ledger.history[0];
  claimRecord(String(paid?.id));
  await start();
  expect(shown).toEqual([]);
  expect([findAttempt('the bill'), checkoutSession.getActiveKey()]).toEqual([undefined, undefined]);
});
