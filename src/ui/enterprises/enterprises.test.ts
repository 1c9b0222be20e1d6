import { afterEach, expect, test, vi } from 'vitest';
import { persistedQuery, queryClient } from '@/core/queryCache';
import { builtInEnterprises } from './builtInEnterprises';
import { isEnterprisesReply, transformEnterprise } from './enterpriseRecord';
import { getLatestEnterpriseConfig } from './enterprisesCache';
import { requiredEmailMessage } from './requiredEmail';

const [savora, tolvo] = builtInEnterprises.enterprises;

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['the record of this app', { enterprises: [tolvo, { ...savora, name: 'Fresh' }] }, 'Fresh'],
  ['no record of this app', { enterprises: [tolvo] }, undefined],
  ['one malformed record', { enterprises: [savora, { ...tolvo, bundle_ids: null }] }, 'Known'],
  ['an error page', '<html>', 'Known'],
])('the server sends %s', async (_, body, name) => {
  const query = { ...persistedQuery('enterprises', getLatestEnterpriseConfig), staleTime: 0 };
  for (const reply of [{ enterprises: [{ ...savora, name: 'Known' }] }, body]) {
    vi.stubGlobal('fetch', async () => Response.json(reply));
    await queryClient.prefetchQuery(query);
  }
  expect(queryClient.getQueryData(query.queryKey)?.name).toBe(name);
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
