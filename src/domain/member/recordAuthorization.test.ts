import { expect, test } from 'vitest';
import { telemetryCalls } from '@/platform/services/telemetry';
import type { User } from '@/store/records/user';
import { recordAuthorization, recordSignOut } from './recordAuthorization';

test('the outside services learn who is signed in', () => {
  const member = {
    id: 7,
    firstName: 'Ana',
    lastName: 'Lu',
    email: 'ana@a.example',
    country: 'US',
    subscriberId: '55',
    paymentMethods: [{}, {}],
  } as User;
  recordAuthorization(member);
  const user = expect.objectContaining({ id: '7', username: 'Ana Lu [US]', paymentMethods: '2' });
  expect(telemetryCalls).toEqual([
    ['crashes.setUser', user],
    ['marketing.changeUser', '55'],
    ['analytics.setUser', '7', user],
  ]);
});

test('only the crash reporter learns that nobody is', () => {
  telemetryCalls.length = 0;
  recordAuthorization();
  const nobody = expect.objectContaining({ id: undefined, username: 'logged out [undefined]' });
  expect(telemetryCalls).toEqual([['crashes.setUser', nobody]]);
});

test('after a sign-out they no longer know the former member', () => {
  telemetryCalls.length = 0;
  recordSignOut();
  const nobody = expect.objectContaining({ id: undefined, email: undefined });
  expect(telemetryCalls).toEqual([
    ['marketing.wipeData'],
    ['crashes.setUser', nobody],
    ['analytics.setUser', null, nobody],
  ]);
});
