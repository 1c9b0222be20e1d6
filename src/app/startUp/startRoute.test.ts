import { expect, test } from 'vitest';
import { type StartFacts, startRoute } from './startRoute';

const signedOut: StartFacts = {
  target: 'savora',
  isConnected: true,
  isRegionBlocked: false,
  hasCatalog: false,
  isSignedIn: false,
  hasPhoneToken: false,
};
const signedIn = { ...signedOut, isSignedIn: true, hasCatalog: true };
const atCode = JSON.stringify({
  routes: [{ name: 'Login', state: { routes: [{ name: 'Code' }] } }],
});

test.each<[string, StartFacts, string]>([
  ['signed out', signedOut, 'Login'],
  ['signed in', signedIn, 'App'],
  ['the retired edition, whoever it is', { ...signedIn, target: 'tolvo' }, 'TolvoTombstone'],
  ['offline with a catalog', { ...signedIn, isConnected: false }, 'App'],
  ['offline without one', { ...signedIn, isConnected: false, hasCatalog: false }, 'NoConnection'],
  [
    'offline in a blocked region',
    { ...signedIn, isConnected: false, isRegionBlocked: true },
    'NoConnection',
  ],
  ['the network not known yet', { ...signedIn, isConnected: null, hasCatalog: false }, 'App'],
  [
    'in the middle of a sign-in',
    { ...signedOut, savedNavigation: atCode, hasPhoneToken: true },
    'ResumeSignIn',
  ],
  ['the token of that sign-in has expired', { ...signedOut, savedNavigation: atCode }, 'Login'],
  [
    'closed while starting',
    { ...signedOut, savedNavigation: '{"routes":[{"name":"Loading"}]}', hasPhoneToken: true },
    'Login',
  ],
  [
    'the place can’t be read',
    { ...signedOut, savedNavigation: '{"routes"', hasPhoneToken: true },
    'Login',
  ],
])('%s', (_, facts, route) => {
  expect(startRoute(facts).name).toBe(route);
});
