import { expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import { sortLocationsAroundCenter } from '@/domain/position/distanceOrder';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { sampleRegion as region, sampleLocation } from '@/domain/sampleLocation';
import { ScoreRelevanceIndex } from './ScoreRelevanceIndex';
import { orderSheet, type SheetMode, type SheetResults } from './useExploreSheetLocations';

const rates = (monday: number, tuesday: number, sunday = 0) => ({
  creditBackSchedule: [sunday, monday, tuesday, 0, 0, 0, 0],
});

// 3 lies outside the region but within 50 miles of its centre, 4 beyond them.
const locations = [
  sampleLocation(4, { name: '', ...rates(0.2, 0) }, 2),
  sampleLocation(3, { name: '', ...rates(0.15, 0), brandSlug: 'chain' }, 0.6),
  sampleLocation(2, { name: '', ...rates(0.1, 0.15) }, 0.2),
  sampleLocation(
    1,
    { name: '', ...rates(0.2, 0, 0.2), brandSlug: 'chain', openDays: '1011111' },
    0.1,
  ),
  sampleLocation(5, { name: '', ...rates(0.1, 0.1) }, 0.3),
];

const scores = new Map([
  [4, 0.9],
  [9, 0.8],
  [2, 0.7],
  [1, 0.2],
]);
const relevanceFrom = (threshold: number) => new ScoreRelevanceIndex({ threshold, scores });

function sheetOf(mode: SheetMode, own: Partial<SheetResults>) {
  const index = new GeoSpatialIndex(locations);
  const nearestFirst = (all: Location[]) => sortLocationsAroundCenter(all, region);
  const results = { locations, index, region, visibleLocationIds: [2, 3], ...own };
  return orderSheet(mode, results, { today: 'MONDAY', nearestFirst });
}

const wide = { ...region, latitudeDelta: 5 };

// The order with the banner in it, then the numbers in the region and visible.
test.each<[string, SheetMode, Partial<SheetResults>, string, number, number]>([
  ['50 miles hold more than the region', 'distance', {}, '2 3 outsideMap 1 5', 4, 2],
  ['the region holds more', 'distance', { region: wide }, '2 3 outsideMap 1 5 4', 5, 2],
  [
    'the member is at its edge',
    'distance',
    { region: wide, from: { latitude: 42, longitude: -74 }, visibleLocationIds: [] },
    'outsideMap 4 3 5 2 1',
    5,
    0,
  ],
  ['no region', 'distance', { region: undefined }, '', 0, 0],
  ['no threshold', 'relevance', { relevance: relevanceFrom(0) }, '3 2 outsideMap 4 1 5', 2, 2],
  [
    'no score is below',
    'relevance',
    { relevance: relevanceFrom(0.5) },
    '4 suggestion 3 2 1 5',
    2,
    2,
  ],
  ['each under its first day', 'creditback', { cashBackPercent: 0.15 }, '3 creditback 2 1', 3, 1],
  ['no rate', 'creditback', {}, '2 3 outsideMap 1 5', 4, 2],
  ['the nearest of each brand', 'guide', {}, '4 2 1 5', 0, 0],
])('%s', (_, mode, own, order, inRegion, visible) => {
  const sheet = sheetOf(mode, own);
  const rows = sheet.locations.flatMap(({ id }) =>
    id === sheet.firstLocationAfterBanner ? [sheet.bannerType, id] : id,
  );
  expect(rows.join(' ')).toBe(order);
  expect([sheet.locationsInRegion, sheet.locationsInVisibleRegion]).toEqual([inRegion, visible]);
});

test('the banner of other days names the rate', () => {
  const { bannerLabel } = sheetOf('creditback', { cashBackPercent: 0.15 });
  expect(bannerLabel).toBe('Earn 15% on other days');
});
