/*
 * Holds the search by brand against a plain one, which sorts locations by distance and keeps the
 * first of each brand. One made-up city serves the tests, and changed derives variants of it that
 * differ just in the fields a case names. among adds the index and the position that the search
 * works with.
 */
import { expect, test } from 'vitest';
import { buildV6Cache } from '@/domain/catalog/buildV6Cache';
import type { Location } from '@/domain/entities';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { isLocated } from '@/domain/position/ruler';
import { selectAllLocations } from '@/domain/selectors';
import { setCache } from '@/store/brandsSlice';
import { checkAverages } from '@/store/records/catalog';
import { store } from '@/store/store';
import { findAffordableLocations, findNearbyBrands } from './nearbyRestaurants';

const member = { latitude: 40.73, longitude: -73.99 };
const numbers = (length: number) => Array.from({ length }, (_, index) => index + 1);
/**
 * Ids from 1 to 400 wrap round at 40, so each slug from brand-0 to brand-39 gets ten locations.
 */
const slugOf = (id: number) => `brand-${id % 40}`;

// Forty brands with ten locations each, strewn over the town. Every sixth has no price.
const catalog = await buildV6Cache(
  {
    tags: [],
    groups: [{ id: 1, name: 'All', group_slug: 'all', brand_slugs: numbers(40).map(slugOf) }],
    brands: numbers(40).map((id) => ({
      id,
      name: slugOf(id),
      slug: slugOf(id),
      group_id: 1,
      location_ids: [],
    })),
    locations: numbers(400).map((id) => ({
      id,
      name: `Place ${id}`,
      brand_slug: slugOf(id),
      group_id: 1,
      day_parts: {},
      address: {},
    })),
  },
  [],
);
store.dispatch(setCache(catalog));

/**
 * The sines strew the places within a ninth of a degree around a centre, the same way on each run,
 * so a failure can be repeated.
 */
const city = selectAllLocations(store.getState()).map((one): Location => {
  const brand = one.getBrand();
  const [latitude, longitude] = [40.7 + Math.sin(one.id) / 9, -74 + Math.sin(one.id ** 2) / 9];
  return {
    ...one,
    checkAverage: checkAverages[one.id % 6],
    location: { ...one.location, latitude, longitude },
    getBrand: () => brand && { ...brand, header: { uri: 'header.jpg' } },
  };
});

/**
 * The search uses the index's answers as positions in the array, so the index has to be built from
 * the very locations beside it.
 */
const among = (locations: Location[], position?: typeof member) => ({
  locations,
  index: new GeoSpatialIndex(locations),
  position,
});

/**
 * Places without coordinates sort last. The number is finite, so two of them differ by 0 and keep
 * their order; Infinity less Infinity would be NaN.
 */
const milesTo = ({ location }: Location) =>
  isLocated(location) ? GeoSpatialIndex.distance(member, location) : Number.MAX_VALUE;

const nearestFirst = [...city].sort((one, other) => milesTo(one) - milesTo(other));

const firstOfEachBrand = (locations: Location[]) =>
  locations.filter(
    (one, at) => locations.findIndex(({ brandSlug }) => brandSlug === one.brandSlug) === at,
  );

const ids = (locations: Location[]) => locations.map(({ id }) => id);

/**
 * Spreading false adds nothing, so a change that returns false leaves its location as it was.
 */
const changed = (change: (location: Location) => Partial<Location> | false) =>
  city.map((location) => ({ ...location, ...change(location) }));

// The chain fills the first answers of the index with one brand, which forces another query. With
// just two places located, the other brands have to come from the plain list.
test.each([
  ['the city as it is', city],
  [
    'a chain has the hundred nearest',
    changed((one) => nearestFirst.indexOf(one) < 100 && { brandSlug: 'chain' }),
  ],
  ['there are only a few brands', changed(({ id }) => ({ brandSlug: `brand-${id % 4}` }))],
  [
    'only two have coordinates',
    changed(
      (one) =>
        city.indexOf(one) < city.length - 2 && {
          location: { ...one.location, latitude: undefined },
        },
    ),
  ],
])('five affordable brands, each by its nearest location: %s', (_, locations) => {
  const affordable = locations
    .filter(({ checkAverage }) => checkAverage === 'low' || checkAverage === 'mid')
    .sort((one, other) => milesTo(one) - milesTo(other));
  const found = findAffordableLocations(among(locations, member), ['low', 'mid']);
  expect(ids(found)).toEqual(ids(firstOfEachBrand(affordable).slice(0, 5)));
  // Keeps two empty lists from passing as equal, and in the last case shows that places without
  // coordinates were added.
  expect(found.length).toBeGreaterThan(2);
});

test('without a position there are restaurants to suggest, but none nearby', () => {
  expect(findAffordableLocations(among(city), ['mid'])).toHaveLength(5);
  expect(findNearbyBrands(among(city))).toEqual([]);
});

test('the strip has the twelve nearest brands that have a picture', () => {
  // The nearest brand loses its picture at all its locations, so the strip has to begin with the
  // second.
  const [nearest, ...others] = firstOfEachBrand(nearestFirst);
  const brand = nearest?.getBrand();
  const locations = changed(
    ({ brandSlug }) =>
      brandSlug === brand?.slug && { getBrand: () => ({ ...brand, header: undefined }) },
  );
  expect(findNearbyBrands(among(locations, member)).map(({ slug }) => slug)).toEqual(
    others.slice(0, 12).map(({ brandSlug }) => brandSlug),
  );
});
