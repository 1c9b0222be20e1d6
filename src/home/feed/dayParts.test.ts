import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import { distancesFrom } from '@/domain/position/distanceTable';
import { sampleLocation, sampleRegion } from '@/domain/sampleLocation';
import type { DayPart } from '@/store/records/catalog';
import {
  buildFeaturedFilterLookup,
  buildOrderedDayPartFilters,
  buildOrderedFeaturedFilters,
  dayPartIfServed,
  getCurrentDayPart,
  getInitialDayPartFilter,
} from './dayParts';

function serving(meal: DayPart, miles = 0) {
  const supportedDayParts = { [meal]: true } as Location['supportedDayParts'];
  return { location: sampleLocation(1, { supportedDayParts }, miles / 69) };
}

test.each([
  ['02:59', 'BARS'],
  ['03:00', 'BREAKFAST'],
  ['10:59', 'BREAKFAST'],
  ['11:00', 'LUNCH'],
  ['16:29', 'LUNCH'],
  ['16:30', 'DINNER'],
])('%s is %s', (time, dayPart) => {
  expect(getCurrentDayPart(DateTime.fromISO(time))).toBe(dayPart);
});

const distances = distancesFrom({ ...sampleRegion, highAccuracy: true });

test.each([
  ['within a drive', [serving('lunch', 200), serving('breakfast', 70)], 'BREAKFAST'],
  ['first served far away', [serving('breakfast', 80), serving('breakfast', 1)], undefined],
  ['not served', [serving('brunch')], undefined],
])('a rail opens at breakfast time, with breakfast %s', (_, tiles, filter) => {
  expect(getInitialDayPartFilter(tiles, 'BREAKFAST', distances)).toBe(filter);
});

test('without a position a rail opens on all', () => {
  expect(getInitialDayPartFilter([serving('breakfast')], 'BREAKFAST')).toBeUndefined();
});

test.each<[DayPart[], string, string]>([
  [
    ['breakfast', 'lunch', 'dinner', 'nightlife', 'lateNight'],
    'Popular, Dinner, Bars/Nightlife, Open Late, Coffee/Breakfast, Lunch',
    'All, Dinner, Bars/Nightlife, Open Late, Coffee/Breakfast, Lunch',
  ],
  [['lunch', 'nightlife'], 'Popular, Lunch, Bars/Nightlife', 'All, Bars/Nightlife, Lunch'],
  [['happyHour', 'brunch'], 'Popular', 'All'],
])('the pills and the chips at dinner time, for %j', (meals, pills, chips) => {
  const lookup = buildFeaturedFilterLookup(meals.map((meal) => serving(meal)));
  const read = (filters: { label: string }[]) => filters.map(({ label }) => label).join(', ');
  expect(read(buildOrderedFeaturedFilters(lookup, 'DINNER'))).toBe(pills);
  expect(read(buildOrderedDayPartFilters(lookup, 'DINNER'))).toBe(chips);
});

test('a chosen part of the day holds only while a tile serves it', () => {
  expect(dayPartIfServed([serving('lunch')], 'LUNCH')).toBe('LUNCH');
  expect(dayPartIfServed([serving('dinner')], 'LUNCH')).toBeUndefined();
});
