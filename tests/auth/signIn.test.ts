import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenCache } from '@/auth/flow/AuthTokenCache';
import type { AuthResponse } from '@/auth/flow/authResponse';
import { migrateLegacyUser } from '@/auth/flow/migrateLegacyUser';
import { signIn } from '@/auth/flow/signIn';
import { authActions as app } from '@/auth/flow/useAuthActions';
import { failureStatus, SavoraError } from '@/core/api/errors';
import { config } from '@/core/config';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { memberWipe } from '@/core/session';
import { clearUserData } from '@/domain/member/clearUserData';
import { reloadUser } from '@/domain/member/currentUser';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { legacyStorage } from '@/platform/storage/legacyStorage';
import { setCashBalance } from '@/store/cashSlice';
import { reduxStorage } from '@/store/persistence/reduxStorage';
import { store } from '@/store/store';
import { CODE, PASSWORD } from '../../backend/routes/verifications';
import { createBackend } from '../../backend/server';

// The app's own calls, in the order in which its screens make them.
const hosts = new Set<string>();
beforeEach(() => {
  const backend = createBackend();
  config.BACKEND_ENDPOINT = 'http://localhost';
  vi.stubGlobal('fetch', (address: string, options: RequestInit) => {
    hosts.add(new URL(address).host);
    return backend.request(address, options);
  });
});
afterEach(() => memberWipe.run());

const phone = (digits: string, marketingOptIn?: boolean) => () =>
  app.loginWithPhone({ cc: 'US', phoneNumber: `+1${digits}`, marketingOptIn });
const code =
  (typed = CODE) =>
  () =>
    app.verifyWithOTP(typed);
const email =
  (address: string, again = false) =>
  () =>
    app.initiateEmailVerification(address, again);
const password =
  (typed = PASSWORD) =>
  () =>
    app.loginWithPassword(typed);
const signUp = () =>
  app.createUser({ firstName: 'Quinn', lastName: 'Reyes', birthday: '', password: 'mine4242' });
const carrier = ({ snaUrl }: AuthResponse) => app.verifyWithSNA(snaUrl);
const until = (ask: () => Promise<AuthResponse>) => async () => {
  await expect(ask()).rejects.toThrow();
  return vi.waitFor(ask, { interval: 1 });
};

/** By its status where the app goes by that, else by its type. */
function nameOf(failure: unknown) {
  const status = failureStatus(failure);
  return status === 403 || status === 429 ? status : SavoraError.fromUnknown(failure).type;
}

type Step = [(last: AuthResponse) => Promise<AuthResponse>, answer: string | number];

test.each<[string, ...Step[]]>([
  ['a code', [phone('2125550101'), 'verify_sms_otp'], [code(), 'ana']],
  [
    'a code that was wrong at first',
    [phone('2125550101'), 'verify_sms_otp'],
    [code('111111'), 'verify_incorrect_code'],
    [code(), 'ana'],
  ],
  [
    'e-mail address and password',
    [phone('2125550112'), 'verify_sms_otp'],
    [code(), 'email_prompt'],
    [email('lena@savora.example'), 'auth_prompt'],
    [password('wrong'), 'verify_incorrect_password'],
    [password(), 'lena'],
  ],
  ['the carrier', [phone('2125550113'), 'verify_sna'], [carrier, 'max']],
  [
    'a carrier without an answer, then a code',
    [phone('2125550114'), 'verify_sna'],
    [carrier, 'verify_sms_otp'],
    [code(), 'nora'],
  ],
  [
    'a text message to us',
    [phone('2125550115'), 'verify_sms_otp'],
    [code(), 'verify_incorrect_code'],
    [until(app.checkOTPVerificationStatus), 'omar'],
  ],
  [
    'a link in an e-mail',
    [phone('2125550116'), 'verify_sms_otp'],
    [code(), 'email_prompt'],
    [email('pia@savora.example'), 'verify_email'],
    [until(app.checkEmailVerificationStatus), 'pia'],
  ],
  [
    'signing up, and from then on a code',
    [phone('2125550190'), 'sms_opt_in_prompt'],
    [phone('2125550190', false), 'verify_sms_otp'],
    [code(), 'email_prompt'],
    [email('quinn@gmial.com'), 'email_re_prompt'],
    [email('quinn@gmial.com', true), 'signup_prompt'],
    [signUp, 'quinn'],
    [phone('2125550190'), 'verify_sms_otp'],
    [code(), 'quinn'],
  ],
  ['too many tries', [phone('2125550192'), 429]],
  ['a blocked region', [phone('2125550193'), 403]],
  [
    'a sign-in that takes too long',
    [phone('2125550194', true), 'verify_sms_otp'],
    [code(), 'verify_phone_invalid_token'],
  ],
])('%s', async (_, ...steps) => {
  let last = {} as AuthResponse;
  for (const [step, expected] of steps) {
    const outcome = await step(last).then(async (answer) => {
      last = answer;
      const member = answer.authToken && (await signIn(answer.authToken));
      return member ? member.firstName.toLowerCase() : answer.action;
    }, nameOf);
    expect(outcome).toBe(expected);
  }
});

