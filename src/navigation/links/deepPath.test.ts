/*
 * Pins down how links are split into path, host prefix, query and campaign tags, and how a login
 * link's hash is read. Expected host prefixes depend on Target.current, which the tests share and
 * change, so it is put back after each one.
 */
import { afterEach, expect, test } from 'vitest';
import { Target } from '@/store/target';
import { getDeepPath, parseLoginHash } from './deepPath';

afterEach(() => {
  Target.current = 'savora';
});

// "app." is dropped only below the staging domain. Below production, "app.nonna" keeps its dot and
// so gives no prefix.
test.each([
  ['savora://wallet/', '/wallet', undefined],
  ['TOLVO-DEMO://home', '/home', undefined],
  ['savora://', '/', undefined],
  ['https://app.savora.example/redeem/abc/', '/redeem/abc', 'app'],
  ['https://app.savora.example', '', 'app'],
  ['https://app.savora-staging.example/map', '/map', 'app'],
  ['https://app.nonna.savora-staging.example/map', '/map', 'nonna'],
  ['https://NONNA.savora.example/map', '/map', 'nonna'],
  ['https://app.nonna.savora.example/map', '/map', undefined],
  ['https://savora.example/map', '/map', undefined],
  ['https://nonna.savora.example.evil.example/map', '/map', undefined],
  ['https://app.tolvo.example/map', '/map', undefined],
])('%s', (link, path, hostPrefix) => {
  expect(getDeepPath(link)).toMatchObject({ path });
  // Checked apart from the path, because toMatchObject passes over keys that it isn't given, so an
  // unwanted prefix would go unnoticed.
  expect(getDeepPath(link).hostPrefix).toBe(hostPrefix);
});

test('each edition has hosts of its own', () => {
  Target.current = 'tolvo';
  expect(getDeepPath('https://nonna.tolvo.example/map').hostPrefix).toBe('nonna');
  expect(getDeepPath('https://nonna.savora.example/map').hostPrefix).toBeUndefined();
});

// %2526 becomes %26 and stays so. The lone %E9 decodes to a character outside ASCII, which leaves
// an empty tag, and %25 becomes a bare % that decodeURI rejects; both tags are dropped.
test('the query is decoded once, and campaign tags are what can go into a request', () => {
  const { params, utm } = getDeepPath(
    'savora://map?tag=a%2526b&id=1&id=2&open&utm_Source=news%20letter&UTM_MEDIUM=%C3%A9mail&utm_term=%E9&utm_id=%25&ref=x',
  );
  expect({ ...params }).toMatchObject({ tag: 'a%26b', id: ['1', '2'], open: '', ref: 'x' });
  expect(utm).toEqual({ utm_source: 'news%20letter', utm_medium: 'mail' });
});

test.each([
  ['a phone number alone', 'savora://login/#KzEyMTI1NTUwMTAx', { phone: '+12125550101' }],
  ['no base64', 'savora://login/#555-0101', undefined],
  ['nothing after the hash', 'savora://login/#', undefined],
  ['another link', 'savora://wallet/#KzEyMTI1NTUwMTAx', undefined],
])('a login link with %s', (_, link, expected) => {
  // toEqual treats an undefined email like a missing one, so the row with a phone number alone
  // needs no email key.
  expect(parseLoginHash(link)).toEqual(expected);
});
