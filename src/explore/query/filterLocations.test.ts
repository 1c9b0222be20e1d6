/*
 * Checks the search filters against three sample locations, one table row for each case: a config,
 * the expected ids in order and, if needed, changes to the member's context. Separate tests cover
 * the cap on recommendations together with the index, and the folding of a brand's locations into
 * one with a count of the others nearby.
 */
import { expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import { sampleRegion as region, sampleLocation } from '@/domain/sampleLocation';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { type FilterContext, filterLocations } from './filterLocations';
import { oneForEachBrand } from './useFilteredLocations';

const tag = (slug: string) => ({ id: 1, name: slug, slug, featured: false });
/**
 * Location 1 bears thai itself and location 2 gets sushi from its brand. Neither bears asian, so
 * the category row passes only if children and brand tags both count.
 */
const asian = { ...tag('asian'), children: [tag('thai'), tag('sushi'), tag('')] };
const { supportedDayParts: noMeals } = sampleLocation(0);

/**
 * The first day in these schedules is Sunday. Location 1 is closed then, so its rate of 0.2 on
 * that day must not count, and the search for 0.2 on any open day finds location 2 alone. Location
 * 3 lies just outside the sample region.
 */
const all = [
  sampleLocation(1, {
    tags: [tag('thai'), tag('newly_added')],
    rating: 4,
    checkAverage: 'low',
    deliverySupported: true,
    openDays: '0111111',
    creditBackSchedule: [0.2, 0.1, 0, 0, 0, 0, 0],
  }),
  sampleLocation(2, {
    brandTags: [tag('sushi'), tag('newly_added')],
    rating: 3.9,
    checkAverage: 'high',
    pickupSupported: true,
    isLoyalty: true,
    supportedDayParts: { ...noMeals, lateNight: true },
    creditBackSchedule: [0, 0, 0.2, 0, 0, 0, 0],
  }),
  sampleLocation(3, { tags: [tag('')], reservationsSupported: true, isLoyalty: true, vm: 1 }, 0.52),
];

/**
 * The recommended id 9 belongs to no location and must drop out. The offer for location 1 is a
 * pass offer, so the perks row expects only location 2.
 */
const context: FilterContext = {
  cashBalance: 0,
  walletGroups: [{ id: 3 }],
  offers: [
    { isPassOffer: false, eligibleLocations: [2] },
    { isPassOffer: true, eligibleLocations: [1] },
  ],
  recommendedIds: [3, 2, 9, 1],
};

const idsOf = (locations: Location[]) => locations.map(({ id }) => id);

// The fourth entry is laid over the shared context. With 5 in cash the balance row gains location
// 1, while location 2 stays out as a loyalty place whose group is not in the wallet.
test.each<[string, SearchConfig, number[], Partial<FilterContext>?]>([
  ['nothing that narrows', { price: [], filters: [], rating: 0, region }, [1, 2, 3]],
  ['hidden on the map', { visibilityMasks: ['hideMap'] }, [1, 2]],
  ['ids, in their order and once', { locationIds: [3, 9, 1, 3] }, [3, 1]],
  ['no ids', { locationIds: [] }, []],
  ['a day', { openAt: { day: 'SUNDAY' } }, [2, 3]],
  ['a day part', { openAt: { dayPart: 'late_night' } }, [2]],
  ['both are the server’s matter', { openAt: { dayPart: 'lunch', day: 'SUNDAY' } }, [1, 2, 3]],
  ['and so is now', { openAt: { dayPart: 'now' } }, [1, 2, 3]],
  ['a rate on any open day', { cashBackPercent: 0.2 }, [2]],
  ['a rate on one day', { cashBackPercent: 0.1, openAt: { day: 'MONDAY' } }, [1]],
  ['a balance, without cash', { hasBalance: true }, [3]],
  ['a balance, with cash', { hasBalance: true }, [1, 3], { cashBalance: 5 }],
  ['the region, not widened', { region, removeLocationsOutsideRegion: true }, [1, 2]],
  ['the caller’s own test', { filterLocationsCallback: ({ id }) => id > 2 }, [3]],
  ['a category, by own and brand tags', { filters: [asian] }, [1, 2]],
  ['a guide’s order, strangers last', { brandOrder: { 'brand-3': 0, 'brand-2': 1 } }, [3, 2, 1]],
  ['delivery', { hasDelivery: true }, [1]],
  ['takeout', { hasTakeout: true }, [2]],
  ['reservations', { hasReservations: true }, [3]],
  ['new, by the location’s own tag', { isNew: true }, [1]],
  ['price levels', { price: ['mid', 'high'] }, [2]],
  ['a rating', { rating: 4 }, [1]],
  ['offers, but for those of the plan', { hasPerks: true }, [2]],
  ['recommended in the region', { isRecommended: true, region }, [2, 1]],
  ['recommended without a region', { isRecommended: true }, [1, 2, 3]],
  ['several at once', { filters: [asian], rating: 3.5, hasTakeout: true }, [2]],
])('%s', (_, config, ids, own) => {
  expect(idsOf(filterLocations(all, config, { ...context, ...own }).locations)).toEqual(ids);
  // The list is shared by all rows, so a filter that sorted it in place would disturb the rows
  // after it.
  expect(idsOf(all)).toEqual([1, 2, 3]);
});

// Ids 0 to 29 run northwards and are recommended from 29 down, so 29 to 10 survive the cut. The
// one nearest to the region's centre is then id 10, at position 19 of the result; an index over
// the uncut list would give another position.
test('twenty are recommended at most, and the index is over those', () => {
  const many = Array.from({ length: 30 }, (_, id) => sampleLocation(id, {}, id / 100));
  const recommendedIds = idsOf(many).reverse();
  const config = { isRecommended: true, region };
  const { locations, index } = filterLocations(many, config, { ...context, recommendedIds });
  expect(idsOf(locations)).toEqual(recommendedIds.slice(0, 20));
  expect(index.closest(region)).toBe(19);
});

// A degree of latitude is 69 miles.
const chain = [0, 0.4, 0.48, 0.6].map((north, id) =>
  sampleLocation(id, { brandSlug: 'chain' }, north),
);

// The others lie about 28, 33 and 41 miles north of the first. The 30-mile radius takes in one of
// them, the region adds the second, and the last is out of reach of both.
test.each([
  ['in the region, or within 30 miles of its centre', region, undefined, 2],
  ['within 30 miles of the member', undefined, { latitude: 40, longitude: -74 }, 1],
  ['none without either', undefined, undefined, 0],
])('a brand shows once, and counts its others %s', (_, area, position, count) => {
  const { locations, brandNearbyLookup } = oneForEachBrand(chain, area, position);
  expect([idsOf(locations), brandNearbyLookup]).toEqual([[0], { chain: count }]);
});
