import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { encryptedMMKVInstance } from '@/core/keyValueStores';
import { memberWipe } from '@/core/session';
import { AuthTokenCache } from './AuthTokenCache';
import { transformAuthResponse } from './authResponse';

beforeEach(() => {
  AuthTokenCache.phone = { token: 'old', value: '+12125550101', cc: 'US' };
  AuthTokenCache.email = { token: 'old', value: 'ann@mail.example' };
});
afterEach(() => {
  setClock();
  memberWipe.run();
});

test('names are ours at the top, and the server’s inside', () => {
  const reply = { verify_action: 'signup_prompt', prefill: { first_name: 'Ann' }, trial_days: 3 };
  expect(transformAuthResponse(reply)).toEqual({
    action: 'signup_prompt',
    prefill: { first_name: 'Ann' },
    trialDays: 3,
  });
});

test.each([
  [
    'a new phone number comes with its country',
    { phone_token: 'new' },
    { phone_number: '+64215550110', cc: 'NZL' },
    { token: 'new', value: '+64215550110', cc: 'NZL' },
    { token: 'old', value: 'ann@mail.example' },
  ],
  [
    'a later step keeps the number',
    { phone_token: 'new', email_token: 'new' },
    { email: 'bob@mail.example' },
    { token: 'new', value: '+12125550101', cc: 'US' },
    { token: 'new', value: 'bob@mail.example' },
  ],
  [
    'a token that is taken away',
    { phone_token: null },
    {},
    { token: null, value: '+12125550101', cc: 'US' },
    { token: 'old', value: 'ann@mail.example' },
  ],
])('tokens: %s', (_, tokens, request, phone, email) => {
  transformAuthResponse({ verify_action: 'verify_sms_otp', ...tokens }, request);
  expect(AuthTokenCache).toMatchObject({ phone, email });
});

test.each([
  ['an unknown step', { verify_action: 'verify_face', phone_token: 'new' }, 'verify_face'],
  ['no step', { phone_token: 'new' }, 'undefined'],
  ['a token that is no text', { verify_action: 'login_success', auth_token: 5 }, 'login_success'],
  ['no answer at all', '', 'undefined'],
])('%s needs a newer app, and no token is kept', (_, reply, action) => {
  expect(() => transformAuthResponse(reply)).toThrow(
    `This app version is outdated, please update to login to your Savora account. Invalid action: ${action}`,
  );
  expect(AuthTokenCache.phone?.token).toBe('old');
});

test.each([
  [899_999, 'old'],
  [900_000, undefined],
])('after %i ms a sign-in goes on with the token "%s"', (age, token) => {
  setClock(5_000_000);
  AuthTokenCache.save();
  Object.assign(AuthTokenCache, { phone: undefined });
  setClock(5_000_000 + age);
  AuthTokenCache.restore();
  expect(AuthTokenCache.phone?.token).toBe(token);
});

test('the next person on the phone finds nothing of the last one', () => {
  AuthTokenCache.save();
  memberWipe.run();
  AuthTokenCache.restore();
  expect([AuthTokenCache.phone, AuthTokenCache.email]).toEqual([undefined, undefined]);
  expect(encryptedMMKVInstance.getAllKeys()).toEqual([]);
});
