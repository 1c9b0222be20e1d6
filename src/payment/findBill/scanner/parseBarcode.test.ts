import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/core/config';
import { parseBarcode } from './parseBarcode';

const SHORT = 'https://short.register.example/';
const CHECKOUT = 'https://app.savora.example/checkout/';

const fetch = vi.fn(async () => ({ url: 'https://register.example/order/AB_12?x=1' }));

beforeEach(() => {
  config.POS_SHORT_LINK_PREFIX = SHORT;
  fetch.mockClear();
  vi.stubGlobal('fetch', fetch);
});
afterEach(() => vi.unstubAllGlobals());

test.each([
  ['our own link', `${CHECKOUT}?location=77&ticket=417`, '77', { ticketCode: '417' }],
  [
    'a link of staging, where neither names the location',
    'https://app.savora-staging.example/checkout/?ticket=417',
    undefined,
    { ticketCode: '417' },
  ],
  ['another location', `${CHECKOUT}?location=78&ticket=417`, '77', { isOfOtherLocation: true }],
  ['no location', `${CHECKOUT}?ticket=417`, '77', { isOfOtherLocation: true }],
  ['another location, but no bill', `${CHECKOUT}?location=78`, '77', {}],
  ['the register’s link', 'https://register.example/order/417/pay', '77', { ticketCode: '417' }],
  ['only the first "order/" counts', 'https://x.example/order/-/order/417', '77', {}],
  ['the bar code of a bottle', '4006381333931', '77', {}],
  ['the short link’s start inside another', `https://evil.example/?${SHORT}a`, '77', {}],
])('%s is read without a request', async (_, text, externalId, expected) => {
  expect(await parseBarcode(text, externalId)).toEqual(expected);
  expect(fetch).not.toHaveBeenCalled();
});

test('a short link is followed, and told nothing of the member', async () => {
  expect(await parseBarcode(`${SHORT}x7`)).toEqual({ ticketCode: 'AB_12' });
  expect(fetch.mock.calls).toEqual([[`${SHORT}x7`, { credentials: 'omit' }]]);
});

test.each([
  ['https://short.register.example', 'https://short.register.example.evil.example/x7'],
  ['http://short.register.example/', 'http://short.register.example/x7'],
])('with the setting %s, %s is not asked', async (prefix, text) => {
  config.POS_SHORT_LINK_PREFIX = prefix;
  await parseBarcode(text);
  expect(fetch).not.toHaveBeenCalled();
});
