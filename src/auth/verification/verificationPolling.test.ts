import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SavoraError } from '@/core/api/errors';
import { pollVerification } from './verificationPolling';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const pending = new SavoraError('Not yet', '', 'verification_pending');
const expired = new SavoraError('Too late', '', 'verify_phone_invalid_token');
const after = (time: number, answer: string | SavoraError) => () =>
  new Promise<string>((resolve, reject) =>
    setTimeout(() => (typeof answer === 'string' ? resolve(answer) : reject(answer)), time),
  );

/** What happens at which second; each question is answered by the next of the answers. */
function follow(answers: (() => Promise<string>)[], { signIn = 0 } = {}) {
  const start = Date.now();
  const events: string[] = [];
  const note = (event: string) =>
    events.push(`${Math.round((Date.now() - start) / 100) / 10} ${event}`);
  const stop = pollVerification({
    check() {
      note('asks');
      return (answers.shift() ?? after(0, pending))();
    },
    isStillWaiting: (answer) => answer === 'same step',
    async goOn(answer) {
      note(answer);
      await new Promise((resolve) => setTimeout(resolve, signIn));
    },
    onExpired: () => note('expired'),
  });
  return { events, stop };
}

test.each([
  ['the first answer ends it', [after(0, 'done')], {}, ['1 asks', '1 done']],
  [
    'it waits in silence, through lost connections too',
    [after(0, pending), after(0, new SavoraError('', '', 'no_connection')), after(0, 'done')],
    {},
    ['1 asks', '2 asks', '3 asks', '3 done'],
  ],
  [
    'an answer that names the same step again is no news',
    [after(0, 'same step'), after(0, 'done')],
    {},
    ['1 asks', '2 asks', '2 done'],
  ],
  [
    'one question at a time',
    [after(4500, pending), after(0, 'done')],
    {},
    ['1 asks', '6.5 asks', '6.5 done'],
  ],
  [
    'a question without an answer is given up, and its late answer dropped',
    [after(12_000, 'late'), after(3000, 'done')],
    {},
    ['1 asks', '12 asks', '15 done'],
  ],
  [
    'a sign-in that takes long isn’t asked about',
    [after(0, 'done')],
    { signIn: 9000 },
    ['1 asks', '1 done'],
  ],
  ['an expired token is told once', [after(0, expired)], {}, ['1 asks', '1 expired']],
])('%s', async (_, answers, options, expected) => {
  const { events } = follow(answers, options);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(events).toEqual(expected);
});

test.each([
  ['answer', 'done'],
  ['expired token', expired],
])('an %s that arrives after the screen was left is dropped', async (_, answer) => {
  const { events, stop } = follow([after(2000, answer)]);
  await vi.advanceTimersByTimeAsync(1500);
  stop();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(events).toEqual(['1 asks']);
});
