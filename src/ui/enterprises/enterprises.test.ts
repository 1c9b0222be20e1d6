import { afterEach, expect, test, vi } from 'vitest';
import { builtInEnterprises } from './builtInEnterprises';
import { isEnterprisesReply, transformEnterprise } from './enterpriseRecord';
import { getLatestEnterpriseConfig } from './enterprisesCache';
import { requiredEmailMessage } from './requiredEmail';

const [savora, tolvo] = builtInEnterprises.enterprises;

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['the record of this app', { enterprises: [tolvo, { ...savora, name: 'Fresh' }] }, 'Fresh'],
  ['no record of this app', { enterprises: [tolvo] }, undefined],
  ['one malformed record', { enterprises: [savora, { ...tolvo, bundle_ids: null }] }, undefined],
  ['an error page', '<html>', undefined],
])('the server sends %s', async (_, body, name) => {
  vi.stubGlobal('fetch', async () => Response.json(body));
  expect((await getLatestEnterpriseConfig())?.name).toBe(name);
});

test('the built-in records are such that the server could have sent them', () => {
  expect(isEnterprisesReply(builtInEnterprises)).toBe(true);
});

test('an edition without a list of themes allows light and dark', () => {
  const record = { ...tolvo, app_themes: null } as Parameters<typeof transformEnterprise>[0];
  expect(transformEnterprise(record).appThemes).toBe('light,dark');
});

test.each([
  ['savora', [], 'Please enter a valid email address.'],
  ['savora', ['.edu'], 'Please enter a valid .edu email address.'],
  ['savora', ['.edu', '.org', '.net'], 'Please enter a valid .edu, .org or .net email address.'],
  ['tolvo', ['.edu', '@tolvo.example'], 'Please enter a valid .edu email address.'],
])('%s asks for an address that ends in %j', (appId, requiredEmailDisplay, message) => {
  expect(requiredEmailMessage({ appId, requiredEmailDisplay })).toBe(message);
});
