import { expect, test } from 'vitest';
import type { AuthResponse } from './authResponse';
import { nextAuthRoute, routeAfterSignIn } from './nextAuthRoute';

const email = 'ann@mail.example';

test.each<[AuthResponse, ReturnType<typeof nextAuthRoute>]>([
  [{ action: 'login_success' }, undefined],
  [{ action: 'verify_email' }, ['EmailVerificationPolling', { skippable: false }]],
  [{ action: 'verify_email', authToken: '' }, ['EmailVerificationPolling', { skippable: false }]],
  [{ action: 'verify_email', authToken: 't' }, ['EmailVerificationPolling', { skippable: true }]],
  [{ action: 'sms_opt_in_prompt' }, ['PhoneLogin']],
  [{ action: 'email_prompt' }, ['EmailConfirmation', { email }]],
  [{ action: 'auth_prompt', password: 'p' }, ['PasswordConfirmation', { password: 'p' }]],
  [
    { action: 'signup_prompt', prefill: { first_name: 'Ann', last_name: 'Lee' } },
    ['Register', { firstName: 'Ann', lastName: 'Lee' }],
  ],
  [{ action: 'verify_sna', snaUrl: '/sna' }, ['SNAVerification', { snaUrl: '/sna', email }]],
  [
    { action: 'verify_sms_otp', phoneNumber: '2125550100' },
    ['OPTVerification', { savoraPhoneNumber: '2125550100', email }],
  ],
  [{ action: 'verify_sms_otp' }, ['OPTVerification', { email }]],
])('%o', (response, route) => {
  expect(nextAuthRoute(response, email)).toEqual(route);
});

test('a step without a screen of its own needs a newer app', () => {
  expect(() => nextAuthRoute({ action: 'email_re_prompt' })).toThrow('outdated');
});

const DAY = 86_400_000;

test.each([
  ['six days ago', 6 * DAY, 'US', 'Onboarding'],
  ['six days ago, in New Zealand', 6 * DAY, 'NZL', 'LegacyOnboarding'],
  ['a week ago to the moment', 7 * DAY, 'US', 'Loading'],
  ['at a time that can’t be read', Number.NaN, 'US', 'Loading'],
])('a member since %s', (_, age, country, route) => {
  const time = 1000 * DAY;
  expect(routeAfterSignIn({ createdAt: time - age, country }, time)[0]).toBe(route);
});
