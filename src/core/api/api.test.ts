import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '../clock';
import { config } from '../config';
import { defaultMMKVInstance } from '../keyValueStores';
import { apiPath } from './apiPath';
import { SavoraAPIError, SavoraError } from './errors';
import { generateLocationSignature, SavoraAPI } from './SavoraAPI';
import { TrackingSession } from './TrackingSession';
import { takeTokenFrom } from './token';

const sent: { url: string; init: RequestInit & { headers: Record<string, string> } }[] = [];
const answer = vi.fn(async () => new Response('{}'));

beforeEach(() => {
  sent.length = 0;
  answer.mockImplementation(async () => new Response('{"ok":true}'));
  vi.stubGlobal('fetch', (url: string, init: (typeof sent)[0]['init']) => {
    sent.push({ url, init });
    return answer();
  });
  config.BACKEND_ENDPOINT = 'https://api.example';
});
afterEach(() => {
  vi.useRealTimers();
  setClock();
  takeTokenFrom(() => undefined);
  TrackingSession.session = undefined;
  defaultMMKVInstance.clearAll();
});

const failing = (status: number, data: unknown) =>
  new SavoraAPIError({ status, data, headers: {} });
const offerUsed = { message: 'Offer already used', headline: 'Sorry', error_type: 'used', time: 5 };

test.each([
  ['nothing at all', null, 'Try later', 'Uh Oh', 'unknown'],
  ['a plain text', 'Closed', 'Closed', 'Uh Oh', 'unknown'],
  ['a number', 7, 'Try later', 'Uh Oh', 'unknown'],
  ['an empty list', [], 'Try later', 'Uh Oh', 'unknown'],
  [
    'a failure without a reply',
    { response: undefined },
    expect.stringContaining('could not connect'),
    'Potential Network Issue',
    'no_connection',
  ],
  [
    'a broken server, whatever it says',
    failing(503, { errors: ['Card declined'] }),
    expect.stringContaining('system issue'),
    'Server Error',
    'server_error',
  ],
  [
    'a list of texts',
    failing(422, { errors: ['Card declined'] }),
    'Card declined',
    'Uh Oh',
    'Card declined',
  ],
  [
    'a list of error objects',
    failing(422, { errors: [offerUsed] }),
    'Offer already used',
    'Sorry',
    'used',
  ],
  [
    'texts by field',
    failing(422, { error_messages: { email: ['is invalid'] } }),
    'is invalid',
    'Uh Oh',
    'is invalid',
  ],
  [
    'one text',
    failing(422, { error: 'Amount too high' }),
    'Amount too high',
    'Uh Oh',
    'Amount too high',
  ],
  [
    'a refused purchase',
    failing(400, { purchase_errors: [offerUsed] }),
    'Offer already used',
    'Sorry',
    'used',
  ],
  ['an empty reply', failing(404, ''), 'Request failed with status 404', 'Uh Oh', 'unknown'],
  ['a record with a message', offerUsed, 'Offer already used', 'Sorry', 'used'],
])('%s in words for the member', (_, failure, message, title, type) => {
  expect(SavoraError.fromUnknown(failure, 'Try later')).toMatchObject({ message, title, type });
});

test('the campaign’s tags stand between the path’s own query and the parameters', async () => {
  TrackingSession.start({ utm_source: 'mail & more' });
  await SavoraAPI().get('/orders?show=all', { params: { id: 5, none: undefined } });
  expect(sent[0]?.url).toBe('https://api.example/orders?show=all&utm_source=mail+%26+more&id=5');
});

test('campaign tags live for 25 whole hours, also after a restart', () => {
  const hour = 3_600_000;
  setClock(1000 * hour);
  TrackingSession.start({ utm_source: 'mail' });
  TrackingSession.session = undefined;
  setClock(1025 * hour - 60_000);
  expect(TrackingSession.getCurrentSession()?.tags).toEqual({ utm_source: 'mail' });
  setClock(1025 * hour);
  expect(TrackingSession.getCurrentSession()).toBeUndefined();
  expect(defaultMMKVInstance.getString('tracking-session')).toBeUndefined();
});

const manyTags = Array.from({ length: 500 }, (_, index) => [`utm_${index}`, 'x']);

test.each([
  ['a long value', { utm_term: 'x'.repeat(20_000), utm_source: 'mail' }, 1],
  ['a long name', { [`utm_${'x'.repeat(20_000)}`]: 'x', utm_source: 'mail' }, 1],
  ['too many', Object.fromEntries(manyTags), 10],
])('campaign tags are bounded: %s', async (_, tags, kept) => {
  TrackingSession.start(tags);
  await SavoraAPI().get('/a');
  defaultMMKVInstance.set('tracking-session', JSON.stringify({ ...TrackingSession.session, tags }));
  TrackingSession.session = undefined;
  await SavoraAPI().get('/a');
  expect(sent.map(({ url }) => new URL(url).searchParams.size)).toEqual([kept, kept]);
});

