import { beforeEach, expect, test, vi } from 'vitest';
import { tellUntoldSuccesses } from '@/app/untoldSuccesses';
import { wait } from '@/core/async';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { beginAttempt, findAttempts } from '@/funds/runner/attempts';
import { tellUntold } from '@/funds/runner/untold';
import { generateLegacyTicket } from '@/payment/bill/legacyTicket';
import type { CheckoutConfig } from '@/payment/transaction/checkoutConfig';
import { checkoutSession } from '@/payment/transaction/checkoutSession';
import { findBillPayment, payBill } from '@/payment/transaction/payBill';
import { restoreCheckout } from '@/payment/transaction/restore/restoreCheckout';
import type { ModalManager } from '@/ui/modals/modalManager';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, pass, SMALL_CITY } from '../inProcess';
import { signInAs } from '../memberInProcess';
import { modalsInProcess, readNews } from '../modalsInProcess';
import { pressAndLeave, readAtOnce } from '../readAtOnce';

const MARISOL = 10_003;
const AT_ONCE = '/api/v3/current_user/credits.json';
const WITH_KEY = '/api/v6/app/redemptions';
const HISTORY = '/api/v5/current_user/history';

let backend: BackendControl;
let modals: ModalManager;

beforeEach(async () => {
  backend = backendInProcess(SMALL_CITY);
  permanentMMKVInstance.clearAll();
  checkoutSession.clearAll();
  await signInAs(backend, 'ana');
  modals = modalsInProcess().manager;
});

/** A typed bill of $40, unless told otherwise. */
const payment = (isAsync: boolean, own: CheckoutConfig = {}) => {
  const ticket = generateLegacyTicket(40);
  const config = { locationId: MARISOL, ticket, paymentMethodId: 1010, ...own };
  return { config, presentedRate: null, isAsync };
};
const pay = (...bill: Parameters<typeof payment>) => finish(readAtOnce(payBill(payment(...bill))));
const payAndLeave = (...bill: Parameters<typeof payment>) =>
  pressAndLeave((page) => payBill(payment(...bill), page));

/** The payment is booked, and nobody can say so before the member leaves. */
async function payUnheard() {
  await backend.fail({ path: `${WITH_KEY}/*`, answer: 'cut off' });
  await backend.fail({ path: WITH_KEY, answer: 'cut off', booked: true });
  await payAndLeave(true);
  await backend.mend();
}

const read = async (seconds?: number) => (await readNews(modals, seconds)).map(({ type }) => type);

test('a payment that was told when the member came back isn’t told again at the next start', async () => {
  await payUnheard();
  tellUntoldSuccesses(modals);
  expect(await read()).toEqual(['PaySuccess']);
  restoreCheckout();
  tellUntoldSuccesses(modals);
  expect(await read()).toEqual([]);
});

test('a page that has told of an earlier payment knows who has paid its bill', async () => {
  await payUnheard();
  await pass(6 * 60_000);
  const { signal } = new AbortController();
  const press = finish(readAtOnce(payBill(payment(true), signal)));
  await expect(press).rejects.toThrow('Nothing was charged for this one');
  expect(await finish(findBillPayment(payment(true), signal))).toBe('told');
});

test.each<[string, boolean, string[]]>([
  ['a corrected amount isn’t', false, []],
  ['another check of the register is', true, ['Alert']],
])('whoever has paid %s told that the first one never arrived', async (_, isPOSEnabled, news) => {
  const bill = (id: number) => ({ ticket: { ...generateLegacyTicket(40 + id), id, isPOSEnabled } });
  await backend.fail({ path: `${WITH_KEY}*`, answer: 'cut off' });
  await payAndLeave(true, bill(1));
  await backend.mend();
  await pay(true, bill(2));
  tellUntoldSuccesses(modals);
  expect(await read(30)).toEqual(news);
});

test('of two lost payments that fit one record, only one is told as booked', async () => {
  const ticket = { ...generateLegacyTicket(40), id: 5, isPOSEnabled: true };
  await backend.fail({ path: AT_ONCE, answer: 'cut off', times: 1 });
  await expect(pay(false, { ticket })).rejects.toThrow('We found no charge for it');
  await backend.fail({ path: AT_ONCE, answer: 'cut off', booked: true });
  // The first question is for the payment before.
  await backend.fail({ path: HISTORY, times: 1, delay: 100 });
  await backend.fail({ path: HISTORY, answer: 'cut off' });
  await payAndLeave(false);
  await backend.mend();
  expect(findAttempts()).toHaveLength(2);
  tellUntoldSuccesses(modals);
  expect(await read(30)).toEqual(['PaySuccess']);
});

test('news stay until they are read, though the app was left and opened again meanwhile', async () => {
  for (const subject of ['one', 'two']) beginAttempt({ subject, key: subject, knownIds: [] });
  const open = modals.forceOpenModal('RedeemingModal');
  const tell = (title: string) => modals.forceOpenModal('Alert', { title });
  // The answers come in another order each time.
  for (const first of ['one', 'two'])
    tellUntold(
      ({ subject }) =>
        async () => {
          if (subject !== first) await wait(500);
          return { tell: () => tell(subject) };
        },
      modals,
    );
  await pass(1000);
  open?.close();
  expect(await read()).toEqual(['Alert', 'Alert']);
  expect(findAttempts()).toEqual([]);
});

test('however often the member comes back, one asks for what is still open', async () => {
  beginAttempt({ subject: 'one', key: 'one', knownIds: [] });
  const inquire = vi.fn(async () => 'unknown' as const);
  for (let returns = 0; returns < 30; returns += 1) {
    tellUntold(() => inquire, modals);
    await pass(1000);
  }
  const askedBefore = inquire.mock.calls.length;
  expect(askedBefore).toBeGreaterThanOrEqual(30);
  await pass(5 * 60_000);
  expect(inquire.mock.calls.length - askedBefore).toBeLessThan(50);
});

const closeAll = () => void modals.closeAllModals();
const closeAsMember = () => modals.getOpenModals()[0]?.controls.closeModal();

test.each([
  ['whose place a late error has taken are told again', () => {}, 2],
  ['that a link has closed are told again', closeAll, 2],
  ['that were read before another alert came are not', closeAsMember, 1],
])('news %s', async (_, act, times) => {
  beginAttempt({ subject: 'one', key: 'one', knownIds: [] });
  const show = (title: string) => modals.forceOpenModal('Alert', { title });
  const news = vi.fn(() => show('It went through'));
  tellUntold(() => async () => ({ tell: news }), modals);
  await pass(250);
  act();
  await pass(250);
  show('No connection');
  await pass(2000);
  await read();
  expect(news).toHaveBeenCalledTimes(times);
  expect(findAttempts()).toEqual([]);
});

test('news that were long in coming, and that a link has closed, are told again soon', async () => {
  const trace = { kind: 'bill' as const, place: '1', amounts: [] };
  beginAttempt({ subject: 'one', trace, knownIds: [] });
  const tell = vi.fn(() => modals.forceOpenModal('Alert', { title: 'It went through' }));
  const answers = [...Array(6).fill('unknown'), { tell }, { tell }];
  tellUntold(() => async () => answers.shift(), modals);
  while (!modals.isOpen('Alert')) await pass(1000);
  closeAll();
  await pass(5000);
  expect(tell).toHaveBeenCalledTimes(2);
});
