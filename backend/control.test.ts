import { request } from 'node:http';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { type Fault, merge } from './control';
import { type RunningBackend, startBackend } from './server';

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

const ask = (path: string, options?: RequestInit) => fetch(backend.url + path, options);
const control = async (method: string, path: string, body?: unknown) =>
  (await ask(`/_control/${path}`, { method, body: JSON.stringify(body) })).json();
const as = (member: string) => ({ headers: { Authorization: `Bearer token-${member}` } });
const HEARTBEAT = '/api/v5/current_user/heartbeat';

beforeEach(() => control('POST', 'reset'));

test.each<[string, Fault, () => Promise<unknown>, unknown[]]>([
  [
    'the next two answers fail',
    { path: '/api/v4/*', times: 2, status: 500 },
    async () => (await ask('/api/v4/app_settings')).status,
    [500, 500, 200],
  ],
  [
    'one member is signed out',
    { path: HEARTBEAT, member: 'ana', status: 401 },
    async () => [
      (await ask(HEARTBEAT, as('ana'))).status,
      (await ask(HEARTBEAT, as('ben'))).status,
    ],
    [
      [401, 200],
      [401, 200],
    ],
  ],
  [
    'the line is cut',
    { path: '/health', times: 1, answer: 'cut off' },
    () =>
      ask('/health').then(
        ({ status }) => status,
        () => 'no answer',
      ),
    ['no answer', 204],
  ],
  [
    'half of the catalog arrives',
    { path: '/api/v6/app/locations', times: 1, answer: 'half' },
    () =>
      ask('/api/v6/app/locations')
        .then((reply) => reply.json())
        .then(
          () => 'whole',
          () => 'broken',
        ),
    ['broken', 'whole'],
  ],
  [
    'an answer of the test’s own',
    { path: HEARTBEAT, times: 1, status: 200, body: { accounts: [] } },
    async () => Object.keys(await (await ask(HEARTBEAT, as('ana'))).json()).length > 1,
    [false, true],
  ],
])('%s', async (_, fault, attempt, outcomes) => {
  await control('POST', 'faults', fault);
  for (const outcome of outcomes) expect(await attempt()).toEqual(outcome);
});

test('a patch changes what it names, and a reset brings all back', async () => {
  const flagOf = async () => {
    const { features, cash_balance } = await (await ask(HEARTBEAT, as('ana'))).json();
    const flag = features.find(({ slug }: { slug: string }) => slug === 'enable_gifting');
    return [flag.active, cash_balance, features.length > 5];
  };
  await control('PATCH', 'state', {
    members: { ana: { flags: { enable_gifting: false }, wallet: { cash_balance: 0 } } },
  });
  expect(await flagOf()).toEqual([false, 0, true]);
  await control('POST', 'reset');
  expect(await flagOf()).toEqual([true, '84.50', true]);

  expect(merge({ a: { b: 1, c: [1] }, d: 2 }, { a: { b: null, c: [] } })).toEqual({
    a: { c: [] },
    d: 2,
  });
});

test('tests read what the app has sent', async () => {
  const events = [{ event_name: 'app_open' }];
  const body = JSON.stringify({ events, time: 1 });
  await ask('/api/v5/current_user/events', { method: 'POST', body, ...as('ben') });

  expect(await control('GET', 'events')).toEqual(events);
  expect(await control('GET', 'requests?path=*/events')).toMatchObject([
    { method: 'POST', member: 'ben', body: { events }, status: 200 },
  ]);
});

test.each([
  ['the development server’s page', '/_control/reset', { Origin: 'http://localhost:8081' }, 200],
  ['a stranger’s page', '/_control/reset', { Origin: 'https://localhost.evil.example' }, 403],
  ['a page that hides its origin', '/_control/reset', { Origin: 'null' }, 403],
  ['a stranger’s name for this computer', '/_control/reset', { Host: 'evil.example:4000' }, 403],
  ['a phone on the local network', '/_control/reset', { Host: '192.168.1.20:4000' }, 403],
  ['that phone', '/api/v5/current_user/events', { Host: '192.168.1.20:4000' }, 200],
])('%s posts to %s', async (_, path, headers, status) => {
  // Unlike `fetch`, this sends any Host that it is given.
  const answered = new Promise((resolve) =>
    request(
      backend.url + path,
      { method: 'POST', headers: { ...headers, ...as('ana').headers } },
      (reply) => resolve(reply.resume().statusCode),
    ).end('{}'),
  );
  expect(await answered).toBe(status);
});
