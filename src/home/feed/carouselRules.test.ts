import { describe, expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import { distancesFrom } from '@/domain/position/distanceTable';
import { sampleLocation, sampleRegion } from '@/domain/sampleLocation';
import { PacingStatus } from '@/store/records/catalog';
import {
  admittedLocations,
  applyCarouselOrdering,
  applyCarouselTilePacingSort,
  type FilterRules,
} from './carouselRules';

const MILES_PER_DEGREE = 69.09;
const HIDDEN_FROM_NEW_GUESTS = 1 << 6;

const place = (id: number, miles: number, own: Partial<Location> = {}) =>
  sampleLocation(id, { isSelling: true, tagIds: [], ...own }, miles / MILES_PER_DEGREE);

const nowhere = (id: number) => place(id, 0, { location: {} as Location['location'] });
const exact = distancesFrom({ ...sampleRegion, highAccuracy: true });
const ids = (locations: Location[]) => locations.map(({ id }) => id);

describe('a rail admits', () => {
  const locations = [
    place(1, 1, { tagIds: [{ id: 66 }] }),
    place(2, 299, { tagIds: [{ id: 5 }, { id: 67 }] }),
    place(3, 301),
    nowhere(4),
    place(5, 1, { vm: HIDDEN_FROM_NEW_GUESTS }),
    place(6, 1, { isSelling: false }),
    place(7, 1, { isSelling: false }),
  ];
  const member = {
    favoriteSlugs: ['brand-3'],
    accounts: [
      { balance: 0, groupIds: [6] },
      { balance: 5, groupIds: [7] },
    ],
  };
  const all = [1, 2, 3, 4, 7];

  test.each<[string, Partial<FilterRules>, number[]]>([
    ['what isn’t hidden, and sells or holds a balance', {}, all],
    ['hidden places among the member’s own', { type: 'rewards' }, [1, 2, 3, 4, 5, 7]],
    ['any of its tags', { tagIds: [66, 67] }, [1, 2]],
    ['favorites', { filterRules: ['favorite'] }, [3]],
    ['all under a rule that it doesn’t know', { filterRules: ['favorites'] }, all],
    ['what is within its miles', { filterRules: ['max_distance:300'] }, [1, 2, 7]],
    ['all when its miles can’t be read', { filterRules: ['max_distance:abc'] }, all],
    ['none within no miles', { filterRules: ['max_distance:'] }, []],
    ['none when there are too few', { tagIds: [66, 67], filterRules: ['min_count:3'] }, []],
    ['just enough', { tagIds: [66, 67], filterRules: ['min_count:2'] }, [1, 2]],
  ])('%s', (_, rules, admitted) => {
    const rail = { type: 'tag_highlights', ...rules };
    expect(ids(admittedLocations(locations, rail, { ...member, distances: exact }))).toEqual(
      admitted,
    );
  });

  test('any distance without a position', () => {
    const rail = { type: 'for_you', filterRules: ['max_distance:1'] };
    expect(ids(admittedLocations(locations, rail, member))).toEqual(all);
  });
});

describe('a rail orders', () => {
  const locations = [
    nowhere(1),
    place(2, 20, { ranking: 1, popularityScoreA: 9, popularityScoreB: 5 }),
    place(3, 10, { ranking: 3, popularityScoreB: 5 }),
    place(4, 3, { ranking: 2, popularityScoreA: -1 }),
  ];

  test.each<[string, string[] | undefined, number[]]>([
    ['by bands of distance when it has no rule', undefined, [3, 4, 2, 1]],
    ['not at all with an empty list of rules', [], [1, 2, 3, 4]],
    ['by distance', ['constructor', 'distance'], [4, 3, 2, 1]],
    ['by ranking', ['recommended'], [2, 4, 3, 1]],
    ['by popularity, where none counts as 0', ['popularity_a'], [2, 1, 3, 4]],
    ['equals by the next rule', ['popularity_b', 'distance'], [3, 2, 4, 1]],
  ])('%s', (_, sortRules, order) => {
    expect(ids(applyCarouselOrdering(locations, { sortRules }, exact))).toEqual(order);
  });

  test('by bands while the position is only guessed', () => {
    const guessed = distancesFrom({ ...sampleRegion, highAccuracy: false });
    const ordered = applyCarouselOrdering(locations, { sortRules: ['distance'] }, guessed);
    expect(ids(ordered)).toEqual([3, 4, 2, 1]);
  });

  test.each([
    [[], 25],
    [['max_count:3', 'max_count:9'], 3],
    [['max_count:abc'], 25],
    [['max_count:0'], 100],
  ])('and with %j keeps the first %i, equals in their order', (filterRules, count) => {
    const many = Array.from({ length: 100 }, (_, id) => place(id, 1, { ranking: (id * 7) % 10 }));
    const sorted = [...many].sort((one, other) => Number(one.ranking) - Number(other.ranking));
    const kept = applyCarouselOrdering(many, { sortRules: ['recommended'], filterRules }, exact);
    expect(ids(kept)).toEqual(ids(sorted.slice(0, count)));
  });
});

test('restaurants that do too well give up the first five places', () => {
  const { OVER_PERFORMING, TOO_HIGH, ON_TRACK } = PacingStatus;
  const statuses = [OVER_PERFORMING, TOO_HIGH, OVER_PERFORMING];
  const tiles = [1, 2, 3, 4, 5, 6, 7, 8].map((id) => ({
    location: place(id, 1, { pacingStatus: statuses[id - 1] ?? ON_TRACK }),
  }));
  const paced = applyCarouselTilePacingSort(tiles).map(({ location }) => location);
  expect(ids(paced)).toEqual([2, 4, 5, 6, 7, 1, 3, 8]);
});
