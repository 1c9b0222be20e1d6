import { expect, test } from 'vitest';
import { PacingStatus } from '@/store/records/catalog';
import { buildEntityIndex } from './buildEntityIndex';
import { buildV6Cache } from './buildV6Cache';
import type { BrandRecord, GroupRecord, LocationRecord } from './catalogRecords';

const brand: BrandRecord = {
  id: 1,
  slug: 'nonna',
  group_id: 1,
  name: 'Nonna',
  location_ids: [1, 2],
};
const group: GroupRecord = { id: 1, name: 'Family', group_slug: 'family', brand_slugs: ['nonna'] };
const location: LocationRecord = {
  id: 1,
  name: 'Nonna Uptown',
  brand_slug: 'nonna',
  group_id: 1,
  day_parts: { late_night: true },
  address: {},
};

const build = (reply: Partial<Parameters<typeof buildV6Cache>[0]>) =>
  buildV6Cache({ tags: [], brands: [brand], groups: [group], locations: [location], ...reply }, []);

test('of two records with one key, the first in the reply stays', async () => {
  const twice = <T extends { name: string }>(record: T) => [record, { ...record, name: 'Second' }];
  const tag = { id: 1, name: 'Pizza', slug: 'pizza' };
  const catalog = await build({
    tags: twice(tag),
    brands: twice(brand),
    groups: twice(group),
    locations: twice(location),
  });
  const { tags, brands, groups, locations } = catalog;
  expect([tags?.[1], brands.nonna, groups[1], locations[1]]).toMatchObject([
    { name: 'Pizza' },
    { name: 'Nonna' },
    { name: 'Family' },
    { name: 'Nonna Uptown' },
  ]);
});

test('a group keeps the brands that the catalog knows, and goes when there are none', async () => {
  const { groups } = await build({
    groups: [
      { ...group, brand_slugs: ['gone', 'nonna'] },
      { ...group, id: 2, brand_slugs: ['gone'] },
    ],
  });
  expect(Object.keys(groups)).toEqual(['1']);
  expect(groups[1]).toMatchObject({ brandSlugs: ['nonna'], locationsLength: 2 });
});

test('a location has its own values, else those of its brand', async () => {
  const { locations } = await build({
    brands: [{ ...brand, check_average: 'mid', pbs: [0.1] }],
    locations: [
      location,
      { ...location, id: 2, pbs: [0.2], ps: 0 },
      { ...location, id: 3, brand_slug: 'gone', group_id: 9 },
    ],
  });
  expect(locations[1]).toMatchObject({
    ...{ brandId: 1, brandName: 'Nonna', groupName: 'Family', checkAverage: 'mid' },
    ...{ creditBackSchedule: [0.1], pacingStatus: PacingStatus.ON_TRACK, isSelling: true },
    supportedDayParts: { lateNight: true, lunch: false },
  });
  expect(locations[2]).toMatchObject({ creditBackSchedule: [0.2], pacingStatus: 0 });
  expect(JSON.stringify(locations[3])).not.toMatch(/brandId|brandName|groupName|checkAverage/);
});

test.each([
  ['in the US', { city: 'New York', state_code: 'NY' }, ['New York', 'new york ny']],
  ['in a province', { city: 'Toronto', state_code: 'ON' }, [undefined, 'toronto on']],
  ['unknown', {}, [undefined, '']],
])('an address %s', async (_, address, expected) => {
  const { locations } = await build({ locations: [{ ...location, address }] });
  const { state, cityState } = locations[1]?.location ?? {};
  expect([state, cityState]).toEqual(expected);
});

test('colors and icons of tags', async () => {
  const tag = { id: 1, name: 'Pizza', slug: 'pizza' };
  const { tags } = await build({
    tags: [
      { ...tag, color: 'ff0000', icon: 'https://a.example/p.png' },
      { ...tag, id: 2, color: '#00ff00', icon: { path: 'tags/p.png' } },
    ],
  });
  expect(tags).toMatchObject({
    1: { color: '#ff0000', icon: { uri: 'https://a.example/p.png' } },
    2: { color: '#00ff00', icon: { uri: expect.stringMatching(/upload\/tags\/p.png$/) } },
  });
});

test.each([
  ['a location without an address', { locations: [{ ...location, address: undefined }] }],
  ['a group without brands', { groups: [{ ...group, brand_slugs: undefined }] }],
  ['a page that is no catalog', { locations: undefined }],
])('%s fails the catalog', async (_, reply) => {
  await expect(build(reply as never)).rejects.toThrow();
});

test('no list gives a new map and leaves the given one alone', () => {
  const given = {};
  const index = buildEntityIndex('id', undefined, () => ({ id: 1 }), given);
  expect(index).toEqual({});
  expect(index).not.toBe(given);
});
