/*
 * Checks how a password login ends when the network or the session goes wrong, with fetch replaced
 * by a stub. A reply that isn't JSON and no reply at all must both reject as no_connection. A good
 * reply must reach the caller only while the session is the one it was asked in.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { wait } from '@/core/async';
import { startSession } from '@/core/session';
import { authActions } from './useAuthActions';

afterEach(() => vi.useRealTimers());

test.each([
  ['a hotspot’s own page', async () => new Response('<html>Pay first</html>'), 'no_connection'],
  ['silence', () => new Promise(() => {}), 'no_connection'],
])('the member hears of a network that answers with %s', async (_, answer, type) => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', answer);
  // Attached before the clock moves, so that the rejection finds somebody listening.
  const step = expect(authActions.loginWithPassword('dinner')).rejects.toMatchObject({ type });
  // Just past PATIENCE, which is 60,000 ms.
  await vi.advanceTimersByTimeAsync(61_000);
  await step;
});

test.each([
  ['its own', () => {}, 1],
  ['another', startSession, 0],
])('an answer that arrives in %s session', async (_, meanwhile, heard) => {
  let answer = (_reply: Response) => {};
  const fetch = vi.fn(() => new Promise<Response>((resolve) => (answer = resolve)));
  vi.stubGlobal('fetch', fetch);
  const screen = vi.fn();
  // One mock hears success and failure alike, so a count of 0 means that the promise never
  // settled.
  authActions.loginWithPassword('dinner').then(screen, screen);
  await vi.waitFor(() => expect(fetch).toHaveBeenCalled());
  meanwhile();
  answer(new Response('{"verify_action":"login_success","auth_token":"a"}'));
  await wait(10);
  expect(screen).toHaveBeenCalledTimes(heard);
});