test.each(['https://other.example/', '.other.example/', '@other.example/', '//other.example/'])(
  'our headers stay with us when the carrier’s address is "%s"',
  async (address) => {
    hosts.clear();
    await phone('2125550113')();
    expect((await app.verifyWithSNA(address)).action).toBe('verify_sms_otp');
    expect([...hosts]).toEqual(['localhost']);
  },
);

test('who signs in over another member finds nothing of theirs', async () => {
  await signIn('token-ana');
  await fetchAllCreditCards();
  await reloadUser();
  expect(store.getState().user.paymentMethods).not.toEqual([]);
  expect(store.getState().user.addresses).not.toEqual([]);
  store.dispatch(setCashBalance(20));
  defaultMMKVInstance.set('seen', 'by Ana');
  await phone('2125550102')();
  const { token } = AuthTokenCache.phone ?? {};

  expect(await signIn('token-ben')).toMatchObject({ firstName: 'Ben' });
  expect(store.getState().user).toMatchObject({
    token: 'token-ben',
    paymentMethods: [],
    addresses: [],
  });
  expect(store.getState().user.wereCardsRead).toBeFalsy();
  expect(store.getState().cash.balance).toBe(0);
  expect(defaultMMKVInstance.getString('seen')).toBeUndefined();
  // The steps that are still to come need it.
  expect([token, AuthTokenCache.phone?.token]).toEqual([expect.any(String), token]);

  store.dispatch(setCashBalance(5));
  await signIn('token-ben');
  expect(store.getState().cash.balance).toBe(5);
});

const stateWith = (user: object) => JSON.stringify({ user: JSON.stringify(user) });

test('a member of an early version comes in by the token that it kept', async () => {
  vi.spyOn(legacyStorage, 'getItem').mockResolvedValue(stateWith({ firstName: 'Kim' }));
  await reduxStorage.setItem('persist:root', stateWith({ token: 'token-kim' }));

  expect(await migrateLegacyUser()).toMatchObject({ firstName: 'Kim', country: 'US' });
  expect(store.getState().user.token).toBe('token-kim');
  expect(await reduxStorage.getItem('persist:root')).toBeUndefined();
  expect(await migrateLegacyUser()).toBeUndefined();
});

test.each([
  ['has signed in', () => signIn('token-kim')],
  ['has logged out', clearUserData],
])('a member of an early version stays out once somebody else %s', async (_, change) => {
  await reduxStorage.setItem('persist:root', stateWith({ token: 'token-ana' }));
  const online = fetch;
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  await expect(migrateLegacyUser()).rejects.toThrow();
  vi.stubGlobal('fetch', online);
  await change();
  expect(await migrateLegacyUser()).toBeUndefined();
});
