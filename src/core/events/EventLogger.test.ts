import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { takeTokenFrom } from '../api/token';
import { setClock } from '../clock';
import { startSession } from '../session';
import { endSession } from './analyticsSession';
import { type EventBatch, EventLogger } from './EventLogger';

type Post = { path: string; headers: Record<string, string>; body: EventBatch };

const posts: Post[] = [];
let status = 200;
let logger: EventLogger;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', async (url: string, { headers, body }: Post & { body: string }) => {
    posts.push({ path: new URL(url).pathname, headers, body: JSON.parse(body) });
    return new Response('', { status });
  });
  posts.length = 0;
  status = 200;
  logger = new EventLogger();
});
afterEach(() => {
  setClock();
  endSession();
  takeTokenFrom(() => undefined);
  vi.useRealTimers();
});

const log = async (count: number) => {
  for (let index = 0; index < count; index++) await logger.log(`event_${index}`);
};
const batches = () => posts.map(({ body }) => body.events.length);

test('few events wait five seconds for company', async () => {
  await log(9);
  await vi.advanceTimersByTimeAsync(4999);
  expect(posts).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(batches()).toEqual([9]);
});

test('the tenth event sends them all at once', async () => {
  await log(10);
  await vi.advanceTimersByTimeAsync(0);
  expect(batches()).toEqual([10]);
  await log(1);
  await vi.advanceTimersByTimeAsync(4999);
  expect(batches()).toEqual([10]);
  await vi.advanceTimersByTimeAsync(1);
  expect(batches()).toEqual([10, 1]);
});

test('what the backend refused goes first, in its order, with the next full batch', async () => {
  status = 503;
  await log(3);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(batches()).toEqual([3]);

  status = 200;
  await log(22);
  await vi.advanceTimersByTimeAsync(0);
  const sent = posts.slice(1).flatMap(({ body }) => body.events.map((event) => event.event_name));
  const names = (count: number) => Array.from({ length: count }, (_, index) => `event_${index}`);
  expect(sent).toEqual([...names(3), ...names(22)]);
  expect(Math.max(...batches())).toBe(10);
});

test('a backend that refuses for long costs the oldest events, not the memory', async () => {
  status = 503;
  await log(1005);
  await vi.advanceTimersByTimeAsync(0);
  expect(logger.events.length).toBe(1000);
  expect(logger.events.at(-1)?.event_name).toBe('event_1004');
});

test.each([
  ['a member', 'token', '/api/v5/current_user/events', undefined],
  ['nobody', undefined, '/api/v5/events', ''],
])('the events of %s', async (_, token, path, key) => {
  takeTokenFrom(() => token);
  await log(1);
  await logger.sendEvents();
  expect(posts[0]?.path).toBe(path);
  expect(posts[0]?.headers['X-API-Key']).toBe(key);
});

test('what a member left unsent never goes with the next member’s token', async () => {
  takeTokenFrom(() => 'ana');
  status = 503;
  await logger.log('ana_paid');
  const underWay = logger.sendEvents();
  const beingLogged = logger.log('ana_left');
  startSession();
  takeTokenFrom(() => 'ben');
  await Promise.all([underWay, beingLogged, logger.log('ben_came')]);

  status = 200;
  await logger.sendEvents();
  const told = posts.map(({ path, headers, body }) => [
    path,
    headers.Authorization,
    body.events.map((event) => event.event_name),
  ]);
  expect(told.slice(1)).toEqual([
    ['/api/v5/events', undefined, ['ana_paid', 'ana_left']],
    ['/api/v5/current_user/events', 'Bearer ben', ['ben_came']],
  ]);
});

test('a batch belongs to the session of its first event', async () => {
  setClock(1_000_000);
  await log(1);
  setClock(1_000_000 + 300_001);
  await log(1);
  await logger.clearSession();
  const [first, second] = posts[0]?.body.events ?? [];
  expect([first?.session_id, second?.session_id]).toEqual([1_000_000, 1_300_001]);
  expect(posts[0]?.headers['X-Savora-Session']).toBe('1000000');

  setClock(1_300_002);
  expect(logger.getSessionId()).toBe(1_300_002);
});
