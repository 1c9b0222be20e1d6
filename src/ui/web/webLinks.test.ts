import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import { config } from '@/core/config';
import { linking } from '@/platform/internet/linking';
import { webBrowser } from '@/platform/internet/webBrowser';
import { telemetryCalls } from '@/platform/services/telemetry';
import { systemAlert } from '@/platform/system/systemAlert';
import type { User } from '@/store/records/user';
import { Target, type TargetName } from '@/store/target';
import { buildWebAppUrl, openWebBrowser, performModalAction } from './webLinks';

vi.mock('@/platform/system/systemAlert');

const open = vi.spyOn(webBrowser, 'open').mockResolvedValue();
const openLink = vi.spyOn(linking, 'openLink').mockResolvedValue();
const done = vi.fn();
const opened = () => vi.waitFor(() => expect(open).toHaveBeenCalled()).then(() => open.mock.calls);

let time = 0;
beforeEach(() => {
  vi.clearAllMocks();
  telemetryCalls.length = 0;
  time += 10_000;
  setClock(time);
});
afterEach(() => {
  Target.current = 'savora';
  setClock();
});

test('two presses open one page', async () => {
  openWebBrowser('https://a.example/help');
  setClock(time + 500);
  openWebBrowser('https://a.example/terms');
  expect(await opened()).toEqual([['https://a.example/help#viasavora', expect.anything()]]);
  const event = ['analytics.logEvent', 'OPEN_EXTERNAL_LINK', { url: 'https://a.example/help' }];
  expect(telemetryCalls).toEqual([event]);
});

test('an address that is no page opens nothing', async () => {
  performModalAction(done, 'javascript:alert(1)');
  await new Promise(setImmediate);
  expect(open).not.toHaveBeenCalled();
  expect(done).toHaveBeenCalledOnce();
});

test('a page that asks for it learns who the member is, the log does not', async () => {
  const member = { firstName: 'Zoë', lastName: 'Lu', email: 'zoe@a.example' } as User;
  performModalAction(done, 'https://a.example/order?token=', member);
  const [address = ''] = (await opened())[0] ?? [];
  const token = address.slice('https://a.example/order?token='.length, -'#viasavora'.length);
  const text = Buffer.from(token.replace('~', '='), 'base64').toString();
  expect(text).toBe('{"first_name":"Zoë","last_name":"Lu","email":"zoe@a.example"}');
  expect(telemetryCalls[0]?.[2]).toEqual({ url: 'https://a.example/order?token=' });
});

test.each([undefined, '', 'none'])('the action %j does nothing', async (action) => {
  performModalAction(done, action);
  expect(done).toHaveBeenCalledOnce();
  expect([open.mock.calls, openLink.mock.calls]).toEqual([[], []]);
});

test('a number is called, or shown where nothing can call', async () => {
  openLink.mockRejectedValueOnce(new Error('no phone'));
  performModalAction(done, '+1 212 555 0100');
  expect(openLink).toHaveBeenCalledWith('tel:%2B1%20212%20555%200100');
  expect(done).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(systemAlert).toHaveBeenCalled());
  expect(systemAlert).toHaveBeenCalledWith(
    'Support',
    'Please call this number +1 212 555 0100 for help.',
  );
});

test.each<[TargetName, string, string]>([
  ['savora', 'https://api.savora.example', 'https://app.savora.example/redeem/AB'],
  ['vyn', 'https://staging.savora.example', 'https://app.savora-staging.example/redeem/AB'],
  ['tolvo', 'https://staging.savora.example', 'https://app.tolvo-staging.example/redeem/AB'],
])('the web app of %s beside %s', (target, backend, address) => {
  Target.current = target;
  config.BACKEND_ENDPOINT = backend;
  expect(buildWebAppUrl('redeem/AB')).toBe(address);
});