test.each([
  '.evil.example/a',
  '@evil.example/a',
  '/gcos/../current_user',
  '/gcos/%2E%2e/current_user',
  '/gcos\\..\\current_user',
  '/gcos/.\t./current_user',
  '/gcos/.. ',
  '/gcos/.?a=1',
  apiPath`/gifts/${'..'}/claim`,
])('nothing is sent to %j', async (path) => {
  await expect(SavoraAPI().get(path)).rejects.toThrow('may not be requested');
  expect(sent).toEqual([]);
});

test.each([
  [apiPath`/gcos/${'../a?b#c'}/${7}.json`, '/gcos/..%2Fa%3Fb%23c/7.json'],
  [apiPath`/gcos/${'%2e%2e'}`, '/gcos/%252e%252e'],
  [apiPath`/confirm/${['a?', 'b/c']}`, '/confirm/a%3F/b%2Fc'],
  ['/search?in=/../', '/search?in=/../'],
])('%s leads where it says', async (path, requested) => {
  await SavoraAPI().get(path);
  expect(sent[0]?.url).toBe(`https://api.example${requested}`);
});

test.each([
  ['a hotspot’s page', 200, '<html>Log in</html>', { type: 'no_connection' }],
  ['half a JSON text', 201, '{"paid":tr', { type: 'no_connection' }],
  ['a failing status with a page', 502, '<html>', { response: { status: 502, data: '<html>' } }],
])('%s is a failure', async (_, status, body, failure) => {
  answer.mockImplementation(async () => new Response(body, { status }));
  await expect(SavoraAPI().post('/pay')).rejects.toMatchObject(failure);
});

test.each([
  [204, null],
  [200, ' \n'],
  [500, ''],
])(
  'a reply of status %s tells the server’s time, and that its body is empty',
  async (status, body) => {
    const date = 'Fri, 02 Jan 2026 03:04:05 GMT';
    answer.mockImplementation(async () => new Response(body, { status, headers: { Date: date } }));
    const reply = await SavoraAPI()
      .post('/pay')
      .catch((failure) => failure.response);
    expect(reply).toMatchObject({ status, data: '', headers: { date } });
  },
);

test('an answer that never comes is a lost connection in the end', async () => {
  vi.useFakeTimers();
  answer.mockImplementation(() => new Promise(() => {}));
  const failure = SavoraAPI()
    .get('/a')
    .catch((error) => error);
  await vi.advanceTimersByTimeAsync(91_000);
  expect(await Promise.race([failure, 'waiting'])).toMatchObject({ type: 'no_connection' });
});

test('a request carries the token of its moment, and the caller’s headers win', async () => {
  await SavoraAPI().get('/a');
  let token = 'first';
  takeTokenFrom(() => token);
  await SavoraAPI().get('/b');
  token = 'second';
  await SavoraAPI().post('/c', { tip: 5 }, { headers: { 'X-Savora-Session': '1' } });
  const headers = sent.map(({ init }) => init.headers);
  expect(headers.map(({ Authorization }) => Authorization)).toEqual([
    undefined,
    'Bearer first',
    'Bearer second',
  ]);
  expect(headers[2]?.['X-Savora-Session']).toBe('1');
  expect(sent[2]?.init.body).toBe('{"tip":5}');
});

test('a failing status keeps the reply and nothing of the request', async () => {
  takeTokenFrom(() => 'secret');
  answer.mockImplementation(async () => new Response('{"error":"no"}', { status: 401 }));
  const failure = await SavoraAPI()
    .get('/a')
    .catch((error) => error);
  expect(failure).toBeInstanceOf(SavoraAPIError);
  expect(failure.response).toMatchObject({ status: 401, data: { error: 'no' } });
  expect(JSON.stringify(failure)).not.toContain('secret');
});

test('no answer is no connection, a late one a time-out', async () => {
  answer.mockImplementation(() => Promise.reject(new TypeError('Failed to fetch')));
  await expect(SavoraAPI().get('/a')).rejects.toMatchObject({
    type: 'no_connection',
    title: 'Uh Oh',
  });
  const never = new Promise(() => {});
  await expect(SavoraAPI().withTimeout(never, 5)).rejects.toMatchObject({
    type: 'connection_timeout',
  });
});

test('a position is signed only when it is precise', () => {
  const place = { latitude: 40.7128, longitude: -74.006 };
  expect(atob(generateLocationSignature({ ...place, highAccuracy: true }))).toBe('40.71,-74.01');
  expect(atob(generateLocationSignature({ ...place, highAccuracy: false }))).toBe('undefined');
});
