import { expect, test } from 'vitest';
import { type Deletion, type DeletionEvent, deletionAfter } from './deletion';

const first = { password: 'secret', token: 'first' };
const second = { password: 'secret', token: 'second' };
const accepted = (proof = first): DeletionEvent => ({ type: 'passwordAccepted', ...proof });

test.each<[string, DeletionEvent[], Deletion]>([
  ['typing clears a refusal', [{ type: 'passwordRefused' }, { type: 'typed' }], {}],
  [
    'the code step starts without the refusal of the password',
    [{ type: 'passwordRefused' }, accepted()],
    { proof: first },
  ],
  [
    'a failed resend keeps the token and says nothing',
    [accepted(), { type: 'passwordRefused' }],
    { proof: first },
  ],
  [
    'a resend replaces the token, and the refused code stays refused',
    [accepted(), { type: 'codeRefused' }, accepted(second)],
    { proof: second, refusal: 'Invalid verification code.' },
  ],
])('%s', (_, events, deletion) => {
  expect(events.reduce(deletionAfter, {})).toEqual(deletion);
});
