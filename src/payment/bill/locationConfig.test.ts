/*
 * Checks how a location's payment reply becomes the app's config, and which provider is then
 * chosen. Each test sends a small reply through toLocationConfig and looks at one part of the
 * result.
 */
import { expect, test } from 'vitest';
import { toLocationConfig } from './locationConfig';
import { chooseProvider, type ProviderRecord } from './paymentProvider';

const register: ProviderRecord = { name: 'register', type: 'POS' };
/**
 * The given fields override those of the plain register, and the one converted provider comes
 * back.
 */
const providerOf = (own: Partial<ProviderRecord>) =>
  toLocationConfig({ providers: [{ ...register, ...own }] }).providers[0];

// The position counts after the empty presets are dropped. Without one, the second is the default;
// position 5 lies past the end and gives none.
test.each([
  [undefined, 0.2],
  [0, 0.15],
  [5, undefined],
])('the default tip at position %s is %s', (position, defaultPreset) => {
  const { providers } = toLocationConfig({
    providers: [register],
    tip_presets: [15, null, '20', '', 25],
    default_tip_preset: position,
  });
  expect(providers[0]?.tips).toEqual({ presets: [0.15, 0.2, 0.25], defaultPreset });
});

test('staff go by their first names, unless they share one or have none', () => {
  // "Ana" and "ana" count as the same name, so both show the full one. A null or absent
  // location_id puts staff in the group.
  const { employees } = toLocationConfig({
    employees: [
      { id: 1, pin: '11', name: 'Ana Li', first: 'Ana', location_id: 5 },
      { id: 2, pin: 22, name: 'ana Ruiz', first: 'ana', location_id: null },
      { id: 3, pin: '33', name: 'Ben Cho', first: 'Ben', location_id: 5 },
      { id: 4, pin: '44', name: 'Bar team', first: null },
    ],
  });
  expect(employees).toMatchObject({
    location: [{ label: 'Ana Li' }, { label: 'Ben' }],
    group: [{ value: { id: 2, pin: '22', label: 'ana Ruiz' } }, { label: 'Bar team' }],
    count: 4,
  });
  expect(toLocationConfig({ employees: [] }).employees).toBeUndefined();
});

// The online ordering flag isn't enough by itself: the provider needs a config as well, even an
// empty one.
test.each<[Partial<ProviderRecord>, object]>([
  [
    { default_online_ordering_connection: true },
    { supportsOnlineOrdering: false, onlineOrderConfig: undefined },
  ],
  [
    { default_online_ordering_connection: true, online_ordering_config: {}, takeout_prep_time: 20 },
    { supportsOnlineOrdering: true, onlineOrderConfig: { prepTime: 20, schedules: [] } },
  ],
  [{ ticket_prefixes: [12, '45'] }, { prefixes: ['12', '45'], prefixToReplace: '12' }],
  [
    { ticket_prefixes: null, pos_help_ids: null },
    { prefixes: [], prefixToReplace: undefined, posHelpIds: [] },
  ],
])('a provider with %j', (record, expected) => {
  expect(providerOf(record)).toMatchObject(expected);
});

test.each([
  ['no slug', undefined, 'main'],
  ['an unknown slug', 'terrace', 'main'],
  ['a slug of two', 'bar', 'first bar'],
  ['a slug of two, one of them the default', 'register', 'main'],
])('the provider for %s', (_, slug, chosen) => {
  // The default stands last and "spare" first, so picking by position alone would fail the cases
  // that expect "main".
  const { providers } = toLocationConfig({
    providers: [
      { ...register, external_id: 'spare' },
      { ...register, external_id: 'first bar', name: 'bar' },
      { ...register, external_id: 'second bar', name: 'bar' },
      { ...register, external_id: 'main', default: true },
    ],
  });
  expect(chooseProvider(providers, slug)?.externalId).toBe(chosen);
});
