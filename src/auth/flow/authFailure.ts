import { failureStatus, SavoraError } from '@/core/api/errors';

/** What can be wrong with a step besides what the member has entered. */
export type AuthFailure = 'expired token' | 'forbidden' | 'too many tries';

const expired = ['verify_phone_invalid_token', 'verify_email_invalid_token'];

/** Which of the failures that a screen has an answer for this one is, if any. */
export function findAuthFailure(
  failure: unknown,
  known: AuthFailure[] = ['expired token', 'forbidden', 'too many tries'],
): AuthFailure | undefined {
  const tests: Record<AuthFailure, boolean> = {
    'expired token': expired.includes(SavoraError.fromUnknown(failure).type),
    forbidden: failureStatus(failure) === 403,
    'too many tries': failureStatus(failure) === 429,
  };
  return known.find((name) => tests[name]);
}
