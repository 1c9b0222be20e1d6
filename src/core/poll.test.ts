import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { wait } from './async';
import { isAbortError, pollUntilFinal } from './poll';

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
});
afterEach(() => vi.useRealTimers());

test.each<[name: string, answers: string[], abortAt: number | undefined, story: string]>([
  [
    'a final answer ends it',
    ['pending', 'paid'],
    undefined,
    '0 ask, 100 pending, 1100 ask, 1200 paid',
  ],
  ['a failure ends it', ['pending'], undefined, '0 ask, 100 pending, 1100 ask, 1200 failed'],
  ['stopped before it begins', ['paid'], 0, '0 aborted'],
  ['stopped during a question', ['pending', 'paid'], 50, '0 ask, 50 aborted'],
  ['stopped between questions', ['pending', 'paid'], 500, '0 ask, 100 pending, 500 aborted'],
])('%s', async (_, answers, abortAt, story) => {
  const events: string[] = [];
  const note = (event: string) => events.push(`${Date.now()} ${event}`);
  const stop = new AbortController();
  if (abortAt === 0) stop.abort();
  if (abortAt) setTimeout(() => stop.abort(), abortAt);

  async function ask() {
    note('ask');
    await wait(100);
    return answers.shift() ?? Promise.reject(new Error('refused'));
  }
  async function follow() {
    const isFinal = (status: string) => status !== 'pending';
    for await (const status of pollUntilFinal(ask, {
      isFinal,
      interval: 1000,
      signal: stop.signal,
    }))
      note(status);
  }
  follow().catch((failure) => note(isAbortError(failure) ? 'aborted' : 'failed'));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(events.join(', ')).toBe(story);
});
