import { expect, test } from 'vitest';
import type { Brand, BrandGroup, Location } from '../entities';
import { locationsToBrand, locationsToGroups, locationsToGroupTree } from './grouping';

const groups = new Map(
  [7, 3].map((id) => [id, { id, name: `Group ${id}`, brands: [] as Brand[] } as BrandGroup]),
);
const brand = (slug: string, groupId: number) =>
  ({ slug, groupId, getGroup: () => groups.get(groupId) }) as Brand;
const brands = new Map(
  [brand('thai', 7), brand('pizza', 3), brand('bar', 3), brand('alone', 9)].map((entry) => [
    entry.slug,
    entry,
  ]),
);

const location = (id: number, brandSlug: string) => {
  const groupId = brands.get(brandSlug)?.groupId ?? 3;
  const getBrand = () => brands.get(brandSlug);
  return { id, brandSlug, groupId, getBrand, getGroup: () => groups.get(groupId) } as Location;
};

const locations = [
  location(1, 'thai'),
  location(2, 'bar'),
  location(3, 'alone'), // its group is unknown
  location(4, 'thai'),
  location(5, 'gone'), // its brand is unknown
  location(6, 'pizza'),
  location(7, 'bar'),
];

test('the tree holds the given locations only, in their order', () => {
  const tree = locationsToGroupTree(locations).map((group) => [
    group.name,
    group.brands.map(({ slug, locations: own }) => [slug, own.map(({ id }) => id)]),
  ]);
  expect(tree).toEqual([
    ['Group 7', [['thai', [1, 4]]]],
    [
      'Group 3',
      [
        ['bar', [2, 7]],
        ['pizza', [6]],
      ],
    ],
  ]);
});

test('groups come by id, brands by their first location', () => {
  expect(locationsToGroups(locations).map(({ id }) => id)).toEqual([3, 7]);
  expect(locationsToBrand(locations).map(({ slug }) => slug)).toEqual([
    'thai',
    'bar',
    'alone',
    'pizza',
  ]);
});
