/*
 * Checks which web links become links of the app's own scheme and which come back unchanged.
 */
import { expect, test } from 'vitest';
import { convertUniversalToLocalLink } from './webAppLinks';

// The last three rows stay as they are because a match needs "app." right after the slashes and a
// slash right after the domain.
test.each([
  ['https://app.savora.example/redeem/AB?utm_source=a%26b', 'savora://redeem/AB?utm_source=a%26b'],
  ['http://APP.savora-staging.example/map', 'savora://map'],
  ['https://app.next.savora-staging.example/map', 'savora://map'],
  ['https://app.tolvo.example/', 'tolvo://'],
  ['https://app.tolvo-staging.example/map', 'tolvo-demo://map'],
  ['https://nonna.savora.example/menu', 'https://nonna.savora.example/menu'],
  ['https://app.savora.example.evil.example/map', 'https://app.savora.example.evil.example/map'],
  ['https://app-savora.example/map', 'https://app-savora.example/map'],
])('%s opens as %s', (link, expected) => {
  expect(convertUniversalToLocalLink(link)).toBe(expected);
});
