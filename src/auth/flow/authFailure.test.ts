import { expect, test } from 'vitest';
import { noConnectionError, SavoraAPIError } from '@/core/api/errors';
import { findAuthFailure } from './authFailure';

const reply = (status: number, error_type = 'other') =>
  new SavoraAPIError({ status, data: { errors: [{ message: 'No', error_type }] }, headers: {} });

test.each([
  ['an expired phone', reply(422, 'verify_phone_invalid_token'), 'expired token'],
  ['an expired address', reply(401, 'verify_email_invalid_token'), 'expired token'],
  ['both', reply(429, 'verify_email_invalid_token'), 'expired token'],
  ['a blocked region', reply(403), 'forbidden'],
  ['too many tries', reply(429), 'too many tries'],
  ['anything else', reply(422), undefined],
  ['no connection', noConnectionError(), undefined],
  ['nothing to tell', undefined, undefined],
])('%s', (_, failure, found) => {
  expect(findAuthFailure(failure)).toBe(found);
});

test('a screen finds only the failures that it names', () => {
  const failure = reply(403, 'verify_phone_invalid_token');
  expect(findAuthFailure(failure, ['forbidden', 'too many tries'])).toBe('forbidden');
  expect(findAuthFailure(failure, ['too many tries'])).toBeUndefined();
});
