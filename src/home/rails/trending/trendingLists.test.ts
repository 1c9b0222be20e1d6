import { expect, test } from 'vitest';
import type { EntityTag, Location } from '@/domain/entities';
import { distancesFrom } from '@/domain/position/distanceTable';
import { sampleLocation, sampleRegion } from '@/domain/sampleLocation';
import { trendingTabs } from './trendingLists';

const MILES_PER_DEGREE = 69.09;

const place = (id: number, miles: number, own: Partial<Location> = {}) =>
  sampleLocation(id, { rating: 0, reviewCount: 0, ...own }, miles / MILES_PER_DEGREE);
const tagged = (slug: string) => [{ slug } as EntityTag];

function lists(locations: Location[], highAccuracy = true) {
  const tabs = trendingTabs(locations, distancesFrom({ ...sampleRegion, highAccuracy }));
  return Object.fromEntries(tabs.map((tab) => [tab.label, tab.locations.map(({ id }) => id)]));
}

test('the five best ranked of the nearest band are trending, one of each brand', () => {
  const locations = [
    place(1, 3),
    place(2, 20, { ranking: 1 }),
    place(3, 3, { ranking: 9, brandSlug: 'chain' }),
    place(4, 3, { ranking: 5, reviewCount: 1 }),
    place(5, 3, { ranking: 5, reviewCount: 2 }),
    place(6, 3, { ranking: 7 }),
    place(7, 3, { ranking: 8 }),
    place(8, 9, { ranking: 2, brandSlug: 'chain' }),
  ];
  expect(lists(locations).Trending).toEqual([8, 5, 4, 6, 7]);
});

test('a brand’s award counts for its locations, but not its being new', () => {
  const brandTags = [...tagged('award_winning'), ...tagged('newly_added')];
  expect(lists([place(1, 3, { brandTags }), place(2, 3, { rating: 5 })])).toMatchObject({
    'Award Winning': [1],
    'Newly Added': [],
  });
});

test('without any award the highly rated take the tab', () => {
  const locations = [
    place(1, 3, { rating: 3.9 }),
    place(2, 20, { rating: 4.8 }),
    place(3, 3, { rating: 4, reviewCount: 1 }),
    place(4, 5, { rating: 4, reviewCount: 2 }),
    place(5, 9, { rating: 4.5 }),
  ];
  expect(lists(locations)['Highly Rated']).toEqual([5, 4, 3, 2]);
});

test('of a new brand the nearest branch is listed, as far as the position tells', () => {
  const branch = { brandSlug: 'chain', tags: tagged('newly_added') };
  const locations = [place(1, 5, branch), place(2, 3, branch)];
  expect(lists(locations)['Newly Added']).toEqual([2]);
  expect(lists(locations, false)['Newly Added']).toEqual([1]);
});
