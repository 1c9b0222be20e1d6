import { afterEach, expect, test } from 'vitest';
import { linking } from '@/platform/internet/linking';
import { fitsInApp, openOutsideLink, withoutToken } from './links';

const opened: string[] = [];
linking.subscribe((address) => opened.push(address));
afterEach(() => {
  opened.length = 0;
});

test.each([
  ['SAVORA://wallet', 'SAVORA://wallet'],
  ['savora://redeem?code=A%26B', 'savora://redeem?code=A%26B'],
  ['savora://map/café?q=100% #a', 'savora://map/caf%C3%A9?q=100%25%20#a'],
])('the address %s from outside leads into the app', async (address, expected) => {
  await openOutsideLink(address);
  expect(opened).toEqual([expected]);
});

test.each([
  'javascript:alert(1)',
  'java\nscript:alert(1)',
  'data:text/html,<script>alert(1)</script>',
  'file:///etc/passwd',
  'intent://scan#Intent;scheme=zxing;end',
  'App-prefs:root=WIFI',
  'savora.example/wallet',
  '',
])('an address from outside may not be %j', async (address) => {
  await expect(openOutsideLink(address)).rejects.toThrow('may not be opened');
});

test.each([
  ['https://bistro.example/tables', true],
  ['http://bistro.example/tables', false],
  ['http://local.example/tables', false],
  ['http://tables.localhost:4000/', true],
  ['http://macbook.local:4000/', true],
])('the page %s fits in the app: %s', (address, fits) => {
  expect(fitsInApp(address)).toBe(fits);
});

test.each([
  ['https://a.example/?b=1&token=eyJ~=&c=2', 'https://a.example/?b=1&token=&c=2'],
  ['https://a.example/#/menu?access_token=abc', 'https://a.example/#/menu?access_token='],
  ['https://a.example/menu', 'https://a.example/menu'],
])('%s is logged without its secret', (address, logged) => {
  expect(withoutToken(address)).toBe(logged);
});
